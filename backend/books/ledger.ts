import type { HouseAccountRecord } from '@/domain/wallet/walletRecords';
import type { TransactionRecord } from '@/payment/history/transactionRecord';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { checkCard } from './cards';
import { Refused } from './Refused';

// The books count in whole cents, and share no arithmetic with the app that they are to check.
export const cents = (amount: number | string | null | undefined) =>
  Math.round(Number(amount ?? 0) * 100);

export const dollars = (amount: number) => amount / 100;

/** A rate of some cents, where half a cent rounds up. */
export const shareOf = (amount: number, rate: number) =>
  Math.floor((amount * Math.round(rate * 1e6) + 5e5) / 1e6);

/** Money that was taken from a card. */
export type Charge = { cardId: number; cents: number; purpose: string; time: string };

export type HistoryRecord = TransactionRecord & Record<string, unknown>;

export type Ledger = {
  charges: Charge[];
  /** Newest first. */
  history: HistoryRecord[];
  /** What became of the request under each idempotency key. */
  keys: Record<string, unknown>;
  /** By card id: the error type with which the bank refuses the card, such as "cc_declined". */
  cardRefusals: Record<string, string>;
};

export const emptyLedger = (): Ledger => ({ charges: [], history: [], keys: {}, cardRefusals: {} });

/** "cash", or the slug of a group. */
type Account = string;

/**
 * A member's books. What can't be booked throws `Refused`, which is answered with its status: so a
 * route checks all that it can before it books the first thing.
 */
export function booksOf(backend: Backend, member: Member) {
  const { ledger, wallet } = member;
  const time = () => new Date(backend.now()).toISOString();
  const nextId = () => ++backend.state.lastId;
  const findAccount = (slug: string) => wallet.accounts.find((one) => one.account_type === slug);

  function openAccount(slug: string): HouseAccountRecord {
    const group = backend.restaurants.groups.find(({ group_slug }) => group_slug === slug);
    if (!group) throw new Refused(404, ['Not found', 'There is no such account.', 'not_found']);
    const { id, name } = group;
    const account = {
      account_id: 700 + id,
      name,
      account_type: slug,
      balance: 0,
      group_ids: [id],
      selling: !group.sold_out,
    };
    wallet.accounts.push(account);
    return account;
  }

  const balance = (account: Account) =>
    cents(account === 'cash' ? wallet.cash_balance : findAccount(account)?.balance);

  return {
    nextId,
    balance,

    /** Refuses as `chargeCard` would, and charges nothing. */
    checkCard: (cardId: unknown, role?: 'tip') => checkCard(member, cardId, backend.now(), role),

    /** A card that pays nothing but a tip is refused with the "tip_card_" types. */
    chargeCard(cardId: unknown, amount: number, purpose: string, role?: 'tip') {
      const card = checkCard(member, cardId, backend.now(), role);
      ledger.charges.push({ cardId: card.id, cents: amount, purpose, time: time() });
      return card;
    },

    /** Adds cents to a balance; a negative amount takes them. */
    moveBalance(account: Account, amount: number) {
      const after = balance(account) + amount;
      if (after < 0)
        throw new Refused(422, ['Uh Oh', 'Your balance is too low.', 'insufficient_balance']);
      const text = dollars(after).toFixed(2);
      if (account === 'cash') wallet.cash_balance = text;
      else (findAccount(account) ?? openAccount(account)).balance = text;
    },

    writeHistory(entry: Partial<HistoryRecord> & { title: string }): HistoryRecord {
      const record = {
        id: nextId(),
        created_at: time(),
        location_label: '',
        record_type: 'credit',
        ...entry,
      };
      ledger.history.unshift(record);
      return record;
    },

    /** Books the first request under a key. Every later one gets what that one got. */
    once<Outcome>(key: string, book: () => Outcome): Outcome {
      if (!Object.hasOwn(ledger.keys, key)) ledger.keys[key] = book();
      return ledger.keys[key] as Outcome;
    },
  };
}
