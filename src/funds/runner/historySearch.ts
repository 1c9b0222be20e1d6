import { SavoraAPI } from '@/core/api/SavoraAPI';
import { type Money, sum, toCents } from '@/core/money';
import { dateOf, listOf, moneyOf, numberOf, recordOf, required, textOf } from '@/core/wire';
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
  /** The tip, and the charges that aren't in the amount. */
  fee_detail?: { fee_type: string; amount?: number | string | null }[] | null;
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
        total: totalOf(entry),
        made: { id: textOf(entry.id), at: dateOf(entry.created_at) },
        toResult: () => toResult(entry),
      })),
    };
  };

/** Without the tip. */
const totalOf = ({ amount, fee_detail }: HistoryEntryRecord) => {
  const charges = listOf(fee_detail, (fee) =>
    fee.fee_type === 'server_tip' ? undefined : numberOf(fee.amount),
  );
  return sum([numberOf(amount) ?? 0, ...charges]);
};

const accountOf = ({ account_type: account }: HistoryEntryRecord) =>
  account === 'pass' ? 'cash' : textOf(account);

const locationOf = ({ location_id }: HistoryEntryRecord) => textOf(numberOf(location_id));

function giftPlaceOf(entry: HistoryEntryRecord) {
  const [account, recipient] = [accountOf(entry), textOf(entry.gift?.name)];
  return account && recipient !== undefined ? giftPlace(account, recipient) : undefined;
}

type Mark = { types: string[]; placeOf(entry: HistoryEntryRecord): string | undefined };

/** What the history calls each kind, and where its entry shows the place. */
const marks: Record<Sought['kind'], Mark> = {
  bill: { types: ['redemption', 'payment'], placeOf: locationOf },
  order: { types: ['order'], placeOf: locationOf },
  'top-up': { types: ['paid'], placeOf: accountOf },
  gift: { types: ['gift', 'gifted'], placeOf: giftPlaceOf },
};
const soughtKinds = Object.keys(marks) as Sought['kind'][];

function classify(entry: HistoryEntryRecord): Pick<Booking<unknown>, 'kind' | 'place'> {
  // Whoever gets their money back, and presses again, hasn't paid.
  if (entry.refund_status === REFUNDED) return { kind: 'refunded' };
  const type = entry.credit_type ?? '';
  if (['refund', 'promotional', 'tab'].includes(type)) return { kind: type };

  const known = soughtKinds.find((kind) => marks[kind].types.includes(type));
  // One that the member has got has no recipient.
  if (known === 'gift' && !entry.gift) return { kind: 'received gift' };
  if (known === 'gift' && entry.gift?.status === 'revoked') return { kind: 'revoked gift' };
  // The server may have kinds that this version of the app has never heard of.
  if (!known && entry.transaction_type !== 'debit')
    return entry.transaction_type === 'credit' ? { kind: 'credit' } : { place: locationOf(entry) };
  const kind = known ?? 'bill';
  return { kind, place: marks[kind].placeOf(entry) };
}

function placeOf(sought: Sought): string {
  if (sought.kind === 'gift') return giftPlace(sought.account, sought.recipient);
  return sought.kind === 'top-up' ? sought.account : String(sought.locationId ?? '');
}
