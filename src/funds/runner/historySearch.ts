import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type Money, toCents } from '@/core/money';
import { dateOf, moneyOf, numberOf, recordOf, required, textOf } from '@/core/wire';
import { giftPlace } from './giftPlace';
import { type Booking, bookingsOf, type ReadBookings, type TraceSearch } from './traces';

/** What tells the entries of GET /api/v5/current_user/history apart. */
export type HistoryEntryRecord = {
  id: number | string;
  title?: string | null;
  credit_type?: string | null;
  /** "debit" for a charge. */
  transaction_type?: string | null;
  amount?: number | string | null;
  location_id?: number | null;
  /** A group's slug, or "pass" for the cash balance. */
  account_type?: string | null;
  created_at?: string | null;
  gift?: HistoryGiftRecord | null;
  refund_status?: number | null;
};

/** Of an entry that was paid back in full. */
export const REFUNDED = 2;

type HistoryGiftRecord = {
  id: number;
  name?: string | null;
  message?: string | null;
  amount?: number | string | null;
  redemption_code?: string | null;
  status?: string | null;
};

/** An account is a group's slug, or "cash". */
type Sought =
  | { kind: 'bill' | 'order'; locationId: number | undefined }
  | { kind: 'top-up'; account: string }
  | { kind: 'gift'; account: string; recipient: string };

/** Finds a request again in the member's history. Its entry may show any of the amounts. */
export const historySearch = <Result, Entry extends HistoryEntryRecord = HistoryEntryRecord>(
  sought: Sought,
  amounts: (Money | number)[],
  toResult: (entry: Entry) => Result,
): TraceSearch<Result> => ({
  trace: { kind: sought.kind, place: placeOf(sought), amounts: amounts.map(toCents) },
  read: readHistory(toResult),
});

export const readHistory =
  <Result, Entry extends HistoryEntryRecord>(
    toResult: (entry: Entry) => Result,
  ): ReadBookings<Result> =>
  async (signal) => {
    const { data, headers } = await SavoraAPI().get<{ transactions?: Entry[] | null }>(
      '/api/v5/current_user/history',
      { signal },
    );
    const entries = required(recordOf(data)).transactions ?? [];
    return {
      headers,
      bookings: bookingsOf(entries, (entry) => ({
        ...classify(entry),
        amount: moneyOf(entry.amount),
        made: { id: textOf(entry.id), at: dateOf(entry.created_at) },
        toResult: () => toResult(entry),
      })),
    };
  };

type Class = Pick<Booking<unknown>, 'kind' | 'place'>;

function classify(entry: HistoryEntryRecord): Class {
  // Whoever gets their money back, and presses again, hasn't paid.
  if (entry.refund_status === REFUNDED) return { kind: 'refunded' };
  const account = entry.account_type === 'pass' ? 'cash' : textOf(entry.account_type);
  const location = numberOf(entry.location_id);
  const atLocation = { place: location === undefined ? undefined : String(location) };
  switch (entry.credit_type) {
    case 'redemption':
    case 'payment':
      return { kind: 'bill', ...atLocation };
    case 'order':
      return { kind: 'order', ...atLocation };
    case 'paid':
      return { kind: 'top-up', place: account };
    case 'gift':
    case 'gifted': {
      // One that the member has got has no recipient.
      if (!entry.gift) return { kind: 'received gift' };
      if (entry.gift.status === 'revoked') return { kind: 'revoked gift' };
      const recipient = textOf(entry.gift.name);
      return {
        kind: 'gift',
        place: account && recipient !== undefined ? giftPlace(account, recipient) : undefined,
      };
    }
    case 'refund':
    case 'promotional':
    case 'tab':
      return { kind: entry.credit_type };
    default:
      // The server may have kinds that this version of the app has never heard of.
      if (entry.transaction_type === 'debit') return { kind: 'bill', ...atLocation };
      return entry.transaction_type === 'credit' ? { kind: 'credit' } : atLocation;
  }
}

function placeOf(sought: Sought): string {
  if (sought.kind === 'gift') return giftPlace(sought.account, sought.recipient);
  return sought.kind === 'top-up' ? sought.account : String(sought.locationId ?? '');
}
