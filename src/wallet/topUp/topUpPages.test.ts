import { expect, test } from 'vitest';
import { nativePayEntry } from '@/funds/nativePay/nativePaySupport';
import { belongsOnPurchaseScreen, type TopUpParams } from './topUpPages';

const card = nativePayEntry();
const errorType = 'cc_incorrect_zip';

test.each<[string, TopUpParams, boolean]>([
  ['cash is bought there', {}, true],
  ['a card without a zip code is corrected here', { card }, false],
  ['so is one that was refused', { card, errorType }, false],
  ['only the card’s page, after an error', { onlyUpdateCard: true, errorType }, false],
  ['only the card’s page, with neither card nor error', { onlyUpdateCard: true }, true],
])('the purchase screen: %s', (_, params, redirects) => {
  expect(belongsOnPurchaseScreen(params)).toBe(redirects);
});
