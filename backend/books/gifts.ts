import type { Member } from '../data/members';
import { giftCode } from '../data/receipts';
import type { Backend } from '../state';
import { booksOf, cents, dollars, type HistoryRecord } from './ledger';
import { Refused } from './Refused';

// A gift is kept in its giver's history and nowhere else.

type NewGift = { name: string; message: string; cents: number };

/** `entry` names the account, and the card where one has paid. The giver's side is booked already. */
export function issueGift(
  backend: Backend,
  giver: Member,
  { name, message, cents: worth }: NewGift,
  entry: Partial<HistoryRecord> & { title: string },
) {
  const books = booksOf(backend, giver);
  const id = books.nextId();
  const amount = dollars(worth);
  const gift = { id, name, message, amount, redemption_code: giftCode(id), status: 'created' };
  books.writeHistory({ ...entry, label: 'Gift Sent', credit_type: 'gift', amount, gift });
  return gift;
}

export function checkGiftAmount(amount: number): number {
  if (Number.isInteger(amount) && amount > 0) return amount;
  throw new Refused(422, ['Uh Oh', 'This amount can’t be given.', 'param_amount']);
}

const plain = (code: unknown) => String(code).replaceAll('-', '').toUpperCase();

/** The entry of the gift that one of these members has sent. */
export const findGift = (givers: Member[], code: unknown) =>
  givers
    .flatMap(({ ledger }) => ledger.history)
    .find(({ gift }) => gift && plain(gift.redemption_code) === plain(code));

const refuseCode = (message: string, type: string) =>
  new Refused(422, ['Invalid gift code', message, type]);

const endings = {
  claimed: { label: 'Claimed Gift', credit_type: 'gifted' },
  revoked: { label: 'Gift Revoked', credit_type: 'refund' },
};

/** Pays a gift out, once: to the member who claims it, or back to its giver. */
export function payOutGift(
  backend: Backend,
  member: Member,
  entry: HistoryRecord | undefined,
  ending: keyof typeof endings,
) {
  if (!entry?.gift) throw refuseCode('We could not find a gift with this code.', 'gift_not_found');
  const { gift, title, account_type, group_id, branding } = entry;
  if (gift.status !== 'created')
    throw refuseCode(`This gift has already been ${gift.status}.`, `gift_${gift.status}`);

  const books = booksOf(backend, member);
  const account = !account_type || account_type === 'pass' ? 'cash' : account_type;
  const worth = cents(gift.amount);
  books.moveBalance(account, worth);
  gift.status = ending;
  books.writeHistory({
    ...{ title, account_type, group_id, branding },
    ...endings[ending],
    transaction_type: 'credit',
    amount: dollars(worth),
  });
  return { account, amount: dollars(worth) };
}
