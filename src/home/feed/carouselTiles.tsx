// The carousel rules, applied to what the app knows of the member.
// biome-ignore-all lint/correctness/useHookAtTopLevel: `applyCarouselFilter` is a hook all the same.
import { type ReactElement, useMemo } from 'react';
import { deepEqual } from '@/core/equality';
import type { Location } from '@/domain/entities';
import { getDayOfWeek } from '@/domain/hours/weekdays';
import { selectDistances } from '@/domain/position/distanceTable';
import { useSelector, useWalletAccounts } from '@/domain/storeHooks';
import { getCreditBackRateForLocationOnDay, useCashRates } from '@/domain/wallet/creditBack';
import { selectOffersByLocation } from '@/domain/wallet/offerSelectors';
import { useRewards } from '@/funds/offers/rewardsQuery';
import { CreditBackBadge, RewardBadge } from '@/locations/tiles/badges';
import { type Badge, type CarouselBadgeType, carouselBadge } from './badgeRules';
import { admittedLocations, type FilterRules, firstOfEachBrand } from './carouselRules';
import { useFavoriteSlugs } from './favorites';

export type TileBadge =
  { component: ReactElement; label?: undefined } | { component?: undefined; label: string };

export type CarouselTile = { location: Location; badge?: TileBadge };

/** The locations that the rail admits. They follow the member's position, hearts and balances. */
export function applyCarouselFilter(
  locations: Location[],
  { type, tagIds, filterRules }: FilterRules,
): Location[] {
  const favoriteSlugs = useFavoriteSlugs();
  const accounts = useWalletAccounts();
  const distances = useSelector(selectDistances);
  return useMemo(() => {
    const member = { favoriteSlugs, accounts, distances };
    return admittedLocations(locations, { type, tagIds, filterRules }, member);
  }, [locations, type, tagIds, filterRules, favoriteSlugs, accounts, distances]);
}

/** One tile for each brand, with its badge. Without a type every kind of badge is tried. */
export function useBadgedCarousels(
  locations: Location[],
  { type }: { type?: CarouselBadgeType } = {},
): CarouselTile[] {
  const offers = useSelector(selectOffersByLocation);
  const accounts = useWalletAccounts();
  const { active: challenges } = useRewards();
  const { currentPlan: plan, variableRateSupported } = useCashRates();
  const today = getDayOfWeek();

  return useMemo(() => {
    const rateAt = (location: Location) =>
      variableRateSupported
        ? getCreditBackRateForLocationOnDay(location, today)
        : (plan?.creditBackPercentage ?? 0);
    const facts = { offers, accounts, challenges, rateAt: plan?.isValid ? rateAt : undefined };
    return firstOfEachBrand(locations).map((location) => {
      const badge = carouselBadge(location, facts, type);
      return { location, badge: badge && toTileBadge(badge) };
    });
  }, [locations, type, offers, accounts, challenges, plan, variableRateSupported, today]);
}

function toTileBadge(badge: Badge): TileBadge {
  const { label } = badge;
  if (badge.kind === 'creditBack')
    return {
      component: <CreditBackBadge large translucent label={label} shimmer={badge.shimmer} />,
    };
  if (badge.kind === 'offer') return { component: <RewardBadge large translucent label={label} /> };
  return { label };
}

const isSameBadge = (one?: TileBadge, other?: TileBadge) =>
  one?.label === other?.label &&
  one?.component?.type === other?.component?.type &&
  deepEqual(one?.component?.props, other?.component?.props);

/** Whether two lists look the same. Locations lead to each other, so only their identity counts. */
export const areSameTiles = (one: CarouselTile[], other: CarouselTile[]) =>
  one.length === other.length &&
  one.every(
    ({ location, badge }, index) =>
      location === other[index]?.location && isSameBadge(badge, other[index].badge),
  );

/** By rail id, the tiles that each carousel drew last. */
export type TileRegistry = Map<string, CarouselTile[]>;

/** A restaurant may stand in several rails: no tile is moved for that. */
export const shiftDuplicatedCarouselTiles = (id: string, registry: TileRegistry) =>
  registry.get(id) ?? [];
