import { expect, test } from 'vitest';
import { isMoney, money } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import type { ServiceCharge } from '@/store/records/ticket';
import { generateLegacyTicket } from '../bill/legacyTicket';
import { gratuitiesOf } from './gratuities';
import { type BillSplit, type SplitChoices, type SplitTerms, splitBill } from './splitBill';

const offer = (own: Partial<MemberOffer>) => ({ id: 1, amount: 10, ...own }) as MemberOffer;
const choices: SplitChoices = { selectedOfferId: 1, additionalTipAmount: 8 };
const terms: SplitTerms = {
  offers: [offer({ minimumSpend: 25 })],
  balance: money(25),
  discountRate: 0,
  discountLabel: 'Savings',
  creditBackRate: 0.1,
  earnsCreditBack: true,
};

const inDollars = (split: BillSplit) =>
  Object.fromEntries(
    Object.entries(split).map(([name, value]) => [name, isMoney(value) ? value.value : value]),
  );

// Offer, discount, balance, overspend, all on the card, credit back.
test.each<[string, number, Partial<SplitTerms> & SplitChoices, number[]]>([
  ['offer, balance and card', 50, {}, [10, 0, 25, 15, 23, 1.5]],
  ['with the edition’s discount', 50, { discountRate: 0.2 }, [10, 8, 25, 7, 15, 0.7]],
  ['a discount that is rounded', 43.33, { discountRate: 0.2 }, [10, 6.67, 25, 1.66, 9.66, 0.17]],
  ['an offer above the bill', 50, { offers: [offer({ amount: 80 })] }, [50, 0, 0, 0, 8, 0]],
  ['without the balance', 50, { ignoreBalance: true }, [10, 0, 0, 40, 48, 4]],
  ['without savings', 50, { ignoreSavings: true, discountRate: 0.2 }, [0, 10, 25, 15, 23, 1.5]],
  ['exactly the minimum spend', 25, {}, [10, 0, 15, 0, 8, 0]],
  ['a cent below it', 24.99, {}, [0, 0, 24.99, 0, 8, 0]],
  ['an offer without a minimum', 12, { offers: [offer({})] }, [10, 0, 2, 0, 8, 0]],
  ['one without an amount', 12, { offers: [offer({ amount: undefined })] }, [0, 0, 12, 0, 8, 0]],
  ['half a cent back', 49.5, { creditBackRate: 0.07 }, [10, 0, 25, 14.5, 22.5, 1.02]],
  ['no membership', 50, { earnsCreditBack: false }, [10, 0, 25, 15, 23, 0]],
])('%s', (_, bill, own, expected) => {
  const split = splitBill(generateLegacyTicket(bill), { ...choices, ...own }, { ...terms, ...own });
  const parts = [
    split.offerAmountUsed,
    money(split.discounts[0]?.amount),
    split.balanceAmountUsed,
    split.overspendAmount,
    split.totalCardCharges,
    split.creditBackEarned,
  ];
  expect(parts.map(({ value }) => value)).toEqual(expected);
});

test('the sums of a split', () => {
  const rates = { discountRate: 0.2, creditBackRate: 0.125 };
  const split = splitBill(generateLegacyTicket(50), choices, { ...terms, ...rates });
  expect(inDollars(split)).toMatchObject({
    accountAmountNeeded: 50,
    balanceAmountNeeded: 32,
    accountAmountUsed: 43,
    totalWithoutOffers: 58,
    isOverspending: true,
    currentCreditBackPercentLabel: 13,
  });
});

test('without a bill there is only the tip', () => {
  expect(inDollars(splitBill(undefined, choices, { ...terms, offers: [] }))).toMatchObject({
    accountAmountUsed: 0,
    discounts: [],
    isOverspending: false,
    totalCardCharges: 8,
    totalWithoutOffers: 8,
  });
});

const charge = (type: string, amount: number, own: Partial<ServiceCharge> = {}): ServiceCharge => ({
  type,
  label: type,
  total: money(amount),
  amount: money(amount),
  remaining: money(0),
  billCard: true,
  displayCharge: true,
  nativePayOnly: false,
  ...own,
});

test('delivery and hidden charges are no service charges', () => {
  const serviceCharges = [
    charge('DELIVERY_fee', 4),
    charge('gratuity', 9, { displayCharge: false }),
    charge('corkage_fee', 15),
  ];
  const split = splitBill({ ...generateLegacyTicket(50), serviceCharges }, choices, terms);
  expect(split.totalServiceCharges.value).toBe(15);
});

test.each<[string, ServiceCharge, number, string[], number]>([
  ['shown', charge('gratuity', 0.1), 0.2, ['gratuity', 'Additional Tip'], 0.3],
  ['shown, without a tip', charge('gratuity', 9), 0, ['gratuity'], 9],
  ['hidden', charge('gratuity', 9, { displayCharge: false }), 2, ['Tip'], 2],
  ['paid from the balance', charge('gratuity', 9, { billCard: false }), 2, ['Additional Tip'], 2],
])('what goes on the card with a gratuity that is %s', (_, gratuity, tip, labels, total) => {
  const { gratuities, gratuitiesTotal } = gratuitiesOf([gratuity], tip);
  expect([gratuities.map(({ label }) => label), gratuitiesTotal]).toEqual([labels, total]);
});
