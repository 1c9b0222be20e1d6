import { now } from '@/core/clock';
import { sum } from '@/core/money';
import type { RawBrandGroup } from '@/store/records/catalog';
import type { Offer } from '@/store/records/wallet';
import type { RootState } from '@/store/store';
import { Target } from '@/store/target';
import { cachedSelector, oncePerRecord } from '../cachedSelector';
import { isUniversal } from '../catalog/processGroup';
import type { MemberOffer } from '../entities';
import { createFirstVisitOffer, filterOffers, hasStarted, offerIsValid } from './offers';

const selectWalletOffers = ({ wallet }: RootState) => wallet.offers;
const selectWalletTime = ({ wallet }: RootState) => wallet.lastUpdatedAt;

export const selectFirstVisitOffers = cachedSelector(
  [
    () => Target.current,
    ({ visits }) => visits.brands,
    ({ brands }) => brands.brands,
    selectWalletOffers,
  ],
  (target, visits, brands, offers) => {
    if (target !== 'savora') return [];
    const named = new Set(offers.flatMap(({ brandSlugs }) => brandSlugs ?? []));
    return Object.values(brands)
      .filter(
        ({ slug, firstVisitOfferAmount, isSelling, isLoyalty }) =>
          firstVisitOfferAmount &&
          isSelling &&
          !isLoyalty &&
          !named.has(slug) &&
          !((visits[slug]?.visits ?? 0) > 0),
      )
      .map(createFirstVisitOffer);
  },
);

const toMemberOffer = oncePerRecord(
  (offer: Offer | MemberOffer, dismissed: boolean): MemberOffer => ({
    ...offer,
    dismissed,
    expiresAt: offer.expiresAt ? new Date(offer.expiresAt) : undefined,
  }),
);

/** A phone keeps the app for days, and an offer ends with its day. */
const selectToday = () => new Date(now()).toDateString();

/** The member's valid offers, judged anew with each answer about the wallet, and each day. */
export const selectOffers = cachedSelector(
  [selectFirstVisitOffers, selectWalletOffers, selectWalletTime, selectToday],
  (firstVisitOffers, offers) =>
    [...firstVisitOffers, ...offers].flatMap((offer) => {
      const { isValid, offerDismissed } = offerIsValid(offer);
      return isValid ? toMemberOffer(offer, offerDismissed) : [];
    }),
);

const selectStartedCount = ({ wallet }: RootState) => wallet.offers.filter(hasStarted).length;

/** Without those that start later. */
export const selectValidOffers = cachedSelector([selectOffers, selectStartedCount], (offers) =>
  offers.filter(hasStarted),
);

/** By location id, the first offer that can be used there now. First visits count, credit back doesn't. */
export const selectOffersByLocation = cachedSelector([selectValidOffers], (offers) => {
  const byLocation = new Map<number, MemberOffer>();
  const shown = filterOffers(offers, {
    requireBrand: false,
    onlyValidFromPast: false,
    excludeSystemOffers: true,
    excludeFirstVisit: false,
  });
  for (const offer of shown)
    for (const id of offer.eligibleLocations) if (!byLocation.has(id)) byLocation.set(id, offer);
  return byLocation;
});

/** The slugs of the brands that give something at the first visit. */
export const selectFirstVisitBrands = cachedSelector([selectOffers], (offers) => {
  const firstVisitOffers = offers.filter(({ type }) => type === 'first_visit_offer');
  return new Set(firstVisitOffers.flatMap(({ brandSlugs }) => brandSlugs ?? []));
});

/** Finds the valid offers that count at a group, in their order, and what they come to. */
export const selectOfferFinder = cachedSelector([selectValidOffers], (offers) => {
  const order = new Map(offers.map((offer, position) => [offer, position]));
  const byBrand = new Map<string, MemberOffer[]>();
  for (const offer of offers)
    for (const slug of offer.brandSlugs ?? [])
      byBrand.set(slug, [...(byBrand.get(slug) ?? []), offer]);

  const withTotal = (found: MemberOffer[]) => ({
    offers: found,
    offersAmount: sum(found.map(({ amount }) => amount)),
  });
  const everywhere = withTotal(offers.filter(({ brandSlugs }) => brandSlugs?.length === 0));
  const none = withTotal([]);

  return (group: RawBrandGroup) => {
    const general = isUniversal(group) ? everywhere : none;
    const own = new Set(group.brandSlugs.flatMap((slug) => byBrand.get(slug) ?? []));
    if (own.size === 0) return general;
    return withTotal(
      [...own, ...general.offers].sort(
        (one, other) => (order.get(one) ?? 0) - (order.get(other) ?? 0),
      ),
    );
  };
});
