import { moveMoney } from '@/funds/runner/moveMoney';
import type { Outcome } from './booking';
import {
  ReservationProviderName,
  type ReserverationProvider,
} from './providers/ReserverationProvider';
import type { ReservationConfig, ReservationSlot } from './reservationTypes';

/** SevenRooms books with our request alone, unless the slot has a page that must be visited. */
export const isBookedByRequest = (provider?: ReserverationProvider, slot?: ReservationSlot) =>
  provider?.reservationProviderName === ReservationProviderName.SEVENROOMS && !slot?.bookingUrl;

/**
 * Sends once, and never by itself again: nobody can be asked whether a table was booked. Gives
 * nothing while the same table is under way, and after a sign-out.
 */
export const reserveTable = (
  provider: ReserverationProvider,
  slot: ReservationSlot,
  config: ReservationConfig,
) =>
  moveMoney<Outcome>({
    subject: ['table', provider.reservationConnectionId, slot.reservationId, slot.date].join('/'),
    async send({ signal }) {
      const url = await provider.reserveSlot(slot, config, signal);
      return url && !isBookedByRequest(provider, slot) ? { is: 'link', url } : { is: 'confirmed' };
    },
  });
