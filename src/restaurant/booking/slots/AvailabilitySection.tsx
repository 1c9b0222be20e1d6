import { StyleSheet, View } from 'react-native';
import { deepEqual } from '@/core/equality';
import { SimilarNearbyCarousel } from '@/home/discovery/SimilarNearbyCarousel';
import type { ReservationSlot } from '@/restaurant/reservations/reservationTypes';
import type { Reservation } from '@/restaurant/reservations/useReservation';
import { LoadPart } from '@/ui/feedback/LoadPart';
import { TableIcon } from '@/ui/icons';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, SubText } from '@/ui/typography';
import { CheckingAvailability } from '../CheckingAvailability';
import { Choice } from './Choice';

type AvailabilitySectionProps = {
  reservation: Reservation;
  onChoose: (slot: ReservationSlot) => void;
  /** Called before another restaurant opens. */
  onNavigate: () => void;
};

/** The free tables for the chosen party and day. */
export function AvailabilitySection({
  reservation,
  onChoose,
  onNavigate,
}: AvailabilitySectionProps) {
  const { secondaryTextColor } = useTheme();
  const { loading, failedSlots, slots, location } = reservation;
  if (loading) return <CheckingAvailability style={styles.waiting} />;
  if (failedSlots)
    return <LoadPart name="The free tables" query={failedSlots} style={styles.failure} />;
  if (slots.length === 0)
    return (
      <>
        <View style={styles.empty}>
          <TableIcon width={76} height={60} fill={secondaryTextColor} />
          <Heading mt={8}>No tables available</Heading>
          <InfoText color="secondaryTextColor">Try selecting a different date or time.</InfoText>
        </View>
        {location && <SimilarNearbyCarousel location={location} onNavigate={onNavigate} />}
      </>
    );

  return (
    <View role="radiogroup" aria-label="Time" style={styles.grid}>
      {slots.map((slot, index) => {
        // A refresh brings the same tables as new records.
        const isChosen = deepEqual(slot, reservation.slot);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a table's id may be missing.
          <View key={index} style={styles.cell}>
            <Choice isChosen={isChosen} onPress={() => onChoose(slot)} style={styles.slot}>
              <Label color={isChosen ? 'white' : 'fontColor'} style={styles.time}>
                {slot.time}
              </Label>
              {slot.label && (
                <SubText color={isChosen ? 'white' : 'secondaryTextColor'} numberOfLines={1}>
                  {slot.label}
                </SubText>
              )}
            </Choice>
          </View>
        );
      })}
    </View>
  );
}

const GAP = 10;

const styles = StyleSheet.create({
  waiting: { height: 160 },
  failure: { marginHorizontal: spacing.screenPadding },
  empty: { alignItems: 'center', gap: 8, paddingTop: 20, paddingBottom: 32 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: GAP,
    paddingHorizontal: spacing.screenPadding - GAP / 2,
  },
  cell: { width: '50%', paddingHorizontal: GAP / 2 },
  slot: { gap: 4, height: 58, paddingHorizontal: 10, borderRadius: 14 },
  time: { fontFamily: fonts.bold },
});
