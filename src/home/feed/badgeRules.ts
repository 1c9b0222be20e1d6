// What a restaurant's badge says. Each surface tries the same few kinds, in an order of its own.
import { formatCurrency, money, percent } from '@/core/money';
import type { Brand, Location } from '@/domain/entities';
import { firstVisitLabel } from '@/domain/wallet/offers';
import type { Reward } from '@/funds/offers/reward';
import type { HouseAccount, Offer } from '@/store/records/wallet';

export type Badge =
  | { kind: 'offer' | 'firstVisit' | 'newlyAdded' | 'text'; label: string }
  | { kind: 'creditBack'; label: string; shimmer: boolean };

/** Of a brand that has an offer for the first visit, which not every member has still before them. */
type FirstVisit = Pick<
  Brand,
  'firstVisitOfferAvailable' | 'firstVisitOfferAmount' | 'firstVisitOfferMinSpend'
>;

/** From `selectOffersByLocation`. */
type OffersByLocation = ReadonlyMap<number, Pick<Offer, 'amountLabel'>>;

const HIGH_RATE = 0.2;

const offerBadge = (offer: Pick<Offer, 'amountLabel'> | undefined): Badge | undefined =>
  offer && { kind: 'offer', label: offer.amountLabel };

const firstVisitBadge = (brand: FirstVisit | undefined): Badge | undefined =>
  brand?.firstVisitOfferAvailable
    ? { kind: 'firstVisit', label: firstVisitLabel(brand) }
    : undefined;

const creditBackBadge = (rate: number) => ({
  kind: 'creditBack' as const,
  label: `${Math.round(percent(rate))}% Back`,
  shimmer: rate > HIGH_RATE,
});

/** Nothing on a day without credit back. */
export const payingBadge = (rate: number | undefined) => (rate ? creditBackBadge(rate) : undefined);

const textBadge = (label: string | undefined): Badge | undefined =>
  label ? { kind: 'text', label } : undefined;

/** Narrows a carousel's badges to its subject. */
export type CarouselBadgeType = 'reward' | 'wallet' | 'balance' | 'challenge';

type CarouselFacts = {
  offers: OffersByLocation;
  /** Today's credit back. Absent for a member without a valid plan. */
  rateAt?: (location: Location) => number;
  accounts: Pick<HouseAccount, 'balance' | 'groupIds'>[];
  challenges: Pick<Reward, 'title' | 'discoveryTitle' | 'eligibleLocations'>[];
};

/** On a carousel's tile. With a plan it tells today's rate, also the 0% of a closed day. */
export function carouselBadge(
  location: Location,
  { offers, rateAt, accounts, challenges }: CarouselFacts,
  type?: CarouselBadgeType,
): Badge | undefined {
  const tries = (...types: CarouselBadgeType[]) => !type || types.includes(type);

  const offer = offers.get(location.id);
  if (offer && tries('reward')) return offerBadge(offer);
  if (rateAt && tries('wallet')) return creditBackBadge(rateAt(location));

  const balance = money(
    accounts.find(({ groupIds }) => groupIds.includes(location.groupId))?.balance,
  );
  if (balance.value !== 0 && tries('wallet', 'balance')) return textBadge(formatCurrency(balance));

  if (!tries('challenge')) return undefined;
  const challenge = challenges.find((one) => one.eligibleLocations?.includes(location.id));
  return textBadge(challenge?.discoveryTitle || challenge?.title);
}

type CardFacts = {
  offers: OffersByLocation;
  brand?: FirstVisit;
  /** Of the location's next day with credit back. */
  nextRate?: number;
  hideNewlyAdded?: boolean;
  /** What the rail has to say when nothing else applies. */
  railLabel?: string;
};

/** On a card of the home tab. */
export function cardBadge(location: Location, facts: CardFacts): Badge | undefined {
  const offer = facts.offers.get(location.id);
  const isNew = !facts.hideNewlyAdded && location.tags.some(({ slug }) => slug === 'newly_added');
  return (
    offerBadge(offer?.amountLabel ? offer : undefined) ??
    firstVisitBadge(facts.brand) ??
    (isNew ? { kind: 'newlyAdded', label: 'Newly Added' } : undefined) ??
    payingBadge(facts.nextRate) ??
    textBadge(facts.railLabel)
  );
}

/** In a row of what is trending, which doesn't look at the member's offers. */
export const trendingBadge = ({ brand, nextRate }: Pick<CardFacts, 'brand' | 'nextRate'>) =>
  firstVisitBadge(brand) ?? payingBadge(nextRate);
