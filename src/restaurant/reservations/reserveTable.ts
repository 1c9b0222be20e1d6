import { isUnanswered, SavoraError } from '@/core/api/errors';
import { now } from '@/core/clock';
import { memberWipe } from '@/core/session';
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

type TableRequest = Promise<Outcome | undefined>;

/** A page that was left longer ago has lapsed, or the member wants the table anew. */
const PAGE_LIFETIME = 60 * 60_000;

const requests = new Map<string, { request: TableRequest; at: number }>();
memberWipe.on(() => requests.clear());

/**
 * Sends once, and never by itself again: nobody can be asked whether a table was booked. Whoever asks
 * for the same table again gets the outcome of the first request, also after the page was closed.
 * Gives nothing after a sign-out.
 */
export function reserveTable(
  provider: ReserverationProvider,
  slot: ReservationSlot,
  config: ReservationConfig,
): TableRequest {
  const offer = slot.reservationId ?? slot.token;
  const table = [provider.reservationConnectionId, offer, slot.date, config.guests].join('/');
  const earlier = requests.get(table);
  if (earlier && now() - earlier.at < PAGE_LIFETIME) return earlier.request;

  const request: TableRequest = moveMoney<Outcome>({
    subject: `table/${table}`,
    async send({ signal }) {
      const url = await provider.reserveSlot(slot, config, signal);
      return url && !isBookedByRequest(provider, slot) ? { is: 'link', url } : { is: 'confirmed' };
    },
  }).then(
    (booked) => {
      // The reservation page keeps the outcome, and shows it.
      booked?.told();
      return booked?.result;
    },
    (failure) => {
      forgetRequest(request);
      throw isUnanswered(failure) ? unheardError() : failure;
    },
  );
  requests.set(table, { request, at: now() });
  return request;
}

/** For a table that failed, or that the member knows of: the next press is for another one. */
export function forgetRequest(request: TableRequest): void {
  for (const [table, known] of requests) if (known.request === request) requests.delete(table);
}

const unheardError = () =>
  new SavoraError(
    'We haven’t heard back, so your table may be booked. Please ask the restaurant about your table.',
  );
