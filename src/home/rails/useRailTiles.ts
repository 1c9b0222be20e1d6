// biome-ignore-all lint/correctness/useHookAtTopLevel: `applyCarouselFilter` is a hook all the same.
import { useMemo, useState } from 'react';
import type { Location } from '@/domain/entities';
import { selectDistances } from '@/domain/position/distanceTable';
import { getLocations, useSelector } from '@/domain/storeHooks';
import { usePacedTiles } from '../discovery/usePacedTiles';
import { applyCarouselOrdering } from '../feed/carouselRules';
import { applyCarouselFilter, useBadgedCarousels } from '../feed/carouselTiles';
import {
  dayPartIfServed,
  type FeaturedFilterType,
  getInitialDayPartFilter,
} from '../feed/dayParts';
import type { CarouselConfig } from '../feed/homeFeed';
import { useOfferLocations } from '../feed/railSources';
import { isFeaturedCarousel } from '../railOrder';
import { PINNED_LOCATION_IDS, withFeaturedFront } from './featuredFront';
import { shuffleTopItems } from './seededShuffle';

export type RailInputs = {
  config: CarouselConfig;
  shuffleSeed: number;
  /** "b" takes the second popularity score. */
  popularityScoreVariant?: string;
  sourceLocations: Location[];
  /** What the featured rail shows when its rules admit nothing. */
  featuredFallbackLocations?: Location[];
};

const SHUFFLED_TILES = 5;

/** From a rail's locations to its cards, with the filters that the member chooses on the way. */
export function useRailTiles(rail: RailInputs) {
  const { config, shuffleSeed } = rail;
  const isFeatured = isFeaturedCarousel(config);
  const [featuredFilter, setFeaturedFilter] = useState<FeaturedFilterType>('popular');
  const isPopularView = isFeatured && featuredFilter === 'popular';

  const tiles = useBadgedCarousels(useOrderedLocations(rail, isPopularView));
  if (featuredFilter !== 'popular' && !dayPartIfServed(tiles, featuredFilter))
    setFeaturedFilter('popular');

  const [chosenDayPart, setDayPart] = useState(() =>
    config.showDayPartFilter ? getInitialDayPartFilter(tiles) : undefined,
  );
  const dayPart = dayPartIfServed(tiles, chosenDayPart);
  const featuredDayPart = featuredFilter === 'popular' ? undefined : featuredFilter;
  const paced = usePacedTiles(tiles, isFeatured ? featuredDayPart : dayPart);

  const seed = [shuffleSeed, config.id, featuredFilter, dayPart ?? 'all'].join('-');
  const offerLocations = useOfferLocations();
  const pinned = getLocations(PINNED_LOCATION_IDS);
  const distances = useSelector(selectDistances);
  const cards = useMemo(() => {
    const shuffled = shuffleTopItems(paced, SHUFFLED_TILES, seed);
    if (!isPopularView) return shuffled;
    return withFeaturedFront(shuffled, { offerLocations, pinned, distances });
  }, [paced, seed, isPopularView, offerLocations, pinned, distances]);

  const shownCount = paced.length;
  return { tiles, cards, shownCount, featuredFilter, setFeaturedFilter, dayPart, setDayPart };
}

function useOrderedLocations(rail: RailInputs, byPopularity: boolean): Location[] {
  const { config, sourceLocations, featuredFallbackLocations, popularityScoreVariant } = rail;
  const admitted = applyCarouselFilter(sourceLocations, config);
  const locations = admitted.length > 0 ? admitted : (featuredFallbackLocations ?? admitted);
  const distances = useSelector(selectDistances);
  return useMemo(() => {
    const popularity = popularityScoreVariant === 'b' ? 'popularity_b' : 'popularity_a';
    const rules = byPopularity ? { ...config, sortRules: ['distance_chunk', popularity] } : config;
    return applyCarouselOrdering(locations, rules, distances);
  }, [locations, config, byPopularity, popularityScoreVariant, distances]);
}
