/*
 * Shows what an order costs on the review screen, or why that isn't known yet. The rows come from
 * orderTotals once the order has a ticket; until then there is a spinner, or an error with a
 * button that asks for the draft ticket again. All state lives in the order passed in, so a retry
 * shows here only when that object changes.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { SavoraError } from '@/core/api/errors';
import { formatCurrency } from '@/core/money';
import type { CurrentOrder } from '@/ordering/order/useOnlineOrdering';
import { Spinner } from '@/ui/feedback/Spinner';
import { WarningTriangle } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, type TextProps } from '@/ui/typography';
import { PillButton } from '../PillButton';
import { orderTotals, type SummaryCharge } from './orderTotals';

/** What the basket comes to, once the server has priced it. */
export function OrderSummary({ order }: { order: CurrentOrder }) {
  // The ticket wins over the other two: with one at hand, its rows stay even if error or loading
  // is set. An error gives way to the spinner while loading, so a retry hides the old message.
  const { ticket, error, loading } = order;
  const { fontColor } = useTheme();
  return (
    <View style={styles.summary}>
      <DottedSeperator />
      {ticket ? (
        orderTotals(order, ticket).map((charge) => (
          <SummaryChargeRow key={charge.label} charge={charge} />
        ))
      ) : error && !loading ? (
        <OrderError error={error} onRetry={order.createDraftTicket} />
      ) : (
        <View style={styles.notice}>
          <Spinner type="Bounce" size={34} color={fontColor} />
        </View>
      )}
    </View>
  );
}

/**
 * The minus sign is added here because a saving arrives as a positive amount.
 */
const SummaryChargeRow = ({ charge: { label, amount, isSaving } }: { charge: SummaryCharge }) => (
  <View style={styles.row}>
    <Label color="secondaryTextColor" style={styles.label}>
      {label}
    </Label>
    <ChargePrice offer={isSaving}>{(isSaving ? '- ' : '') + formatCurrency(amount)}</ChargePrice>
  </View>
);

/**
 * The color stands after the spread, so one passed in by a caller has no effect.
 */
const ChargePrice = ({ offer, ...text }: TextProps & { offer?: boolean }) => (
  <Label {...text} color={offer ? 'green' : 'fontColor'} />
);

const OrderError = ({ error, onRetry }: { error: SavoraError; onRetry: () => void }) => (
  <View role="alert" style={styles.notice}>
    <WarningTriangle width={52} height={40} />
    <Heading center>{error.title}</Heading>
    <InfoText center color="secondaryTextColor" style={styles.message}>
      {error.message}
    </InfoText>
    <PillButton label="Try again" onPress={() => onRetry()} />
  </View>
);

/** iOS dashes a border only when all four sides have it, so the box cuts three of them off. */
function DottedSeperator({ style }: ViewProps) {
  // The line takes the theme's text color, and the opacity in the styles fades it.
  const { fontColor } = useTheme();
  // The outer box is 1 high and hides its overflow, the inner one is 4 high with a border of 1, so
  // just the top edge is seen.
  return (
    <View style={[styles.rule, style]}>
      <View style={[styles.dashes, { borderColor: fontColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 14, marginTop: 8, paddingHorizontal: spacing.screenPadding },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  label: { flex: 1 },
  notice: { alignItems: 'center', gap: 10, paddingVertical: 14 },
  message: { lineHeight: 19 },
  rule: { height: 1, marginVertical: 6, overflow: 'hidden' },
  dashes: { height: 4, borderWidth: 1, borderStyle: 'dashed', opacity: 0.3 },
});
