/*
 * Checks the savings row of orderTotals: absent at zero, otherwise the first offer plus the
 * balance, up to accountAmountNeeded.
 */
import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { orderTotals } from './orderTotals';

// 5 + 3.5 gives 8.5, as the second offer of 20 isn't added; 10 + 50 is cut to 21.78.
test.each([
  ['nothing at hand has no row', [], 0, undefined],
  ['the first reward and the balance', [5, 20], 3.5, 8.5],
  ['no more than the order takes', [10], 50, 21.78],
])('savings: %s', (_, offers, balance, savings) => {
  const order = {
    subTotal: money(20),
    totalServiceCharges: money(0),
    accountAmountNeeded: money(21.78),
    balanceAmountAvailable: money(balance),
    validOffers: offers.map((amount) => ({ amount })),
  };
  const rows = orderTotals(order, { combinedTaxAmount: money(1.78), serviceCharges: [] });
  expect(rows.find(({ label }) => label === 'Savings')?.amount.value).toBe(savings);
});
