import { DateTime } from 'luxon';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import { useUnmountCallback } from '@/core/hooks/useUnmountCallback';
import { ReservationBrandTile } from '@/payment/openTab/page/ReservationBrandTile';
import { ReservationProviderName } from '@/restaurant/reservations/providers/ReserverationProvider';
import { comingDinnerTime, isSameDate, moveToDay } from '@/restaurant/reservations/reservationTime';
import type { ReservationSlot } from '@/restaurant/reservations/reservationTypes';
import type { Reservation } from '@/restaurant/reservations/useReservation';
import { useAlert } from '@/ui/alert/useAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { DatePicker } from '@/ui/dates/DatePicker';
import { ScrollView } from '@/ui/layout/flex';
import { spacing, useTheme } from '@/ui/theme';
import type { BookingPageProps } from '../bookingPages';
import { PoweredByOpenTable } from '../PoweredByOpenTable';
import { startOf } from '../slotTexts';
import { useComingTime } from '../useComingTime';
import { AvailabilitySection } from './AvailabilitySection';
import { BOOKABLE_DAYS, DaySelector } from './DaySelector';
import { NumberSelector } from './NumberSelector';
import { ReservationSlotOverlay } from './ReservationSlotOverlay';
import { PickerButton, SectionHeader } from './SectionHeader';

/** Party size, day and time. */
export function BookingSlotSelector(page: BookingPageProps) {
  const { reservation, goToNext, closeModal, onChange, isActive } = page;
  const { location, provider, guests, dateTime, locationTimeZone: zone } = reservation;
  const { tileColor } = useTheme();
  const { withError } = useAlert();
  const noteReservePress = useLeaveEvent(isActive, location?.id);
  const [month, setMonth] = useState(monthOf(dateTime));
  const [isPicking, setPicking] = useState(false);
  const [isScrolledDown, setScrolledDown] = useState(false);
  const timesTop = useRef(Number.POSITIVE_INFINITY);
  const today = currentTime(zone).startOf('day');
  useComingTime(reservation, startAgain, isActive);

  function startAgain() {
    // What was left of an evening is no time to ask for on the next day.
    const isKept = reservation.isTimeChosen || isSameDate(dateTime, today);
    const time = isKept ? moveToDay(dateTime, today, true) : comingDinnerTime(zone);
    setMonth(monthOf(time));
    return time;
  }

  function chooseDay(day: DateTime) {
    reservation.setDay(day);
    setMonth(monthOf(day));
  }

  function chooseTime(picked: Date) {
    const time = DateTime.fromJSDate(picked, { zone });
    setPicking(false);
    setMonth(monthOf(time));
    reservation.setDate(time);
  }

  function chooseSlot(slot: ReservationSlot) {
    reservation.setSlot(slot);
    onChange?.(startOf(slot, reservation), guests);
  }

  async function reserve() {
    noteReservePress();
    // There the next page takes notes, and books.
    const isBookedLater = provider?.reservationProviderName === ReservationProviderName.SEVENROOMS;
    try {
      if (isBookedLater || (await reservation.reserveSlot())) goToNext();
    } catch (failure) {
      withError(failure);
    }
  }

  return (
    <>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setScrolledDown(nativeEvent.contentOffset.y >= timesTop.current - 75)
        }
        contentContainerStyle={styles.page}
      >
        {location && (
          <ReservationBrandTile
            location={location}
            containerStyle={[styles.brand, { backgroundColor: tileColor }]}
          />
        )}
        <SectionHeader title="Party size">
          {provider?.reservationProviderName === 'opentable' && <PoweredByOpenTable />}
        </SectionHeader>
        <NumberSelector guests={guests} onChoose={reservation.setGuests} />
        <SectionHeader title="Date">
          <PickerButton label={month} onPress={() => setPicking(true)} />
        </SectionHeader>
        <DaySelector
          chosen={dateTime}
          location={location}
          onChoose={chooseDay}
          onScrollTo={(day) => setMonth(monthOf(day))}
        />
        <View
          onLayout={({ nativeEvent }) => {
            timesTop.current = nativeEvent.layout.y;
          }}
        >
          <SectionHeader title="Time">
            <PickerButton label={reservation.time} onPress={() => setPicking(true)} />
          </SectionHeader>
          <AvailabilitySection
            reservation={reservation}
            onChoose={chooseSlot}
            onNavigate={closeModal}
          />
        </View>
      </ScrollView>
      <BookingSlotSelectorFooter reservation={reservation} onPress={reserve} />
      <ReservationSlotOverlay reservation={reservation} isShown={isScrolledDown} />
      <DatePicker
        isVisible={isPicking}
        mode="datetime"
        locale="en_us"
        timeZoneName={zone}
        date={dateTime.toJSDate()}
        minimumDate={today.toJSDate()}
        maximumDate={today.plus({ days: BOOKABLE_DAYS - 1 }).toJSDate()}
        onConfirm={chooseTime}
        onCancel={() => setPicking(false)}
      />
    </>
  );
}

const monthOf = (day: DateTime) => day.toFormat('MMMM');

/** Logs that the member has left this page without pressing "Reserve". */
function useLeaveEvent(isActive: boolean, locationId: number | undefined) {
  const { log } = useTracking();
  const isUndecided = useRef(false);
  useEffect(() => {
    isUndecided.current = isActive;
  }, [isActive]);
  useUnmountCallback(() => {
    if (isUndecided.current)
      log('close_reservation_availability_search', { project_location_id: locationId });
  });
  return () => {
    isUndecided.current = false;
  };
}

type FooterProps = { reservation: Reservation; onPress: () => Promise<void> };

function BookingSlotSelectorFooter({ reservation, onPress }: FooterProps) {
  const { slot, slots, loading, guests, provider } = reservation;
  const day = slot && startOf(slot, reservation).toFormat('MMM d');
  return (
    <KeyboardAvoidButton
      visible={slot !== undefined && !loading && slots.length > 0 && !provider?.supportsSlots}
      label={slot && `Reserve ${guests} for ${day}, at ${slot.time}`}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 140 },
  brand: { padding: spacing.screenPadding },
});
