import type { Insets } from '@/platform/map/map.types';
import { tabBarHeight } from '@/shell/tabBar';
import { SCREEN_HEIGHT, SCREEN_WIDTH, TAB_BAR_HEIGHT } from '@/ui/theme';

/** Of the map's view, as nearly as can be told before it is drawn. */
export const MAP_SIZE = { width: SCREEN_WIDTH, height: SCREEN_HEIGHT - TAB_BAR_HEIGHT };

export const MAP_TRANSLATE_AMOUNT = 0.2 * (SCREEN_HEIGHT - TAB_BAR_HEIGHT);
export const MARKETING_BANNER_OFFSET = 30;

/** So far the map is lifted, which keeps its centre in the middle between header and sheet. */
export function calculateMapTranslateOffset(sheetIndex: number, hasBanner: boolean): number {
  'worklet';
  return MAP_TRANSLATE_AMOUNT * sheetIndex - (hasBanner ? MARKETING_BANNER_OFFSET : 0);
}

/** Of the phone, at the top and the foot of the screen. */
type Bars = Pick<Insets, 'top' | 'bottom'>;

/** The height of the half-open sheet. */
export const halfSheet = (height: number, { top, bottom }: Bars) => (height - top - bottom) / 2;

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

/** Parts of the map's height. */
export type CoveredParts = { top: number; bottom: number };

/**
 * What header and half-open sheet cover, and a little more, since a pin at the very edge is cut off.
 * Nothing before the sheet has rested there, and while the two leave next to nothing free.
 */
export function coveredParts(cover: MapCover, mapHeight: number): CoveredParts | undefined {
  if (mapHeight === 0 || cover.sheetHeight === 0) return undefined;
  const { topPadding, bottomPadding } = coveredEdges({ ...cover, sheetIsOpen: true }, mapHeight);
  const free = 1 - (topPadding + bottomPadding) / mapHeight;
  if (free < 0.1) return undefined;
  return {
    top: topPadding / mapHeight + free / 8,
    bottom: bottomPadding / mapHeight + free / 8,
  };
}

/** Of the search field and the filters, and of a banner over them. */
const HEADER = 94;
const BANNER = 56;

/** What will be covered, before the screen has been measured: under a banner too, unless the phone is too short. */
export function coveredAtOpening(height: number, insets: Bars): CoveredParts | undefined {
  const mapHeight = height - tabBarHeight(insets.bottom);
  const sheetHeight = mapHeight - halfSheet(height, insets);
  const under = (banner: number) => {
    const headerHeight = insets.top + HEADER + banner;
    const cover = { headerHeight, hasBanner: banner > 0, sheetIsOpen: true, sheetHeight };
    return coveredParts(cover, mapHeight);
  };
  return under(BANNER) ?? under(0);
}
