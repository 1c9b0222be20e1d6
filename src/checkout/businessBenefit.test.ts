import { expect, test } from 'vitest';
import { businessBenefit } from './businessBenefit';

test('a plan that has run out promises no credit back on a business meal', () => {
  const bill = { currentCreditBackPercentLabel: 10 };
  expect(businessBenefit({ ...bill, creditBackSupported: true })).toContain('Maximizes 10%');
  expect(businessBenefit({ ...bill, creditBackSupported: false })).not.toMatch(/%|Cash Back/);
});
