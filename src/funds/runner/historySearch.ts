import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type Money, toCents } from '@/core/money';
import { dateOf, moneyOf, numberOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';
import type { Booking, TraceSearch } from './traces';

/** What tells the entries of GET /api/v5/current_user/history apart. */
export type HistoryEntryRecord = {
  id: number | string;
  title?: string | null;
  credit_type?: string | null;
  amount?: number | string | null;
  location_id?: number | null;
  /** A group's slug, or "pass" for the cash balance. */
  account_type?: string | null;
  created_at?: string | null;
  gift?: HistoryGiftRecord | null;
};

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
  async read(signal) {
    const { data, headers } = await SavoraAPI().get<{ transactions?: Entry[] | null }>(
      '/api/v5/current_user/history',
      { signal },
    );
    const entries = required(recordOf(data)).transactions ?? [];
    return { headers, bookings: requiredListOf(entries, (entry) => toBooking(entry, toResult)) };
  },
});

function toBooking<Result, Entry extends HistoryEntryRecord>(
  entry: Entry,
  toResult: (entry: Entry) => Result,
): Booking<Result> | undefined {
  const found = classify(entry);
  return (
    found && {
      kind: found.kind,
      place: placeOf(found),
      amount: moneyOf(entry.amount),
      made: { id: required(textOf(entry.id)), at: dateOf(entry.created_at) },
      toResult: () => toResult(entry),
    }
  );
}

function classify(entry: HistoryEntryRecord): Sought | undefined {
  const account = entry.account_type === 'pass' ? 'cash' : (textOf(entry.account_type) ?? '');
  const locationId = numberOf(entry.location_id);
  switch (entry.credit_type) {
    case 'refund':
    case 'promotional':
      return undefined;
    case 'paid':
      return { kind: 'top-up', account };
    case 'gift':
    case 'gifted':
      return { kind: 'gift', account, recipient: textOf(entry.gift?.name) ?? '' };
    default:
      return { kind: entry.credit_type === 'order' ? 'order' : 'bill', locationId };
  }
}

function placeOf(sought: Sought): string {
  if (sought.kind === 'gift') return `${sought.account}/${sought.recipient.trim().toLowerCase()}`;
  return sought.kind === 'top-up' ? sought.account : String(sought.locationId ?? '');
}
