import { DateTime } from 'luxon';
import { useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { config } from '@/core/config';
import { formatLongDate } from '@/core/dates';
import { type Money, money } from '@/core/money';
import { useSettings } from '@/domain/settingsHooks';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { Wordmark } from '@/illustrations/Wordmark';
import { screenReader } from '@/platform/display/screenReader';
import { Button } from '@/ui/buttons/Button';
import { Image } from '@/ui/Image';
import { ThinLineSeperator } from '@/ui/layout/separators';
import { fonts, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, SectionTitle, SubText, Title } from '@/ui/typography';
import { useBackPress } from '@/ui/useBackPress';
import type { PaySuccessData } from './paySuccessData';
import { successMark } from './SuccessHero';

type PaymentProps = { payment: PaySuccessData };
type ConfirmationCardProps = PaymentProps & { closedAt: Date; onConfirm: () => void };

/** What the member shows the server when the register hasn't closed the bill. Only its button hides it. */
export function ConfirmationCard({ payment, closedAt, onConfirm }: ConfirmationCardProps) {
  const { insets, tileColor, fontColor, separatorColor } = useTheme();
  const { country } = useSettings();
  const card = useRef<View>(null);
  useLayoutEffect(() => screenReader.enter(card.current), []);
  useBackPress(() => true);

  const address = payment.location?.location;
  // The server may confirm a payment without its record. "$0.00" would be wrong then.
  const hasAmounts = payment.totalSettled.value !== 0;

  return (
    <ScrollView
      style={styles.veil}
      contentContainerStyle={[
        styles.centered,
        { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 24 },
      ]}
    >
      <View ref={card} tabIndex={-1} style={[styles.card, { backgroundColor: tileColor }]}>
        <CheckmarkIcon {...successMark} style={styles.mark} />
        <SectionTitle center mt={14} accessibilityRole="header" style={styles.title}>
          {'Show your server this\n payment confirmation'}
        </SectionTitle>
        {hasAmounts && (
          <View style={styles.halves}>
            <View style={styles.half}>
              <Restaurant payment={payment} />
            </View>
            <View style={[styles.half, styles.rightHalf, { borderColor: separatorColor }]}>
              <Title numberOfLines={1} adjustsFontSizeToFit>
                {payment.totalSettled.format()}
              </Title>
              <InfoText mt={4} color="secondaryTextColor">
                Total Settled
              </InfoText>
            </View>
          </View>
        )}
        <InfoText center mt={20} style={styles.line}>
          {formatClosedAt(closedAt)}
        </InfoText>
        {address && (
          <InfoText center mt={2} color="secondaryTextColor" style={styles.line}>
            {`${address.street} - ${address.city}, ${address.stateCode}`}
          </InfoText>
        )}
        <ThinLineSeperator />
        {hasAmounts && <Amounts payment={payment} />}
        <View accessible aria-label="Payment processed by Savora" role="img" style={styles.by}>
          <SubText color="secondaryTextColor">Payment processed by</SubText>
          <Wordmark fill={fontColor} />
        </View>
        {country === 'NZL' && <VoucherNotice />}
        <Button rounded label="I've Shown My Server" onPress={onConfirm} style={styles.button} />
      </View>
    </ScrollView>
  );
}

function formatClosedAt(closedAt: Date): string {
  const moment = DateTime.fromJSDate(closedAt);
  // Where the line is too long, the time goes to the next one as a whole.
  const time = `at ${moment.toFormat('h:mm a')}`.replaceAll(' ', '\u00A0');
  return `${moment.weekdayLong}, ${formatLongDate(closedAt)} ${time}`;
}

function Restaurant({ payment: { isVyn, location, logo, locationLabel } }: PaymentProps) {
  if (isVyn || !logo.dark)
    return <Heading center>{isVyn ? location?.name : locationLabel}</Heading>;
  return <Image source={logo} alt={locationLabel} contentFit="contain" style={styles.logo} />;
}

const Amounts = ({ payment }: PaymentProps) => (
  <View style={styles.amounts}>
    <AmountRow label="Bill Total" amount={payment.billTotal} />
    {payment.tipAmount ? (
      <AmountRow
        label={payment.autoGratuity?.displayCharge ? 'Added Tip' : 'Tip'}
        amount={money(payment.tipAmount)}
      />
    ) : null}
    {payment.displayServiceCharges.map((charge, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two charges may have one label.
      <AmountRow key={index} {...charge} />
    ))}
  </View>
);

const AmountRow = ({ label, amount }: { label: string; amount: Money }) => (
  <View accessible style={styles.amountRow}>
    <Label style={styles.amountLabel}>{label}</Label>
    <Label style={styles.amount}>{amount.format()}</Label>
  </View>
);

const VoucherNotice = () => (
  <SubText center mb={12} color="secondaryTextColor" style={styles.notice}>
    Vyn Business pays vendors for redeemed vouchers within 7 days. Thank you for supporting local!
    {`\nContact ${config.SUPPORT_EMAIL} with any questions.`}
  </SubText>
);

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  centered: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '80%',
    paddingTop: 28,
    paddingHorizontal: 20,
    paddingBottom: 20,
    borderRadius: 24,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  mark: { alignSelf: 'center' },
  title: { lineHeight: 24 },
  halves: { flexDirection: 'row', marginTop: 20, marginHorizontal: -12 },
  half: { flex: 1, minHeight: 64, alignItems: 'center', justifyContent: 'center', padding: 4 },
  rightHalf: { borderLeftWidth: 1 },
  logo: { width: 80, height: 80 },
  line: { lineHeight: 18 },
  amounts: { gap: 10 },
  amountRow: { flexDirection: 'row', gap: 12 },
  amountLabel: { flex: 1 },
  amount: { fontFamily: fonts.bold },
  by: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 5, marginTop: 8 },
  notice: { lineHeight: 16 },
  button: { marginTop: 4 },
});
