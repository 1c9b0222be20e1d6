import { DateTime } from 'luxon';
import { FlatList, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { formatCurrency, type Money } from '@/core/money';
import { pluralize, universalLocationsLabel } from '@/domain/labels';
import { earnedBack, useCashRates } from '@/domain/wallet/creditBack';
import {
  CREDIT_BACK_NAME,
  type CreditBackEntry,
  useCreditBackHistory,
} from '@/funds/cash/creditBackQuery';
import { Button } from '@/ui/buttons/Button';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { LoadState } from '@/ui/feedback/LoadState';
import { Spinner } from '@/ui/feedback/Spinner';
import { Seperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { RewardsStar, RewardsStarIllustration } from '@/ui/tiles/RewardsStar';
import { useModalOpenTracking } from '@/ui/tracking';
import { InfoText, Label, SectionTitle, Title } from '@/ui/typography';
import { USUAL_RATE } from './creditBackTexts';

declare module '@/ui/modals' {
  interface ModalParams {
    CreditBackBalance: object;
  }
}

/** The member's credit back, and how it came about. */
export function CreditBackModal(modal: ModalProps<'CreditBackBalance'>) {
  const { fontColor } = useTheme();
  const { name, balance, balanceExpirationDate, history, loading, firstRead } =
    useCreditBackHistory({
      refetchOnMount: 'always',
    });
  useModalOpenTracking('visit_credit_back_screen');

  return (
    <Modal {...modal}>
      <ModalHeader title={name} closeModal={modal.closeModal} />
      {loading ? (
        <View style={styles.middle}>
          <Spinner type="Bounce" size={50} color={fontColor} />
        </View>
      ) : firstRead ? (
        <LoadState query={firstRead} />
      ) : (
        <Animated.View entering={FadeIn} style={styles.fill}>
          <BalanceCard name={name} balance={balance} expires={Boolean(balanceExpirationDate)} />
          {history.length === 0 ? (
            <EmptyCreditHistory />
          ) : (
            <FlatList
              data={history}
              renderItem={({ item }) => <CreditBackTransactionRow entry={item} />}
              ItemSeparatorComponent={Rule}
              contentContainerStyle={styles.list}
              // Nothing in it takes the focus, and a keyboard has to scroll it too.
              tabIndex={0}
            />
          )}
        </Animated.View>
      )}
    </Modal>
  );
}

const MONTHS_TO_EXPIRE = 2;

type BalanceCardProps = { name: string; balance: Money; expires: boolean };

function BalanceCard({ name, balance, expires }: BalanceCardProps) {
  const { tileAccent, mediumDarkGrey } = useTheme();
  const { terms } = useAppConfig().links;
  return (
    <View style={[styles.card, { backgroundColor: tileAccent }]}>
      <Label>{name === CREDIT_BACK_NAME ? 'Savora Cash Back Balance' : 'Available Balance'}</Label>
      <View style={styles.amount}>
        <RewardsStar size={32} />
        <Title style={styles.balance}>{formatCurrency(balance)}</Title>
      </View>
      {expires && (
        <InfoText center color="secondaryTextColor">
          {`Expires ${MONTHS_TO_EXPIRE} ${pluralize(MONTHS_TO_EXPIRE, 'month')} after month awarded`}
        </InfoText>
      )}
      <Button
        rounded
        label="Terms & Conditions"
        color={mediumDarkGrey}
        onPress={() => void terms.open()}
        style={styles.terms}
        textStyle={styles.termsLabel}
      />
    </View>
  );
}

const Rule = () => <Seperator mv={16} />;

function CreditBackTransactionRow({ entry }: { entry: CreditBackEntry }) {
  const isSpent = entry.type === 'Redeemed';
  const time = DateTime.fromISO(entry.completedAt);
  const when = time.isValid ? time.toFormat(" h:mm a 'on' MMMM d yyyy") : '';
  return (
    <View accessible style={styles.row}>
      <View style={styles.line}>
        <Label style={[styles.fill, styles.bold]}>{entry.title}</Label>
        <Label color={isSpent ? '#969297' : 'green'} style={styles.bold}>
          {`${isSpent ? '' : '+ '}${formatCurrency(entry.amount)}`}
        </Label>
      </View>
      <View style={styles.line}>
        <InfoText opacity={0.5} style={[styles.fill, styles.detail]}>
          {entry.actionLabel + when}
        </InfoText>
        <InfoText style={styles.detail}>{entry.type}</InfoText>
      </View>
    </View>
  );
}

function EmptyCreditHistory() {
  const rate = useCashRates().planPercent ?? USUAL_RATE;
  return (
    <View style={styles.empty}>
      <RewardsStarIllustration />
      <SectionTitle center style={styles.emptyTitle}>
        {'You haven’t earned any\nSavora Cash Back'}
      </SectionTitle>
      <Label center color="secondaryTextColor" style={styles.emptyText}>
        {`Try one of our ${universalLocationsLabel()}+ restaurants to earn ${earnedBack(rate)} back!`}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    alignItems: 'center',
    gap: 12,
    marginTop: spacing.screenPadding,
    marginHorizontal: spacing.screenPadding,
    padding: 20,
    borderRadius: 12,
  },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  balance: { fontSize: 40, lineHeight: 46 },
  terms: { minHeight: 36, height: 36, marginTop: 4, paddingVertical: 0, paddingHorizontal: 18 },
  termsLabel: { fontSize: 14, lineHeight: 18 },
  list: { paddingTop: 24, paddingBottom: 140, paddingHorizontal: spacing.screenPadding },
  row: { gap: 6 },
  line: { flexDirection: 'row', gap: 12 },
  bold: { fontFamily: fonts.bold, lineHeight: 20 },
  detail: { fontSize: 13, lineHeight: 17 },
  empty: { alignItems: 'center', gap: 12, paddingTop: 40, paddingHorizontal: 32 },
  emptyTitle: { lineHeight: 26 },
  emptyText: { maxWidth: 260, lineHeight: 22 },
});
