import { memo, useRef } from 'react';
import type { PointerEvent } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Location } from '@/domain/entities';
import { getDayOfWeek } from '@/domain/hours/weekdays';
import { capitalize } from '@/domain/labels';
import { getBrand } from '@/domain/storeHooks';
import { getNextQualifyingDay } from '@/domain/wallet/creditBack';
import { fadeOut } from '../inBrowser';
import type { ListMode } from '../sheetProps';
import { ExploreSheetGalleryItem, ExploreSheetListItem } from './ExploreSheetItem';

/** So many rows the half-open sheet has. */
export const FIRST_ROWS = 8;

type ResultRowProps = {
  location: Location;
  index: number;
  listMode: ListMode;
  /** Its marker can be seen on the map. */
  isInView: boolean;
  /** What the filters ask for. */
  day?: string;
  cashBackPercent?: number;
  onPress(location: Location, index: number): void;
};

export const ResultRow = memo(function ResultRow(row: ResultRowProps) {
  const { location, index, day, cashBackPercent } = row;
  const brand = getBrand(location.brandSlug);
  const { hasDragged, ...pointer } = useDragWatch();
  if (!brand) return null;

  const rateDay =
    cashBackPercent && !day ? getNextQualifyingDay(location, cashBackPercent) : undefined;
  const Item = row.listMode === 'list' ? ExploreSheetListItem : ExploreSheetGalleryItem;
  return (
    <Animated.View
      {...pointer}
      testID={row.isInView ? 'regionLocationExploreSheetItem' : 'outsideRegionExploreSheetItem'}
      exiting={index < FIRST_ROWS ? fadeOut : undefined}
    >
      <Item
        {...{ brand, location }}
        title={location.name}
        tags={[...location.tags, ...brand.tags]}
        dayOfWeek={rateDay ?? day}
        dayLabel={rateDay && rateDay !== getDayOfWeek() ? capitalize(rateDay) : undefined}
        onPress={() => hasDragged() || row.onPress(location, index)}
      />
    </Animated.View>
  );
});

const DRAG = 10;

/** A mouse that drags the sheet or a card's pictures clicks the row when it lets go. */
function useDragWatch() {
  const stroke = useRef({ x: 0, y: 0, endedAt: 0 });
  return {
    onPointerDown({ nativeEvent }: PointerEvent) {
      stroke.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, endedAt: 0 };
    },
    onPointerUp({ nativeEvent }: PointerEvent) {
      const { x, y } = stroke.current;
      if (Math.hypot(nativeEvent.pageX - x, nativeEvent.pageY - y) > DRAG)
        stroke.current.endedAt = performance.now();
    },
    hasDragged: () => performance.now() - stroke.current.endedAt < 200,
  };
}
