/*
 * Runs a table booking as a sequence of pages in a modal. BookingSheet holds the one reservation
 * that the pages share, works out from the parameters and the provider which pages are needed, and
 * passes both to the pager. A location has to be accepted through continueWithLocation before the
 * booking goes on, whether it was given at the start or picked on the first page. Changes of time
 * and party size are reported back to the opener through onChange. While the details load,
 * BookingWait stands in for the sheet.
 */
import type { DateTime } from 'luxon';
import { Suspense, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { createPageList } from '@/ui/pager/pageStack';
import { ReservationProviderName } from '../reservations/providers/ReserverationProvider';
import type { ReservationSlot } from '../reservations/reservationTypes';
import { useReservation } from '../reservations/useReservation';
import { BookingSlotConfirmation } from './BookingSlotConfirmation';
import { BookingWait } from './BookingWait';
import type { BookingPages, BookingShared } from './bookingPages';
import { ExternalBookingBrowser } from './ExternalBookingBrowser';
import { LocationSelector } from './LocationSelector';
import { SevenroomsBookingConfirmation } from './sevenRooms/SevenroomsBookingConfirmation';
import { SevenroomsBookingSuccess } from './sevenRooms/SevenroomsBookingSuccess';
import { BookingSlotSelector } from './slots/BookingSlotSelector';

/**
 * Adds the modal's parameters to the shared type, which is what lets openModal('Reservation', …)
 * and ModalProps<'Reservation'> check them.
 */
declare module '@/ui/modals' {
  interface ModalParams {
    Reservation: {
      group: BrandGroup;
      brand?: Brand;
      /** Without it the member picks one first. */
      location?: Location;
      slot?: ReservationSlot;
      /** ISO 8601. */
      date?: string;
      guests?: number;
      onChange?: BookingShared['onChange'];
      /** Holds for every page, in place of the page's own choice. */
      hideCloseButton?: boolean;
    };
  }
}

type Shared = BookingShared & { header: { hideCloseButton?: boolean; isHeld: boolean } };

const config: PagerConfig<BookingPages, Shared> = {
  SelectLocation: { title: 'Book a Reservation', component: LocationSelector },
  BookingSlot: { title: 'Reservations', component: BookingSlotSelector },
  BookingSlotConfirmation: {
    title: 'Reservations',
    component: BookingSlotConfirmation,
    hideCloseButton: true,
  },
  SevenroomsBookingNotes: {
    title: 'Reservation',
    component: SevenroomsBookingConfirmation,
    hideCloseButton: true,
  },
  SevenroomsBookingSuccess: {
    title: 'Success',
    component: SevenroomsBookingSuccess,
    showBackButton: false,
    disableGestures: true,
  },
  ExternalBookingComplete: {
    title: 'Book a Reservation',
    component: ExternalBookingBrowser,
    disableGestures: true,
  },
};

/** Books a table, through the backend or on the pages of the restaurant's booking service. */
export const ReservationModal = (props: ModalProps<'Reservation'>) => (
  <Suspense fallback={<BookingWait onCancel={props.closeModal} />}>
    <BookingSheet {...props} />
  </Suspense>
);

function BookingSheet({ group, onChange, closeModal, ...params }: ModalProps<'Reservation'>) {
  // A group with a single brand needs no brand from the caller. With several it stays undefined,
  // and the location page lists them all.
  const brand = params.brand ?? (group.brands.length === 1 ? group.brands[0] : undefined);
  const reservation = useReservation({ ...params, brand });
  const { location, provider, stage, dateTime, guests } = reservation;
  const [topPage, setTopPage] = useState<string>();
  // Opened for a given location, the sheet draws nothing until that location has passed the gate,
  // so a refusal never shows an empty modal.
  const isHidden = params.location !== undefined && stage === 'gate';

  // Turns the two callbacks into a promise: true once the location and its link are stored, false
  // for a refusal the member has been told of, and a rejection otherwise. While hidden, a refusal
  // closes the modal and gives false, since the effect below doesn't wait for the promise and a
  // rejection would go unhandled.
  const continueWithLocation: Shared['continueWithLocation'] = (chosen) =>
    new Promise((resolve, reject) =>
      reservation.shouldContinueWithLocation(
        chosen,
        (link) => {
          reservation.setLocation(chosen);
          reservation.setReservationLink(link);
          resolve(true);
        },
        ({ isExplained }) => {
          if (isHidden) closeModal();
          if (isExplained || isHidden) resolve(false);
          else reject();
        },
      ),
    );

  // The ref outlives a repeated run of the effect, as in React's strict mode, so the member isn't
  // asked twice.
  const hasAsked = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for the location it was opened with.
  useEffect(() => {
    if (location && !hasAsked.current) continueWithLocation(location);
    hasAsked.current = true;
  }, []);

  // Starts with the opening values, so that mounting reports nothing; going from 2 to 4 guests
  // then reports once. Times are compared by identity, so an equal time in a new DateTime counts
  // as a change.
  const reported = useRef({ dateTime, guests });
  useEffect(() => {
    if (reported.current.dateTime === dateTime && reported.current.guests === guests) return;
    reported.current = { dateTime, guests };
    onChange?.(dateTime, guests);
  }, [dateTime, guests, onChange]);

  /** The page beneath has found a time to come by itself. */
  function startAnew(next: DateTime) {
    // Noted before the reservation changes, so that the effect above finds nothing new and doesn't
    // report the time back to where it came from.
    reported.current = { dateTime: next, guests };
    reservation.startAnew(next);
  }

  if (isHidden) return null;

  const connection = provider?.reservationProviderName;
  // With a location and a slot given and a TOCK connection, the first two flags are false and the
  // confirmation comes first, followed by the external page. The order of the entries follows
  // config.
  const pages = createPageList(config, {
    SelectLocation: !params.location,
    BookingSlot: location?.integratedReservationsSupported && !params.slot,
    BookingSlotConfirmation: connection === ReservationProviderName.TOCK,
    SevenroomsBookingNotes: connection === ReservationProviderName.SEVENROOMS,
    SevenroomsBookingSuccess: connection === ReservationProviderName.SEVENROOMS,
    ExternalBookingComplete: true,
  });
  // Whoever left now would have a table without knowing of it.
  const isHeld = topPage === 'SevenroomsBookingNotes' && stage === 'booking';
  // While held, the back and close buttons, the gestures and "back" are all switched off together;
  // leaving one on would open a way out in mid-booking.
  const header = { hideCloseButton: params.hideCloseButton, isHeld };

  return (
    <Modal
      testID="ReservationModal"
      modalRef={params.modalRef}
      onClose={() => {
        // The reservation is cancelled before the opener hears of the closing.
        reservation.cancel();
        params.onClose();
      }}
      disableDismissGestures={isHeld}
      style={topPage === 'SevenroomsBookingSuccess' && styles.rounder}
    >
      <Pager
        config={config}
        pages={pages}
        header={BookingHeader}
        pageProps={{
          group,
          brand,
          reservation: { ...reservation, startAnew },
          continueWithLocation,
          closeModal,
          onChange,
          header,
        }}
        closePager={closeModal}
        onPageChange={setTopPage}
        disableGestures={isHeld}
        backHandler={isHeld ? () => true : undefined}
      />
    </Modal>
  );
}

/**
 * Being held outranks everything. After that the caller's choice wins even when it is false:
 * hideCloseButton: false shows the button on a page whose config hides it, because "??" falls back
 * to the page for null or undefined alone.
 */
const BookingHeader = ({
  header,
  title,
  onBack,
  closeModal,
  ...page
}: PagerHeaderProps & Shared) => (
  <ModalHeader
    {...{ title, onBack, closeModal }}
    showBackButton={page.showBackButton && !header.isHeld}
    hideCloseButton={header.isHeld || (header.hideCloseButton ?? page.hideCloseButton)}
  />
);

const styles = StyleSheet.create({
  rounder: { borderTopLeftRadius: 28, borderTopRightRadius: 28 },
});
