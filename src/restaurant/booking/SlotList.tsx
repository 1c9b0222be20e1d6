import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, SubText } from '@/ui/typography';
import type { ReservationSlot } from '../reservations/reservationTypes';

type SlotListProps = { slots: ReservationSlot[]; onSlotPress: (slot: ReservationSlot) => void };

/** Free tables in a row. */
export const SlotList = ({ slots, onSlotPress }: SlotListProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {slots.map((slot, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two tables can be alike in every field.
      <SlotItem key={index} slot={slot} onPress={() => onSlotPress(slot)} />
    ))}
  </ScrollView>
);

function SlotItem({ slot, onPress }: { slot: ReservationSlot; onPress: () => void }) {
  const { borderBlue } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={['slot', slot.time, slot.label].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.slot, { backgroundColor: borderBlue }]}
    >
      <InfoText color="white" style={styles.time}>
        {slot.time}
      </InfoText>
      {slot.label && (
        <SubText color="white" numberOfLines={1}>
          {slot.label}
        </SubText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The row runs on to the screen's edges.
  strip: { marginHorizontal: -spacing.screenPadding },
  row: { gap: 8, paddingHorizontal: spacing.screenPadding },
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    minWidth: 95,
    maxWidth: 180,
    height: 52,
    paddingHorizontal: 12,
    borderRadius: 12,
    outlineOffset: -4,
  },
  time: { fontFamily: fonts.bold },
});
