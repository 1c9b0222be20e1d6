import { expect, test } from 'vitest';
import { generateLegacyTicket } from '../bill/legacyTicket';
import type { CheckoutConfig } from './checkoutConfig';
import { toPaymentRequest } from './paymentRequest';

const autograt = { enabled: true, optional: false, calculate: true, taxed: false, percent: 0.18 };
const ticket = { ...generateLegacyTicket(50), id: 'a7', ticketCode: '417', isPOSEnabled: true };
const config = { groupSlug: 'lucia', locationId: 5, paymentMethodId: 9, ticket };

const sent = (own: CheckoutConfig) =>
  JSON.parse(JSON.stringify(toPaymentRequest({ ...config, ...own }, undefined, null)));

test('what wasn’t chosen isn’t sent', () => {
  expect(sent({})).toEqual({
    project: 'lucia',
    location_id: 5,
    ticket_id: 'a7',
    ticket_number: '417',
    tip: null,
    transaction: {
      as_discount: false,
      amount: 50,
      auto_gratuity: null,
      charge_stripe_source_id: 9,
      partial_payment: false,
      is_expensing: false,
    },
    presented_rate: null,
  });
});

test.each<[string, CheckoutConfig, object]>([
  [
    'a typed bill with gratuity',
    { ticket: generateLegacyTicket(118, { autograt }) },
    {
      ticket_id: -1,
      tip: { amount: 0, stripe_source_id: 9 },
      transaction: { auto_gratuity: 18, amount: 118 },
    },
  ],
  ['a tip', { additionalTipAmount: 8.35 }, { tip: { amount: 835 } }],
  ['a part', { partialContribution: 20 }, { transaction: { amount: 20, partial_payment: true } }],
  [
    'a part that was taken back',
    { partialContribution: null },
    { transaction: { amount: 50, partial_payment: false } },
  ],
  [
    'the switches',
    { employeePin: '11', ignoreBalance: false, isExpensing: true },
    { pin: '11', transaction: { force_overspend: false, is_expensing: true } },
  ],
])('%s', (_, own, expected) => {
  expect(sent(own)).toMatchObject(expected);
});

test('the device wallet’s entry is no card', () => {
  const { tip, transaction } = sent({ paymentMethodId: -1, additionalTipAmount: 1 });
  expect(tip).toEqual({ amount: 100 });
  expect(transaction).not.toHaveProperty('charge_stripe_source_id');
});
