import { formatCurrency, type Money, money, sum } from '@/core/money';
import type { RawBrandGroup } from '@/store/records/catalog';
import { once, oncePerRecord } from '../cachedSelector';
import type { BrandGroup } from '../entities';

export const noCash = money(0);

export const isUniversal = ({ isSelling, isLoyalty }: RawBrandGroup) => isSelling && !isLoyalty;

/** Many groups share their best bonus, and with it the label. */
const bonusLabel = once((bonus: number) =>
  bonus < 10 ? undefined : formatCurrency(Math.round(bonus), false),
);

type Added = Pick<BrandGroup, 'brands' | 'offers' | 'offersAmount' | 'getLatestBalance'>;

/** A group as screens see it, before the member's money is put in. */
export function processGroup(raw: RawBrandGroup, added: Added): BrandGroup {
  const { brands, offers, offersAmount } = added;
  const orderBrands = brands.filter(({ onlineOrderSupported }) => onlineOrderSupported);
  const takesCash = isUniversal(raw);
  const getOffers: BrandGroup['getOffers'] = (spendAmount, withEarnedBonus = false) =>
    offers.filter(
      ({ type, minimumSpend = 0 }) =>
        (spendAmount === undefined || minimumSpend <= spendAmount) &&
        (withEarnedBonus || type !== 'earned_bonus'),
    );
  return {
    brands,
    orderBrands,
    onlineOrderSupported: orderBrands.length > 0,
    isUniversal: takesCash,
    passSupported: takesCash,
    bonusLabel: bonusLabel(Math.max(0, ...raw.creditOptions.map(({ bonusAmount }) => bonusAmount))),
    offers,
    offersAmount,
    offersAvailable: offersAmount.value > 0,
    getOffers,
    getOffer: (spendAmount, withEarnedBonus) => getOffers(spendAmount, withEarnedBonus)[0] ?? null,
    getLatestBalance: added.getLatestBalance,
    balance: 0,
    conditionalBalance: noCash,
    getConditionalBalance: () => noCash,
    promptPriorityResPhone: '',
    experiences: [],
    ...raw,
  };
}

/** Puts in the member's prepaid cash, where it can be spent, and what the group's own accounts hold. */
export const withMoney = oncePerRecord(
  (group: BrandGroup, cash: Money, balance: number): BrandGroup => {
    const { offers, getLatestBalance } = group;
    const funded = { ...group };
    funded.balance = balance;
    funded.conditionalBalance = balance ? cash.add(balance) : cash;
    funded.getConditionalBalance = (offerCount, countsCash = true, withEarnedBonus = false) => {
      const counted = offers
        .slice(0, Math.max(0, offerCount))
        .filter(({ type }) => withEarnedBonus || type !== 'earned_bonus');
      return sum([
        ...counted.map(({ amount }) => amount),
        getLatestBalance(),
        countsCash ? cash : noCash,
      ]);
    };
    return funded;
  },
);
