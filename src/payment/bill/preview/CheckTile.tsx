import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { pluralize } from '@/domain/labels';
import type { Ticket } from '@/store/records/ticket';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { CheckLines } from './checkLines';

type CheckTileProps = { ticket: Ticket; onPress: (ticket: Ticket) => void };

/** One of several bills to choose from. */
export function CheckTile({ ticket, onPress }: CheckTileProps) {
  const { type, borderColor, tileColor } = useTheme();
  const { ticketCode, lineItems = [], billTotalAmount } = ticket;
  const count = `${lineItems.length} ${pluralize(lineItems.length, 'item')}`;
  const look = type === 'light' ? { borderWidth: 1, borderColor } : { backgroundColor: tileColor };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`Check ${ticketCode}`}
      onPress={() => onPress(ticket)}
      style={[styles.tile, look]}
    >
      <View style={styles.header}>
        <Heading style={styles.code}>{`Check ${ticketCode} (${count})`}</Heading>
        <Heading>{formatCurrency(billTotalAmount)}</Heading>
      </View>
      <CheckLines lineItems={lineItems} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { gap: spacing.screenPadding, padding: spacing.screenPadding, borderRadius: 8 },
  header: { flexDirection: 'row', gap: spacing.small },
  code: { flex: 1 },
});
