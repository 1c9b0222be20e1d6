import { DateTime } from 'luxon';
import { FlatList, StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { capitalize } from '@/domain/labels';
import { useCashRates } from '@/domain/wallet/creditBack';
import {
  CREDIT_BACK_NAME,
  type CreditBackEntry,
  useCreditBackHistory,
} from '@/funds/cash/creditBackQuery';
import type { ScreenProps, WalletRoutes } from '@/shell/routes';
import { LoadState } from '@/ui/feedback/LoadState';
import { Seperator } from '@/ui/layout/separators';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, SectionTitle } from '@/ui/typography';
import { CreditBackWalletTile } from '../tiles/WalletTile';
import { WalletScreenHeader } from '../WalletScreenHeader';
import { HOW_IT_IS_EARNED, isCredit, rateText } from './creditBackTexts';

/** The credit back: what is left and until when, how it is earned, and its history. */
export function ExpiringCreditScreen({ navigation }: ScreenProps<WalletRoutes, 'ExpiringCredit'>) {
  const { tileColor } = useTheme();
  const rate = rateText(useCashRates());
  const { balance, balanceExpirationDate, history, firstRead } = useCreditBackHistory({
    refetchOnMount: 'always',
  });

  const head = (
    <>
      <CreditBackWalletTile
        balance={balance.value}
        expirationDate={balanceExpirationDate}
        showRightArrow={false}
      />
      <Explanation
        title={`Dine and Earn ${rate}Savora Cash Back`}
        text={capitalize(rate) + HOW_IT_IS_EARNED}
      />
      <Explanation
        title="Unlimited Expiration Extensions"
        text="Earning, spending, or purchasing Savora Cash auto-extends expiration to the end of 2 months."
      />
      <SectionTitle accessibilityRole="header" mt={32}>
        History
      </SectionTitle>
      <Seperator mt={12} mb={20} />
    </>
  );

  return (
    <View style={[styles.fill, { backgroundColor: tileColor }]}>
      <ExpiringCreditScreenHeader title={CREDIT_BACK_NAME} goBack={navigation.goBack} />
      {firstRead ? (
        <LoadState query={firstRead} />
      ) : (
        <FlatList
          data={history}
          renderItem={({ item }) => <CreditBackTransactionRow entry={item} />}
          ListHeaderComponent={head}
          ListEmptyComponent={EmptyCreditHistory}
          contentContainerStyle={styles.list}
        />
      )}
    </View>
  );
}

export function ExpiringCreditScreenHeader(header: { title: string; goBack: () => void }) {
  const { borderColor } = useTheme();
  return (
    <WalletScreenHeader
      {...header}
      testID="ExpiringCredit.Header"
      backTestID="ExpiringCredit.BackButton"
      style={[styles.header, { borderColor }]}
    />
  );
}

const Explanation = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.explanation}>
    <Heading accessibilityRole="header" style={styles.heading}>
      {title}
    </Heading>
    <InfoText color="secondaryTextColor" style={styles.text}>
      {text}
    </InfoText>
  </View>
);

function CreditBackTransactionRow({ entry }: { entry: CreditBackEntry }) {
  const time = DateTime.fromISO(entry.completedAt);
  const isEarned = isCredit(entry);
  return (
    <View accessible style={styles.row}>
      <View style={styles.line}>
        <Label style={[styles.fill, styles.bold]}>{entry.title}</Label>
        <Label color={isEarned ? 'green' : '#969297'} style={styles.bold}>
          {`${isEarned ? '+ ' : ''}${formatCurrency(entry.amount)}`}
        </Label>
      </View>
      <View style={styles.line}>
        <InfoText opacity={0.5} style={styles.fill}>
          {time.isValid && time.toFormat("h:mm a 'on' MMMM d yyyy")}
        </InfoText>
        <InfoText>{entry.actionLabel}</InfoText>
      </View>
    </View>
  );
}

const EmptyCreditHistory = () => (
  <View style={styles.empty}>
    <Heading opacity={0.5}>No Transactions</Heading>
    <InfoText opacity={0.5}>Earned and Expired Cash Back</InfoText>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { borderBottomWidth: 1 },
  list: { paddingTop: 24, paddingBottom: 140, paddingHorizontal: spacing.screenPadding },
  explanation: { gap: 6, marginTop: 24 },
  heading: { lineHeight: 22 },
  text: { lineHeight: 20 },
  row: { gap: 6, marginBottom: 20 },
  line: { flexDirection: 'row', gap: 12 },
  bold: { fontFamily: fonts.bold, lineHeight: 20 },
  empty: { alignItems: 'center', gap: 8, paddingVertical: 20 },
});
