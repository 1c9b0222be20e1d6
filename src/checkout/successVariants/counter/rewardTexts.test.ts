/*
 * Pins the treats at the edges of their price steps, and the shorter subtitle.
 */
import { expect, test } from 'vitest';
import { money } from '@/core/money';
import { getRewardLabel, rewardSubtitle } from './rewardTexts';

test.each([
  [0.99, undefined],
  [1, 'free coffee'],
  [5, 'free coffee'],
  [5.01, 'free appetizer'],
  [50, 'free entree'],
  [150, 'free dinner'],
  [150.01, 'night out'],
])('$%d is enough for: %s', (amount, label) => {
  expect(getRewardLabel(amount)).toBe(label);
});

test('a subtitle that would be too long drops its praise', () => {
  // With the praise the line would have 57 characters, over the limit of 50.
  expect(rewardSubtitle(money(12.5), 7500)).toBe('Spend your $12.50 at 7,500+ Savora locations');
});
