import { useMemo } from 'react';
import { applyCarouselTilePacingSort } from '../feed/carouselRules';
import type { CarouselTile } from '../feed/carouselTiles';
import { applyDayPartFilter, type DayPartType } from '../feed/dayParts';

/** The tiles that serve the day part, in the order in which they are shown. */
export const usePacedTiles = (tiles: CarouselTile[], dayPart: DayPartType | undefined) =>
  useMemo(
    () => applyCarouselTilePacingSort(tiles.filter((tile) => applyDayPartFilter(tile, dayPart))),
    [tiles, dayPart],
  );
