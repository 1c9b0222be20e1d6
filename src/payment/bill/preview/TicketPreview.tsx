import { useState } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { money } from '@/core/money';
import { usePageTitle } from '@/payment/transaction/usePageTitle';
import type { LineItem, Ticket } from '@/store/records/ticket';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing } from '@/ui/theme';
import { CheckLineWithModifiers } from './checkLines';
import { FloatingTotal } from './FloatingTotal';

type TicketPreviewProps = Pick<PagerPageProps, 'isActive' | 'goToNext' | 'goBack'> & {
  transaction: { ticket?: Ticket; serviceChargeLabel?: string };
  setPageTitle: (title: string | null) => void;
  /** The member has come from paying, only to look. */
  goBackOnContinue?: boolean;
};

const LEAST_ROOM = 220;

const renderLine: ListRenderItem<LineItem> = ({ item }) => <CheckLineWithModifiers line={item} />;

/** Every line of the bill, and its totals. */
export function TicketPreview(props: TicketPreviewProps) {
  const { transaction, goBackOnContinue, goBack, goToNext } = props;
  const { ticket, serviceChargeLabel } = transaction;
  const [totalsHeight, setTotalsHeight] = useState(0);

  usePageTitle(props, ticket?.ticketCode ? `Check ${ticket.ticketCode}` : 'Receipt');

  // With many charges the totals grow, and the last line still has to get above them.
  const paddingBottom = Math.max(LEAST_ROOM, totalsHeight + spacing.screenPadding);
  return (
    <View style={styles.page}>
      <FlatList
        data={ticket?.lineItems}
        renderItem={renderLine}
        keyExtractor={(_, index) => String(index)}
        contentContainerStyle={[styles.lines, { paddingBottom }]}
      />
      <FloatingTotal
        label="Order Total"
        bill={ticket?.billTotalAmount ?? money(0)}
        tax={ticket?.combinedTaxAmount}
        discounts={ticket?.totalDiscountAmount}
        serviceCharges={ticket?.serviceCharges}
        serviceChargeLabel={serviceChargeLabel}
        onLayout={({ nativeEvent }) => setTotalsHeight(nativeEvent.layout.height)}
      />
      <KeyboardAvoidButton
        visible
        label={goBackOnContinue ? 'Back to payment' : 'Continue to payment'}
        onPress={() => (goBackOnContinue ? goBack() : goToNext())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  lines: { gap: spacing.screenPadding, padding: spacing.screenPadding },
});
