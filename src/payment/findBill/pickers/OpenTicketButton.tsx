import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import type { Ticket } from '@/store/records/ticket';
import { RadioButton } from '@/ui/fields/RadioButton';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';

type OpenTicketButtonProps = {
  ticket: Ticket;
  selected: boolean;
  onPress: (ticket: Ticket) => void;
};

export function OpenTicketButton({ ticket, selected, onPress }: OpenTicketButtonProps) {
  const { borderBlue, borderColor, tileAction } = useTheme();
  const total = formatCurrency(ticket.billTotalAmount);
  const opened = DateTime.fromISO(ticket.dateOpened ?? '');
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={`Bill ${total}`}
      accessibilityState={{ selected }}
      aria-checked={selected}
      onPress={() => onPress(ticket)}
      style={[
        styles.tile,
        { backgroundColor: tileAction, borderColor: selected ? borderBlue : borderColor },
      ]}
    >
      <RadioButton active={selected} color="borderBlue" />
      <View style={styles.lines}>
        <Label style={styles.name}>{ticket.name ? `${ticket.name} (${total})` : total}</Label>
        {opened.isValid && (
          <InfoText color="secondaryTextColor">
            Bill Opened {opened.toLocaleString(DateTime.TIME_SIMPLE)}
          </InfoText>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    padding: spacing.medium,
    borderWidth: 2,
    borderRadius: 8,
  },
  lines: { flex: 1, gap: 4 },
  name: { fontFamily: fonts.bold },
});
