import type { ImageSource } from '@/core/images';
import { formatCurrency, sum } from '@/core/money';
import type { MemberOffer } from '@/domain/entities';
import { universalLocationsLabel } from '@/domain/labels';
import { selectBrandFinder, useSelector } from '@/domain/selectors';
import { getAvailableOffers, getCashBalance, getWalletGroups } from '@/domain/storeHooks';
import type { BrandingImages } from '@/store/records/catalog';

export type CarouselImage = { background?: ImageSource; logo?: ImageSource };

/** Something that a new member holds, in the words in which it is revealed. */
export type OnboardingAccount = {
  type: 'house_account' | 'pass' | 'offer';
  title: string;
  balance: string;
  subtitle: string;
  images?: CarouselImage[];
  /** It is good everywhere, so all brands drift by above it. */
  showPassHeader?: boolean;
  offerType?: string;
};

type Branded = Pick<BrandingImages, 'header' | 'logo'>;

export type Holdings = {
  /** Those with a balance. */
  groups: (Branded & { balance: number; brands: Branded[] })[];
  cash: number;
  offers: Pick<
    MemberOffer,
    | 'type'
    | 'amount'
    | 'minimumSpend'
    | 'requiresEmailVerification'
    | 'redeemableDetails'
    | 'redeemableDetailsShort'
    | 'isPassOffer'
    | 'brandSlugs'
  >[];
  isVerified: boolean;
  locationsLabel: string;
  findBrand: (slug: string) => Branded | undefined;
};

export const useOnboardingAccounts = () =>
  onboardingAccounts({
    groups: getWalletGroups(true),
    cash: getCashBalance(),
    offers: getAvailableOffers(false, false),
    isVerified: useSelector(({ user }) => user.isVerified === true),
    locationsLabel: universalLocationsLabel(),
    findBrand: useSelector(selectBrandFinder),
  });

export function onboardingAccounts(holdings: Holdings): OnboardingAccount[] {
  const { groups, cash, offers, locationsLabel } = holdings;
  const total = sum([cash, ...groups.map(({ balance }) => balance)]);
  const words = (alone: string) =>
    cash !== 0 && groups.length > 0
      ? { title: "YOU'RE LOADED!", subtitle: `${formatCurrency(total)} Balance Available` }
      : { title: 'YOUR BALANCE', subtitle: alone };

  const balances = groups.map(
    (group): OnboardingAccount => ({
      type: 'house_account',
      ...words('Available to spend'),
      balance: formatCurrency(group.balance),
      images: imagesOf(group),
    }),
  );
  if (cash !== 0)
    balances.push({
      type: 'pass',
      ...words(`Spend at ${locationsLabel}+ locations`),
      balance: formatCurrency(cash),
      showPassHeader: true,
    });
  return [...balances, ...offers.map((offer) => offerAccount(offer, holdings))];
}

const imageOf = ({ header, logo }: Branded): CarouselImage => ({
  background: header,
  logo: logo.dark,
});

function imagesOf(group: Holdings['groups'][number]): CarouselImage[] {
  if (group.brands.length >= 3) return group.brands.map(imageOf);
  const plain = { background: group.header };
  return [plain, imageOf(group), plain];
}

function offerAccount(
  offer: Holdings['offers'][number],
  { isVerified, findBrand }: Holdings,
): OnboardingAccount {
  const { minimumSpend = 0, redeemableDetailsShort: days } = offer;
  let subtitle =
    minimumSpend > 0
      ? `your next ${formatCurrency(minimumSpend, false)}+ visit`
      : 'your next visit';
  if (offer.requiresEmailVerification && !isVerified) subtitle += '\nafter verifying your email';
  if (offer.redeemableDetails && days) subtitle += `.\n${days}`;

  const slugs = offer.isPassOffer ? [] : (offer.brandSlugs ?? []);
  const images = slugs.flatMap((slug) => findBrand(slug) ?? []).map(imageOf);
  return {
    type: 'offer',
    offerType: offer.type,
    title: 'OFFER CLAIMED',
    balance: `${formatCurrency(offer.amount, false)} OFF`,
    subtitle,
    images: images.length > 0 ? images : undefined,
    showPassHeader: offer.isPassOffer,
  };
}
