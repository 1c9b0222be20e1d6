import { type Money, money, percent, sum } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import type { ServiceCharge, Ticket } from '@/store/records/ticket';
import { reachesMinimumSpend } from './billOffers';
import type { CheckoutConfig } from './checkoutConfig';

export type SplitChoices = Pick<
  CheckoutConfig,
  'selectedOfferId' | 'ignoreSavings' | 'ignoreBalance' | 'additionalTipAmount'
>;

/** Rates are fractions: 0.1 is 10 percent. */
export type SplitTerms = {
  /** Those for the bill's location. */
  offers: MemberOffer[];
  /** What the member can spend there. */
  balance: Money;
  discountRate: number;
  discountLabel: string;
  creditBackRate: number;
  earnsCreditBack: boolean;
};

export type BillSplit = {
  appliedOffer?: MemberOffer;
  offerAmountUsed: Money;
  discounts: { name: string; amount: Money }[];
  autoGratuity?: ServiceCharge;
  balanceAmountAvailable: Money;
  /** The part of the bill that offer, discount and balance may cover. */
  accountAmountNeeded: Money;
  /** What they do cover. */
  accountAmountUsed: Money;
  balanceAmountUsed: Money;
  /** What is left for the balance after offer and discount. */
  balanceAmountNeeded: Money;
  /** Card-billed charges, tip and overspend. */
  totalCardCharges: Money;
  /** Those that are shown, without delivery. */
  totalServiceCharges: Money;
  isOverspending: boolean;
  /** What the balance leaves to the card. Only this earns credit back. */
  overspendAmount: Money;
  creditBackEarned: Money;
  subTotal: Money;
  /** This payment with its tip. */
  totalWithoutOffers: Money;
  currentCreditBackPercentLabel: number;
};

/** For comparing: what the card and the member's funds pay. */
export const amountsOf = ({
  totalCardCharges,
  accountAmountUsed,
}: Pick<BillSplit, 'totalCardCharges' | 'accountAmountUsed'>) =>
  `${totalCardCharges} ${accountAmountUsed}`;

const smaller = (one: Money, other: Money) => (one.value <= other.value ? one : other);

/** The offer pays first, then the discount, the balance and the card. Each step rounds to the cent. */
export function splitBill(
  ticket: Ticket | undefined,
  choices: SplitChoices,
  terms: SplitTerms,
): BillSplit {
  const account = money(ticket?.currentTransaction.accountAmount);
  const tip = money(choices.additionalTipAmount);
  const charges = ticket?.serviceCharges ?? [];

  // A chosen offer stays applied when its hours end: the server decides.
  const selected = terms.offers.find(({ id }) => id === choices.selectedOfferId);
  const isApplied = selected && !choices.ignoreSavings && reachesMinimumSpend(selected, ticket);
  const appliedOffer = isApplied ? selected : undefined;

  const byOffer = appliedOffer ? smaller(money(appliedOffer.amount), account) : money(0);
  const discount = account.subtract(byOffer).multiply(terms.discountRate);
  const needed = account.subtract(byOffer).subtract(discount);
  const byBalance = choices.ignoreBalance ? money(0) : smaller(needed, terms.balance);
  const overspend = needed.subtract(byBalance);

  return {
    appliedOffer,
    offerAmountUsed: byOffer,
    discounts: discount.value > 0 ? [{ name: terms.discountLabel, amount: discount }] : [],
    autoGratuity: charges.find(({ type }) => type === 'gratuity'),
    balanceAmountAvailable: terms.balance,
    accountAmountNeeded: account,
    accountAmountUsed: sum([byOffer, discount, byBalance]),
    balanceAmountUsed: byBalance,
    balanceAmountNeeded: needed,
    totalCardCharges: sum([ticket?.currentTransaction.cardAmount ?? 0, tip, overspend]),
    totalServiceCharges: sum(
      charges
        .filter(({ displayCharge, type }) => displayCharge && !/delivery/i.test(type))
        .map(({ amount }) => amount),
    ),
    isOverspending: overspend.value > 0,
    overspendAmount: overspend,
    creditBackEarned: overspend.multiply(terms.earnsCreditBack ? terms.creditBackRate : 0),
    subTotal: money(ticket?.subTotal),
    totalWithoutOffers: tip.add(ticket?.currentTransaction.totalAmount ?? 0),
    currentCreditBackPercentLabel: Math.round(percent(terms.creditBackRate)),
  };
}
