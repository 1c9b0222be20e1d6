import { type Money, money, sum } from '@/core/money';
import type { RootState } from '@/store/store';
import { cachedSelector } from '../cachedSelector';
import { byName } from '../catalog/nameOrder';
import {
  selectBrandFinder,
  selectBrands,
  selectCashBalance,
  selectGroupFinder,
  selectGroups,
  selectWalletAccounts,
} from '../selectors';
import { selectValidOffers } from './offerSelectors';

export const selectAccountBalance = ({ wallet }: RootState, type: string) =>
  wallet.accounts[type]?.balance ?? 0;

/** What the accounts of these types hold, with the prepaid cash balance when asked for. */
export const selectProjectBalance = (
  state: RootState,
  types: string[] | undefined,
  withCash: boolean,
): Money =>
  sum([
    withCash ? selectCashBalance(state) : 0,
    ...(types ?? []).map((type) => selectAccountBalance(state, type)),
  ]);

/** By group id, all that the accounts valid there hold. */
export const selectGroupBalances = cachedSelector([selectWalletAccounts], (accounts) => {
  const balances: Record<number, Money> = {};
  for (const { balance, groupIds } of accounts)
    for (const id of groupIds) balances[id] = money(balances[id]).add(balance);
  return balances;
});

/** The groups of the member's accounts and offers, the fullest first. */
export const selectWalletGroups = cachedSelector(
  [selectWalletAccounts, selectValidOffers, selectBrands, selectGroupFinder],
  (accounts, offers, brands, findGroup) => {
    const slugs = offers.flatMap(({ type, brandSlugs }) =>
      type === 'first_visit_offer' ? [] : (brandSlugs ?? []),
    );
    const ids = new Set([
      ...accounts.flatMap(({ groupIds }) => groupIds),
      ...slugs.flatMap((slug) => brands[slug]?.groupId ?? []),
    ]);
    const groups = [...ids].flatMap((id) => findGroup(id) ?? []);
    return [
      ...groups
        .filter(({ balance }) => balance > 0)
        .sort((one, other) => other.balance - one.balance || byName(one, other)),
      ...groups.filter(({ balance }) => balance === 0).sort(byName),
    ];
  },
);

/** What the house accounts hold together. Until the first catalog none of their groups is known. */
export const selectHouseAccountBalance = cachedSelector(
  [selectWalletGroups, selectWalletAccounts, ({ brands }: RootState) => brands.lastUpdatedAt > 0],
  (groups, accounts, hasCatalog): Money =>
    sum((hasCatalog ? groups : accounts).map(({ balance }) => balance)),
);

export const selectWalletBrands = cachedSelector(
  [selectWalletAccounts, selectGroups, selectBrandFinder],
  (accounts, groups, findBrand) =>
    accounts
      .flatMap(({ groupIds }) => groupIds)
      .flatMap((id) => groups[id]?.brandSlugs ?? [])
      .flatMap((slug) => findBrand(slug) ?? []),
);

/** Whether the member has nothing yet: no cash, no offer, no balance, no payment. */
export const canClaimOfferSelector = (state: RootState): boolean =>
  selectCashBalance(state) === 0 &&
  state.user.stats?.billsPaidCount === 0 &&
  selectValidOffers(state).every(({ type }) => type === 'first_visit_offer') &&
  selectWalletGroups(state).every(({ balance }) => balance <= 0);
