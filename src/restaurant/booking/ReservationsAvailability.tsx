/*
 * Shows a restaurant's free tables for the coming dinner time and opens the reservation modal from
 * them. Availability keeps a reservation of its own, apart from the modal's; a press on a slot
 * opens the modal with that slot, and a press on the details opens it with an onChange that writes
 * the new time and party size back here, so the list follows. Suspense shows the waiting box until
 * the first data is there, and the boundary around it keeps a failure within this block.
 */
import type { DateTime } from 'luxon';
import { Suspense, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { currentTime } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Brand, BrandGroup } from '@/domain/entities';
import { LoadPart } from '@/ui/feedback/LoadPart';
import { QuietBoundary } from '@/ui/feedback/QuietBoundary';
import { ChevronRightIcon, UserGroupIcon } from '@/ui/icons';
import type { ModalParams } from '@/ui/modals';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label, SectionTitle } from '@/ui/typography';
import { comingDinnerTime, formatTime, isSameDate, zoneOf } from '../reservations/reservationTime';
import { useReservation } from '../reservations/useReservation';
import { CheckingAvailability } from './CheckingAvailability';
import { PoweredByOpenTable } from './PoweredByOpenTable';
import { SlotList } from './SlotList';
import { useComingTime } from './useComingTime';

type AvailabilityProps = {
  group: BrandGroup;
  brand?: Brand;
  location: DetailedLocation;
  style?: StyleProp<ViewStyle>;
};

/** The free tables of a restaurant, on its page. */
export const ReservationsAvailability = (props: AvailabilityProps) => (
  <QuietBoundary name="The list of free tables">
    <Suspense fallback={<CheckingAvailability style={[styles.waiting, props.style]} />}>
      <Availability {...props} />
    </Suspense>
  </QuietBoundary>
);

function Availability({ group, brand, location, style }: AvailabilityProps) {
  const { log } = useTracking();
  const { openModal } = useModal();
  // Worked out once, in the restaurant's zone, so that a later render doesn't shift the date the
  // reservation was opened with. Luxon gives null for an invalid time, which becomes undefined
  // here.
  const [date] = useState(() => comingDinnerTime(zoneOf(location)).toISO() ?? undefined);
  const reservation = useReservation({ brand, location, date });
  const { provider, loading, failedSlots, slots, guests, dateTime } = reservation;
  useComingTime(reservation, comingDinnerTime);

  // The given params come last and so override the shared ones. Passing the location skips the
  // modal's location page, and passing a slot skips its slot page as well. The false for
  // hideCloseButton keeps the close button on pages that would hide it.
  const book = (params: Partial<ModalParams['Reservation']>) =>
    openModal('Reservation', {
      ...{ group, brand, location, guests },
      date: dateTime.toISO() ?? undefined,
      hideCloseButton: false,
      ...params,
    });

  function changeDetails() {
    log('click_location_reservations', {
      project_location_id: location.id,
      tap_target: 'global_reservation_banner',
    });
    book({
      // Runs while the modal is still open, on each change there, not once at its end.
      onChange(time, party) {
        reservation.setGuests(party);
        reservation.setDate(time);
      },
    });
  }

  // A failure and an empty result are told apart: "No Availability" needs an empty list without a
  // failure, as a failed request says nothing about free tables. Slots that are there stay visible
  // beside a failure.
  return (
    <View style={[styles.block, style]}>
      <View style={styles.header}>
        <SectionTitle accessibilityRole="header">Reservations</SectionTitle>
        {provider?.reservationProviderName === 'opentable' && <PoweredByOpenTable />}
      </View>
      {loading ? (
        <CheckingAvailability style={styles.waiting} />
      ) : (
        <>
          <Details guests={guests} dateTime={dateTime} onPress={changeDetails} />
          {failedSlots && <LoadPart name="The free tables" query={failedSlots} />}
          {slots.length > 0 && <SlotList slots={slots} onSlotPress={(slot) => book({ slot })} />}
          {slots.length === 0 && !failedSlots && <EmptyResult />}
        </>
      )}
    </View>
  );
}

type DetailsProps = { guests: number; dateTime: DateTime; onPress: () => void };

function Details({ guests, dateTime, onPress }: DetailsProps) {
  const { fontColor, separatorColor } = useTheme();
  // Today is taken in the zone of dateTime, not the phone's, which may already have another date.
  const day = isSameDate(dateTime, currentTime(dateTime.zone.name))
    ? 'For Today'
    : dateTime.toFormat('MMM d');
  // The span shown reaches from one hour before the chosen time to three after it: 19:00 gives
  // 18:00 to 22:00.
  const span = [dateTime.minus({ hours: 1 }), dateTime.plus({ hours: 3 })];
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Change reservation details"
      accessibilityHint="Tap to modify party size, date and time"
      onPress={onPress}
      style={[styles.details, { borderColor: separatorColor }]}
    >
      <UserGroupIcon width={17} height={15} fill={fontColor} />
      <InfoText numberOfLines={1} style={styles.summary}>
        {guests} • {day} •{' '}
        <InfoText color="secondaryTextColor">{span.map(formatTime).join(' - ')}</InfoText>
      </InfoText>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

/**
 * Grouped into one element for screen readers, which then read the single label in place of the
 * two lines.
 */
function EmptyResult() {
  const { separatorColor } = useTheme();
  return (
    <View
      accessible
      role="status"
      accessibilityLabel="No availability for the selected date"
      style={[styles.empty, { borderColor: separatorColor }]}
    >
      <Label style={styles.bold}>No Availability</Label>
      <InfoText color="secondaryTextColor">Try selecting another time</InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.small },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // As tall as the details and the slots, so that the page doesn't jump when they come.
  waiting: { height: 112 },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    paddingHorizontal: spacing.medium,
    borderWidth: 1,
    borderRadius: 12,
  },
  summary: { flex: 1, fontFamily: fonts.bold },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.tiny,
    height: 90,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
  },
  bold: { fontFamily: fonts.bold },
});
