import { expect, test } from 'vitest';
import { isCredit, ratePrefix, rateText } from './creditBackTexts';

test.each([
  ['no plan', undefined, false, '20% ', ''],
  ['a plan', 10, false, '10% ', '10% '],
  ['a plan that has run out', 0, false, '', ''],
  ['rates that change by the day', 20, true, 'up to 25% ', '20%+ '],
  ['a plan above the usual rate', 25, false, '25% ', ''],
])('the rate with %s', (_, planPercent, variableRateSupported, text, prefix) => {
  expect(rateText({ planPercent, variableRateSupported })).toBe(text);
  expect(ratePrefix({ planPercent, variableRateSupported })).toBe(prefix);
});

test.each([
  [undefined, 'Completed', true],
  [undefined, 'Expired', false],
  ['debit', 'Earned', false],
  ['credit', 'Pending', true],
])('an entry of the type %s, labelled %s', (transactionType, actionLabel, isEarned) => {
  expect(isCredit({ transactionType, actionLabel })).toBe(isEarned);
});
