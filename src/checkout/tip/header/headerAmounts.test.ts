import { expect, test } from 'vitest';
import { money, sum } from '@/core/money';
import type { ServiceCharge } from '@/store/records/ticket';
import {
  asWhole,
  deliveryFee,
  type HeaderTransaction,
  headline,
  useTransactionAmountLabel,
} from './headerAmounts';

const charge = (type: string, dollars: number, own: Partial<ServiceCharge> = {}) => ({
  type,
  label: 'Corkage',
  total: money(dollars),
  amount: money(dollars),
  remaining: money(dollars),
  billCard: true,
  displayCharge: true,
  nativePayOnly: false,
  ...own,
});

const gratuity = charge('gratuity', 10);
const corkage = charge('corkage_fee', 4);

/** Food and drink for 100, and these charges. */
function bill(serviceCharges: ServiceCharge[], own: HeaderTransaction = {}) {
  const total = sum([100, ...serviceCharges.map((one) => (one.displayCharge ? one.amount : 0))]);
  const ticket = {
    serviceCharges,
    currentTransaction: { totalAmount: total, accountAmount: total, cardAmount: money(0) },
    billRemaining: total,
    prepaidAmount: money(0),
  };
  return { autoGratuity: serviceCharges.find(({ type }) => type === 'gratuity'), ...own, ticket };
}

test('the headline keeps only the charges that have no row of their own', () => {
  const delivery = charge('Delivery_Fee', 3, { billCard: false });
  const transaction = bill([gratuity, delivery, { ...corkage, billCard: false }]);
  expect(headline(transaction, 'contribution')).toEqual({ label: 'Bill', amount: money(104) });
  expect(deliveryFee(transaction)).toEqual(money(3));
  expect(headline({}, 'remaining')).toEqual({ label: 'Bill', amount: money(0) });
});

test('a part of a bill of which others have paid some', () => {
  const { ticket } = bill([
    { ...gratuity, amount: money(2), remaining: money(6) },
    { ...corkage, billCard: false, amount: money(1), remaining: money(3) },
  ]);
  const transaction = {
    partialContribution: 22,
    ticket: {
      ...ticket,
      currentTransaction: { ...ticket.currentTransaction, totalAmount: money(22) },
      billRemaining: money(66),
      prepaidAmount: money(44),
    },
  };
  expect(headline(transaction, 'contribution')).toEqual({
    label: 'Split Amount',
    amount: money(20),
  });
  const whole = asWhole(transaction);
  expect(headline(whole, 'remaining')).toEqual({ label: 'Remaining Bill', amount: money(60) });
  expect(useTransactionAmountLabel(whole).tipAndFeeAmount).toEqual(money(6));
});

test.each<[string, number, HeaderTransaction]>([
  ['Tip', 0, bill([])],
  ['Tip', 5, bill([{ ...gratuity, displayCharge: false }], { tipAmount: 5 })],
  ['Service', 10, bill([gratuity], { serviceChargeLabel: 'Service' })],
  ['Tip & Corkage', 9, bill([corkage, charge('delivery_fee', 3)], { tipAmount: 5 })],
  ['Gratuity & Corkage', 14, bill([gratuity, corkage])],
  ['Tip, Gratuity & Fees', 19, bill([gratuity, corkage], { tipAmount: 5 })],
  ['Fees', 8, bill([corkage, corkage])],
  ['Fees', 4, bill([{ ...corkage, label: 'x'.repeat(21) }])],
])('"%s" comes to %d', (label, amount, transaction) => {
  expect(useTransactionAmountLabel(transaction, { showTipAsFallback: true })).toEqual({
    label,
    tipAndFeeAmount: money(amount),
  });
});

test('the tip can be left out', () => {
  expect(
    useTransactionAmountLabel(bill([gratuity], { tipAmount: 5 }), { excludeTip: true }),
  ).toEqual({
    label: 'Gratuity',
    tipAndFeeAmount: money(10),
  });
});
