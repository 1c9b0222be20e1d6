import type { TicketRecord } from '@/payment/bill/transformTicket';
import type { Member } from '../data/members';
import { staffOf } from '../data/paymentSetups';
import { restaurantOnReceipt } from '../data/receipts';
import type { Backend } from '../state';
import { memberRate, moveCreditBack } from './creditBack';
import { booksOf, cents, dollars, type HistoryRecord, shareOf } from './ledger';
import { checkClaim, takesCash, type Visit } from './offerClaims';
import { Refused } from './Refused';

/** A bill, a tab or an order as it is to be paid. Its amounts are cents. */
export type Payment = Visit & {
  /** What goes on the card whatever the account holds. */
  cardCharges?: { type: string; label: string; cents: number }[];
  tip?: number;
  cardId?: number;
  offerClaimId?: number;
  withoutBalance?: boolean;
  withDiscount?: boolean;
  /** The credit-back rate that the member was shown, where it can change. */
  presentedRate?: number | null;
  /** Of the staff member who gets the tip. */
  pin?: string;
  ticket?: TicketRecord;
};

export const rateChanged = () =>
  new Refused(422, [
    'Your rate has changed',
    'The credit back at this restaurant has just changed. Please check it and pay again.',
    'credit_back_mismatch',
  ]);

/** The offer pays first, then the discount, the restaurant's own accounts, the cash and the card. */
function workOut(backend: Backend, member: Member, payment: Payment) {
  const { place, byAccount, offerClaimId, presentedRate, cardCharges = [], tip = 0 } = payment;
  const { rate, earns } = memberRate(backend, member, place);
  if (typeof presentedRate === 'number' && presentedRate !== rate) throw rateChanged();

  const claim = offerClaimId ? checkClaim(backend, member, offerClaimId, payment) : undefined;
  let left = byAccount - (claim?.cents ?? 0);
  const discountRate = Math.max(...backend.state.enterprises.map((one) => one.discount_percent));
  const discount = payment.withDiscount ? shareOf(left, discountRate) : 0;
  left -= discount;

  const accounts = member.wallet.accounts
    .filter(({ group_ids }) => group_ids.includes(place.record.group_id))
    .map(({ account_type, name }) => ({ account: account_type, label: `${name} Balance` }));
  if (takesCash(place)) accounts.push({ account: 'cash', label: 'Savora Cash' });
  // Without prepaying the app shows no balance, and so asks the card for all of the bill.
  const usesBalances = !payment.withoutBalance && member.flags.enable_prepay !== false;
  const balances = (usesBalances ? accounts : []).map((one) => {
    const taken = Math.min(left, booksOf(backend, member).balance(one.account));
    left -= taken;
    return { ...one, cents: taken };
  });

  return {
    claim,
    discount,
    balances: balances.filter((one) => one.cents > 0),
    overspend: left,
    byCard: cardCharges.reduce((sum, charge) => sum + charge.cents, left + tip),
    creditBack: earns ? shareOf(left, rate) : 0,
  };
}

type Split = ReturnType<typeof workOut>;

/** Books all of a payment, or refuses and books nothing. Gives its entry in the history. */
export function bookPayment(
  backend: Backend,
  member: Member,
  payment: Payment,
  entry: Partial<HistoryRecord> = {},
): HistoryRecord {
  const books = booksOf(backend, member);
  const split = workOut(backend, member, payment);
  const { claim, byCard, overspend, creditBack } = split;

  // The card comes first, since nothing after it can fail.
  const role = overspend > 0 ? undefined : 'tip';
  const card = byCard > 0 ? books.chargeCard(payment.cardId, byCard, 'bill', role) : undefined;
  for (const { account, cents: taken } of split.balances) books.moveBalance(account, -taken);
  const record = books.writeHistory({ ...toEntry(payment, split, card), ...entry });

  if (claim?.offer?.type === 'earned_bonus') moveCreditBack(backend, member, -claim.cents, record);
  else if (claim?.offer)
    claim.offer.claim_details = { ...claim.offer.claim_details, balance: '0.00', status: 'used' };
  if (creditBack > 0) moveCreditBack(backend, member, creditBack, record);
  countVisit(member, payment, savingsOf(split));
  return record;
}

const savingsOf = ({ claim, discount }: Split) => (claim?.cents ?? 0) + discount;

function countVisit({ wallet }: Member, { place }: Payment, savings: number) {
  const brand = place.brand.slug;
  const others = wallet.visited_brands?.filter((one) => one.brand !== brand) ?? [];
  const visits = wallet.visited_brands?.find((one) => one.brand === brand)?.visits ?? 0;
  wallet.visited_brands = [...others, { brand, visits: visits + 1 }];
  if (visits === 0) wallet.visited_locations_count += 1;
  wallet.bills_paid_count += 1;
  wallet.total_savings = dollars(cents(wallet.total_savings) + savings).toFixed(2);
}

function toEntry(payment: Payment, split: Split, card: Member['cards'][number] | undefined) {
  const { place, cardCharges = [], tip = 0 } = payment;
  const cardName = card ? `${card.brand} *${card.last_four}` : 'Card';
  const account = split.balances[0]?.account ?? 'cash';
  const parts = [
    { type: 'offer', label: split.claim?.label ?? 'Offer', cents: split.claim?.cents ?? 0 },
    { type: 'discount', label: 'Student Dining Savings', cents: split.discount },
    ...split.balances.map((one) => ({ ...one, type: 'balance' })),
    { type: 'overspend', label: cardName, cents: split.overspend },
  ];
  const fees = [{ type: 'server_tip', label: 'Tip', cents: tip }, ...cardCharges];
  return {
    ...restaurantOnReceipt(place),
    label: 'Bill Paid',
    credit_type: 'redemption',
    transaction_type: 'debit',
    amount: dollars(payment.byAccount),
    payments: parts
      .filter((part) => part.cents > 0)
      .map(({ type, label, cents: amount }) => ({ type, label, amount: dollars(amount) })),
    fee_detail: fees.map((fee) => ({
      fee_type: fee.type,
      label: fee.label,
      amount: dollars(fee.cents),
    })),
    tip:
      card && tip > 0
        ? {
            amount: dollars(tip),
            employee: staffOf(place).find(({ pin }) => pin === payment.pin)?.name ?? null,
            card: {
              stripe_source_id: card.id,
              name: cardName,
              expires: `${String(card.exp_month).padStart(2, '0')}/${String(card.exp_year).slice(-2)}`,
              brand: card.brand,
            },
          }
        : null,
    ticket: payment.ticket ?? {},
    account_type: account === 'cash' ? 'pass' : account,
    refund_status: 0,
    total_savings: dollars(savingsOf(split)),
    subscription_credit_back:
      split.creditBack > 0 ? { amount: dollars(split.creditBack).toFixed(2) } : null,
  };
}
