import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money, money } from '@/core/money';
import type { Ticket } from '@/store/records/ticket';
import { MAX_KEYBOARD_AVOID_BUTTON_HEIGHT } from '@/ui/buttons/KeyboardAvoidButton';
import { ClockIcon } from '@/ui/icons';
import { ThinLineSeperator } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, Label, SectionTitle } from '@/ui/typography';
import { HOLD_NOTICE } from '../openTabService';

type TabStanding = {
  isTabClosed?: boolean;
  isCardError?: boolean;
  errorHeadline?: string;
  errorMessage?: string;
};

type TabTotalsProps = TabStanding & { ticket?: Partial<Ticket>; tipAmount?: Money | number };

/** What the tab comes to, and what happens next. The page's button stands over its end. */
export function TabTotals({ ticket = {}, tipAmount, ...standing }: TabTotalsProps) {
  const { separatorColor, insets } = useTheme();
  const charges = ticket.serviceCharges?.filter(({ displayCharge }) => displayCharge);
  const total = money(ticket.billTotalAmount).add(tipAmount ?? 0);
  const paddingBottom = MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + Math.max(spacing.small, insets.bottom);
  return (
    <View style={[styles.panel, { borderColor: separatorColor, paddingBottom }]}>
      {charges?.map(({ type, label, total }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two charges may bear one label.
        <Amount key={index} label={type === 'gratuity' ? 'Auto Gratuity' : label} amount={total} />
      ))}
      <Amount label="Taxes" amount={ticket.combinedTaxAmount} />
      {(standing.isTabClosed || tipAmount !== undefined) && (
        <Amount label="Tip" amount={tipAmount} />
      )}
      <ThinLineSeperator style={styles.rule} />
      <View style={styles.row}>
        <SectionTitle style={styles.fill}>Order Total</SectionTitle>
        <SectionTitle>{formatCurrency(total)}</SectionTitle>
      </View>
      <Standing {...standing} />
    </View>
  );
}

const Amount = ({ label, amount }: { label: string; amount?: Money | number }) => (
  <View style={styles.row}>
    <Label style={styles.fill}>{label}</Label>
    <Label>{formatCurrency(amount)}</Label>
  </View>
);

function Standing({ isCardError, isTabClosed, errorHeadline, errorMessage }: TabStanding) {
  if (isCardError) return <Notice color="yellow" headline={errorHeadline} text={errorMessage} />;
  if (isTabClosed)
    return (
      <Notice
        hasClock
        headline="Tab Closed - Pending charges"
        text="Your tip and rewards will be reflected within 24 hours."
      />
    );
  return (
    <Notice
      color="green"
      headline="To close your tab, speak with your server."
      text={HOLD_NOTICE}
    />
  );
}

type NoticeProps = { headline?: string; text?: string; color?: string; hasClock?: boolean };

function Notice({ headline, text, color, hasClock }: NoticeProps) {
  const { fontColor } = useTheme();
  return (
    <View style={styles.notice}>
      <View style={styles.row}>
        {hasClock && <ClockIcon width={16} height={16} fill={fontColor} />}
        <Label color={color} style={[styles.fill, styles.headline]}>
          {headline}
        </Label>
      </View>
      <InfoText color="secondaryTextColor" style={styles.text}>
        {text}
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 10, padding: spacing.screenPadding, borderTopWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  rule: { marginVertical: 2 },
  notice: { gap: 4, marginTop: 4 },
  headline: { fontSize: 16, lineHeight: 20 },
  text: { lineHeight: 18 },
});
