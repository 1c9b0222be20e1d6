// Which rails of the feed the home tab draws, and in which order.
import type { CarouselConfig } from './feed/homeFeed';

type Named = Pick<CarouselConfig, 'name' | 'type'>;

export const isFeaturedCarousel = ({ type }: Named) => type === 'for_you';

export const isNewlyAddedCarousel = ({ name }: Named) =>
  ['newly added', 'new on savora'].includes(name.toLowerCase());

export const isYourSpotsCarousel = ({ name, type }: Named) =>
  type === 'house_accounts' || ['my spots', 'my house accounts'].includes(name.toLowerCase());

export function getNewExploreCarouselPriority(config: Named): number {
  if (isNewlyAddedCarousel(config)) return 0;
  return isYourSpotsCarousel(config) ? 1 : 2;
}

const fallbackFeatured: CarouselConfig = {
  id: 'Featured-for_you-fallback',
  name: 'Featured',
  type: 'for_you',
  locationIds: [],
  showDayPartFilter: true,
  sortRules: ['distance_chunk', 'recommended'],
  filterRules: [],
};

/** Two rails can have the same id. The key tells them apart. */
export type PlacedRail = { key: string; config: CarouselConfig };

/** The rail above the trending section, and those below it. */
export function chooseRails(feed: CarouselConfig[]) {
  const sorted = feed
    .filter((config) => !isFeaturedCarousel(config))
    .sort(
      (one, other) => getNewExploreCarouselPriority(one) - getNewExploreCarouselPriority(other),
    );
  const yourSpots = sorted.find(isYourSpotsCarousel);
  const others = sorted
    .filter((config) => config === yourSpots || !isYourSpotsCarousel(config))
    .map((config, index, all): PlacedRail => {
      const namesakes = all.slice(0, index).filter(({ id }) => id === config.id);
      return { key: `${config.id}#${namesakes.length}`, config };
    });
  return { featured: feed.find(isFeaturedCarousel) ?? fallbackFeatured, others };
}
