import { expect, test } from 'vitest';
import { helpFaqs } from './helpFaqs';

const reader = {
  appName: 'Savora',
  isTolvo: false,
  country: 'US',
  canBuyCredit: true,
  withSupportLink: () => '',
};

test.each([
  ['Tolvo', { isTolvo: true }, 2, 'slowly'],
  ['the US', {}, 9, '$0'],
  ['the US without credit', { canBuyCredit: false }, 8, 'offers'],
  ['New Zealand without credit', { country: 'NZL', canBuyCredit: false }, 4, 'gift'],
])('the questions in %s', (_, differences, count, second) => {
  const entries = helpFaqs({ ...reader, ...differences });
  expect(entries).toHaveLength(count);
  expect(entries[1]?.question).toContain(second);
});
