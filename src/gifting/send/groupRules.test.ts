import { expect, test } from 'vitest';
import { bonusRangeText } from './groupRules';

test.each([
  [[10], 'Re-up and get $10 Bonus'],
  [[10, 25, 1250], 'Re-up and get $10-$1250 Bonus'],
])('bonuses of %j', (bonuses, text) => {
  expect(bonusRangeText(bonuses.map((bonusAmount) => ({ bonusAmount })))).toBe(text);
});
