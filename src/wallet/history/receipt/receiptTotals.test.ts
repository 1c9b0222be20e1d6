import { expect, test } from 'vitest';
import type { TicketRecord } from '@/payment/bill/transformTicket';
import { transformTransaction } from '@/payment/history/historyRecords';
import type { TransactionRecord } from '@/payment/history/transactionRecord';
import { kindLabel, receiptTotals } from './receiptTotals';

const billWith = (...charges: [label: string, amount: number][]) =>
  ({
    service_charges: charges.map(([label, amount]) => ({ type: 'fee', label, amount })),
  }) as TicketRecord;

const dinner: Partial<TransactionRecord> = {
  amount: 50.1,
  tip: { amount: 9 },
  fee_detail: [
    { fee_type: 'server_tip', label: 'Card tip', amount: 0.1 },
    { fee_type: 'corkage_fee', label: 'Corkage', amount: '0.20' },
  ],
  ticket: billWith(['Service', 4.35], ['Waived', 0]),
};

test.each<[string, Partial<TransactionRecord>, boolean, string[], number, number]>([
  ['the card charges alone count', {}, false, ['Card tip', 'Corkage'], 0.3, 50.4],
  ['in detail, the bill’s charges and the tip', {}, true, ['Service', 'Tip'], 13.35, 63.45],
  ['in detail without a tip', { tip: null }, true, ['Service'], 4.35, 54.45],
  [
    'a bill without charges has no detail',
    { ticket: billWith(['Waived', 0]) },
    true,
    ['Card tip', 'Corkage'],
    0.3,
    50.4,
  ],
  ['nothing on top', { fee_detail: null }, false, [], 0, 50.1],
  ['no amount', { amount: undefined }, false, ['Card tip', 'Corkage'], 0.3, 0.3],
])('%s', (_, change, isDetailed, labels, feesTotal, grandTotal) => {
  const totals = receiptTotals(transformTransaction({ ...dinner, ...change }), isDetailed);
  expect(totals.fees.map(({ label }) => label)).toEqual(labels);
  expect([totals.feesTotal.value, totals.grandTotal.value]).toEqual([feesTotal, grandTotal]);
});

test.each([
  ['refund', 'Total Refund'],
  ['gifted', 'Its own label'],
  ['paid', 'Credit Purchased'],
  ['order', 'Bill Total'],
])('the total of a record of the kind "%s" is called "%s"', (credit_type, name) => {
  expect(kindLabel(transformTransaction({ credit_type, label: 'Its own label' }))).toBe(name);
});
