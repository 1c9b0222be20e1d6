/*
 * Maps a rail's type to a component that knows where its locations come from. Each of these
 * components only gathers locations, and some name a badge; `RuledCarousel` does the rest for all
 * of them. There the locations are filtered, ordered, given badges and entered in the shared
 * registry, in that order, before `DiscoveryCarousel` draws them.
 */
import { type ComponentType, useMemo } from 'react';
import type { Location } from '@/domain/entities';
import { selectDistances } from '@/domain/position/distanceTable';
import { getWalletBrands, useGroupBalances, useSelector } from '@/domain/storeHooks';
import { DiscoveryCarousel } from '../discovery/DiscoveryCarousel';
import type { CarouselBadgeType } from '../feed/badgeRules';
import { applyCarouselOrdering } from '../feed/carouselRules';
import { applyCarouselFilter, type TileRegistry, useBadgedCarousels } from '../feed/carouselTiles';
import type { CarouselConfig } from '../feed/homeFeed';
import {
  useChallengeLocations,
  useFavoriteLocations,
  useListedLocations,
  useNearestLocations,
  useOfferLocations,
} from '../feed/railSources';
import { useRegisteredTiles } from './tileRegistry';

type CarouselProps = { config: CarouselConfig; context: TileRegistry };

export const DynamicCarousel = (props: CarouselProps) => (
  <RuledCarousel {...props} locations={useListedLocations(props.config.locationIds)} />
);

/**
 * A constant outside the component, so that the memoized ordering sees the same array on each
 * render.
 */
const FEATURED_ORDER = ['distance_chunk', 'recommended'];

/**
 * Only absent rules are replaced. An empty list is kept, as it means the order in which the
 * locations come.
 */
export const FeaturedCarousel = ({ config, context }: CarouselProps) => (
  <DynamicCarousel
    config={{ ...config, sortRules: config.sortRules ?? FEATURED_ORDER }}
    context={context}
  />
);

export function AccountsCarousel(props: CarouselProps) {
  const brands = getWalletBrands();
  const balances = useGroupBalances();
  // A brand whose group has no balance, or a balance of 0, is dropped before the nearest locations
  // are looked up.
  const funded = useMemo(
    () => brands.filter(({ groupId }) => balances[groupId]?.value),
    [brands, balances],
  );
  return <RuledCarousel {...props} locations={useNearestLocations(funded)} badge="balance" />;
}

export const RewardsCarousel = (props: CarouselProps) => (
  <RuledCarousel {...props} locations={useOfferLocations()} badge="reward" />
);

export const FavoritesCarousel = (props: CarouselProps) => (
  <RuledCarousel {...props} locations={useFavoriteLocations()} />
);

export const ChallengesCarousel = (props: CarouselProps) => (
  <RuledCarousel {...props} locations={useChallengeLocations()} badge="challenge" />
);

const carouselsByType = new Map<string, ComponentType<CarouselProps>>([
  ['for_you', FeaturedCarousel],
  ['house_accounts', AccountsCarousel],
  ['rewards', RewardsCarousel],
  ['favorites', FavoritesCarousel],
  ['challenges', ChallengesCarousel],
]);

/**
 * A type without an entry, such as "tag_highlights", gets the carousel that works from the listed
 * ids or the whole catalog.
 */
export const carouselFor = (type: string) => carouselsByType.get(type) ?? DynamicCarousel;

type RuledCarouselProps = CarouselProps & { locations: Location[]; badge?: CarouselBadgeType };

/** Applies the rail's rules to the locations of its kind. */
function RuledCarousel({ config, context, locations, badge }: RuledCarouselProps) {
  const { id, name, type, showDayPartFilter, sortRules, filterRules } = config;
  const distances = useSelector(selectDistances);
  const admitted = applyCarouselFilter(locations, config);
  // Ordering runs again when the distances change or `admitted` is another array, not on each
  // render that leaves them as they were.
  const ordered = useMemo(
    () => applyCarouselOrdering(admitted, { sortRules, filterRules }, distances),
    [admitted, sortRules, filterRules, distances],
  );
  // The tiles to draw are the ones returned here, not those passed in: duplicates may have been
  // shifted in view of the rails already registered. This is why it comes after filtering and
  // ordering.
  const tiles = useRegisteredTiles(context, id, useBadgedCarousels(ordered, { type: badge }));
  return <DiscoveryCarousel {...{ name, type, showDayPartFilter, tiles }} />;
}
