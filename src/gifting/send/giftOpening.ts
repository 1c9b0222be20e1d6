import type { Brand, BrandGroup } from '@/domain/entities';
import type { ListPageKey } from '@/ui/pager/pagerTypes';
import type { GiftCreateParams, GiftPages, SendGiftParams } from './giftPages';

export type Giver = {
  country?: string;
  /** The whole catalog's. */
  brands: Brand[];
  groups: BrandGroup[];
  /** Those at which the member has an account. */
  walletBrands: Brand[];
  cashBalance: number;
};

type GiftOpening = {
  pages: ListPageKey<GiftPages>[];
  /** Absent: the first of the pages. */
  initialPage?: 'GiftCreate';
  /** What the form starts with. */
  preselection: GiftCreateParams;
};

/** Where "SendGift" begins, and what is chosen for the member in advance. */
export function giftOpening(params: SendGiftParams, giver: Giver): GiftOpening {
  const { group, houseAccount, initialGiftType = 'purchase', allowTypeSelection = true } = params;
  const brand = preselectedBrand(initialGiftType === 'purchase', giver) ?? params.brand;

  const pages: GiftOpening['pages'] = ['GiftCreate'];
  if (allowTypeSelection && !brand) {
    if (initialGiftType === 'purchase') pages.unshift('PurchaseGift');
    else if (giver.brands.length > 1) pages.unshift('BalanceGift');
  }
  const opensOnForm = group || houseAccount || giver.country === 'NZL' || !allowTypeSelection;

  return {
    pages,
    initialPage: opensOnForm ? 'GiftCreate' : undefined,
    preselection: { initialGiftType, ...accountOf(brand, params, giver) },
  };
}

function preselectedBrand(isPurchase: boolean, giver: Giver): Brand | 'cash' | undefined {
  const { country, brands, walletBrands, cashBalance } = giver;
  if (isPurchase && country === 'US') return 'cash';
  if (!isPurchase && walletBrands.length === 0 && cashBalance > 0) return 'cash';
  if (country === 'NZL' || brands.length === 1) return brands[0];
  if (!isPurchase && walletBrands.length === 1 && cashBalance === 0) return walletBrands[0];
  return undefined;
}

/** Without a brand, the group or account that the opener has named is the gift's. */
function accountOf(
  brand: Brand | 'cash' | undefined,
  { group: named, houseAccount = '' }: SendGiftParams,
  { groups }: Giver,
): GiftCreateParams {
  if (brand === 'cash' || (!brand && houseAccount === 'cash'))
    return { selectedHouseAccount: 'cash' };
  const group =
    brand?.getGroup() ??
    named ??
    groups.find(({ accountTypes }) => accountTypes.includes(houseAccount));
  return { brand, group, selectedHouseAccount: group?.accountTypes[0] };
}
