// The kinds of rail differ only in the locations that they start from.
import { type ComponentType, useMemo } from 'react';
import {
  useChallengeLocations,
  useFavoriteLocations,
  useListedLocations,
  useOfferLocations,
} from '../feed/railSources';
import { isFeaturedCarousel } from '../railOrder';
import { NewExploreCarouselRailContent, type RailProps } from './NewExploreCarouselRailContent';

export function NewExploreDefaultRail(rail: RailProps) {
  const { type, locationIds } = rail.config;
  const listed = useListedLocations(locationIds);
  const source = useMemo(
    () =>
      type === 'house_accounts'
        ? listed.filter(({ brandVisitCount }) => brandVisitCount > 0)
        : listed,
    [type, listed],
  );
  return (
    <NewExploreCarouselRailContent
      {...rail}
      sourceLocations={source}
      featuredFallbackLocations={isFeaturedCarousel(rail.config) ? source : undefined}
    />
  );
}

export function NewExploreFavoritesRail(rail: RailProps) {
  return <NewExploreCarouselRailContent {...rail} sourceLocations={useFavoriteLocations()} />;
}

export function NewExploreRewardsRail(rail: RailProps) {
  return <NewExploreCarouselRailContent {...rail} sourceLocations={useOfferLocations()} />;
}

export function NewExploreChallengesRail(rail: RailProps) {
  return <NewExploreCarouselRailContent {...rail} sourceLocations={useChallengeLocations()} />;
}

const railsByType = new Map<string, ComponentType<RailProps>>([
  ['favorites', NewExploreFavoritesRail],
  ['rewards', NewExploreRewardsRail],
  ['challenges', NewExploreChallengesRail],
]);

export function renderRail(rail: RailProps) {
  const Rail = railsByType.get(rail.config.type) ?? NewExploreDefaultRail;
  return <Rail {...rail} />;
}
