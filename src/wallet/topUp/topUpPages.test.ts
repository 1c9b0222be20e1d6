import { expect, test } from 'vitest';
import type { BrandGroup } from '@/domain/entities';
import { nativePayEntry } from '@/funds/nativePay/nativePaySupport';
import type { CreditOption } from '@/store/records/cash';
import { belongsOnPurchaseScreen, isSoldOut, type TopUpParams } from './topUpPages';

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

const creditOptions = [{ id: 11 } as CreditOption];
const group = { isSelling: true, creditOptions } as BrandGroup;
const soldOut = { ...group, isSelling: false };

test.each<[string, TopUpParams, boolean]>([
  ['cash never is', {}, false],
  ['a group that sells credit isn’t', { group }, false],
  ['a group that has stopped is', { group: soldOut }, true],
  ['but for the options of a link', { group: soldOut, options: creditOptions }, false],
])('sold out: %s', (_, params, expected) => {
  expect(isSoldOut(params)).toBe(expected);
});
