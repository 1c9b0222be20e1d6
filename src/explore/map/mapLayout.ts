import { SCREEN_HEIGHT, TAB_BAR_HEIGHT } from '@/ui/theme';

export const MAP_TRANSLATE_AMOUNT = 0.2 * (SCREEN_HEIGHT - TAB_BAR_HEIGHT);
export const MARKETING_BANNER_OFFSET = 30;

/** So far the map is lifted, which keeps its centre in the middle between header and sheet. */
export function calculateMapTranslateOffset(sheetIndex: number, hasBanner: boolean): number {
  'worklet';
  return MAP_TRANSLATE_AMOUNT * sheetIndex - (hasBanner ? MARKETING_BANNER_OFFSET : 0);
}

export type MapCover = {
  headerHeight: number;
  /** A banner stands above the search field. */
  hasBanner: boolean;
  sheetIsOpen: boolean;
  /** The sheet's upper edge at its half position, from the top. 0 until it has rested there. */
  sheetHeight: number;
};

/** So many points at the top and the foot of the map's own view can't be seen. */
export function coveredEdges(cover: MapCover, mapHeight: number) {
  const topPadding = cover.headerHeight + 13;
  if (!cover.sheetIsOpen) return { topPadding, bottomPadding: 50 };
  const lift = calculateMapTranslateOffset(1, cover.hasBanner);
  return {
    topPadding: topPadding + lift,
    bottomPadding: mapHeight - cover.sheetHeight - 20 - lift,
  };
}
