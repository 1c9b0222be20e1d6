import { expect, test } from 'vitest';
import type { Brand, BrandGroup } from '@/domain/entities';
import { type Giver, giftOpening } from './giftOpening';
import type { SendGiftParams } from './giftPages';

const groupOf = (slug: string) => ({ accountTypes: [slug] }) as BrandGroup;
const brandOf = (group: BrandGroup) => ({ getGroup: () => group }) as Brand;
const groups = [groupOf('first'), groupOf('second'), groupOf('third')];
const brands = groups.map(brandOf);

const us = { country: 'US' };
const existing: SendGiftParams = { initialGiftType: 'existing' };
const oneAccount = { walletBrands: brands.slice(1, 2) };
const fixed = { allowTypeSelection: false };

// The last columns: the pages that are stacked at the start, and the form's account.
test.each<[string, SendGiftParams, Partial<Giver>, string[], string?]>([
  ['a purchase in the US is cash', {}, us, ['GiftCreate'], 'cash'],
  ['also from a group’s page', { brand: brands[1], ...fixed }, us, ['GiftCreate'], 'cash'],
  ['elsewhere it starts on the list', {}, {}, ['PurchaseGift']],
  ['cash is all that there is', existing, { cashBalance: 5 }, ['GiftCreate'], 'cash'],
  ['one account and no cash', existing, oneAccount, ['GiftCreate'], 'second'],
  ['one account and cash', existing, { ...oneAccount, cashBalance: 5 }, ['BalanceGift']],
  ['two accounts', existing, { ...us, walletBrands: brands.slice(1) }, ['BalanceGift']],
  [
    'New Zealand has its first brand',
    { brand: brands[2] },
    { country: 'NZL' },
    ['GiftCreate'],
    'first',
  ],
  ['a catalog of one', {}, { brands: brands.slice(2) }, ['GiftCreate'], 'third'],
  ['a brand’s page in Canada', { brand: brands[1], ...fixed }, {}, ['GiftCreate'], 'second'],
  ['a group’s page without a brand', { group: groups[2], ...fixed }, {}, ['GiftCreate'], 'third'],
  ['the link to give, in Canada', { houseAccount: 'cash', ...fixed }, {}, ['GiftCreate'], 'cash'],
  [
    'an account, with the list behind it',
    { houseAccount: 'second' },
    {},
    ['PurchaseGift', 'GiftCreate'],
    'second',
  ],
])('%s', (_, params, giver, stack, account = undefined) => {
  const inCanada = { country: 'CAN', brands, groups, walletBrands: [], cashBalance: 0 };
  const { pages, initialPage, preselection } = giftOpening(params, { ...inCanada, ...giver });

  expect(pages.slice(0, initialPage ? pages.indexOf(initialPage) + 1 : 1)).toEqual(stack);
  expect(preselection.selectedHouseAccount).toBe(account);
});
