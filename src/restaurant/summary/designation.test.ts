import { expect, test } from 'vitest';
import { colors } from '@/core/colors';
import { getDesignationColor, getDesignationTitle } from './designation';

const { yellow, darkGreen } = colors;
const theme = { yellow, darkGreen, fontColor: 'ink' };

test.each([
  ['a high rate goes before an award', 0.25, { isAwardWinner: true }, 'Savora Pick', yellow],
  ['the usual rate is no honour', 0.2, {}, undefined, yellow],
  ['an award', 0.2, { isAwardWinner: true, isHighestRated: true }, 'Award winning', 'ink'],
  [
    'a new award winner',
    0,
    { isAwardWinner: true, isNewDiscovery: true },
    'Award winning',
    darkGreen,
  ],
  [
    'visits go before a secret',
    0,
    { isMostVisited: true, isSecretGem: true },
    'Most visited',
    yellow,
  ],
])('%s', (_, currentCreditBackRate, marks, title, color) => {
  const location = { ...marks, currentCreditBackRate };
  expect(getDesignationTitle(location)).toBe(title);
  expect(getDesignationColor(location, theme)).toBe(color);
});
