import type { Location } from '@/domain/entities';
import { applyCarouselTilePacingSort } from '../feed/carouselRules';
import { applyDayPartFilter, type FeaturedFilterType } from '../feed/dayParts';

/** The tiles that pass the filter, as they are listed. "popular" passes all, the best liked first. */
export function expandedTiles<Tile extends { location: Location }>(
  tiles: Tile[],
  filter: FeaturedFilterType | undefined,
  scoreVariant?: string,
): Tile[] {
  const score = ({ location }: Tile) =>
    (scoreVariant === 'b' ? location.popularityScoreB : location.popularityScoreA) ?? 0;
  return applyCarouselTilePacingSort(
    filter === 'popular'
      ? [...tiles].sort((one, other) => score(other) - score(one))
      : tiles.filter((tile) => applyDayPartFilter(tile, filter)),
  );
}
