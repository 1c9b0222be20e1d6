import { isDeepStrictEqual } from 'node:util';
import type { Story } from './moneyRun';

/** What must never be. */
export const faults: Record<string, (story: Story) => boolean> = {
  'charged twice': ({ booked, wasBookedTooLate }) => booked.length > 1 && !wasBookedTooLate,
  'not paid in the end': ({ booked, isLeft }) => booked.length === 0 && !isLeft,
  'charged what the member never saw': ({ booked: [first], seen }) =>
    first !== undefined &&
    !first.wasOvertaken &&
    !seen.some((cost) => isDeepStrictEqual(cost, first.cost)),
  'a success without a booking of its own': ({ told, booked }) =>
    told.some(({ id }) => !booked.some((booking) => booking.id === id)),
  'one success told twice': ({ told, wasBookedTooLate }) =>
    new Set(told.map(({ id }) => id)).size < told.length && !wasBookedTooLate,
  'paid, and never told': ({ told, booked, wasBookedTooLate }) =>
    booked.length > 0 && told.length === 0 && !wasBookedTooLate,
  'told that somebody else paid': ({ deniedCharge, wasBookedTooLate }) =>
    deniedCharge && !wasBookedTooLate,
  // The questions beforehand may take 90 seconds, the request a minute, and the notice comes ten seconds later.
  'kept waiting for minutes': ({ waited }) => waited > 161_000,
  // Whoever has left the page is asked for once a minute, and a press gives its first questions 65 seconds.
  'an end that could have been heard of long before': ({ unheard }) => unheard > 65_500,
  'told of it, and the button still buys the same': ({ isStillOnSale }) => isStillOnSale,
  'what never may happen': ({ strays }) => strays.length > 0,
};
