import BottomSheet, { type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import type { FlashListRef } from '@shopify/flash-list';
import {
  memo,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useAppStateStore } from '@/core/appState';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import type { Location } from '@/domain/entities';
import { device } from '@/platform/system/device';
import { TabEventEmitter, useTabBarHeight } from '@/shell/tabBar';
import { MapIcon } from '@/ui/icons/places';
import { useFirstPlace } from '@/ui/modals/useFirstPlace';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { SHEET, type SheetHandle, type SheetIndex } from '../exploreHandles';
import { FILTER_BAR_HEIGHT } from '../filters/FilterBar';
import { halfSheet } from '../map/mapLayout';
import { clipped, inBrowser, openedByReaching, useKeptHeight } from './inBrowser';
import { ResultList } from './ResultList';
import type { ExploreSheetProps, SheetPosition } from './sheetProps';

export const SEARCH_BAR_HEIGHT = 71;

/** The results of the search, in a sheet that is dragged over the map. */
export const ExploreSheet = memo(function ExploreSheet({ ref, ...props }: ExploreSheetProps) {
  const { searchConfig, animatedIndex, filterBarHeight } = props;
  const { tileColor, insets } = useTheme();
  const { log } = useTracking();
  const snapPoints = useSnapPoints();
  const position = usePosition(animatedIndex, props.animatedPosition);
  const [listStamp, setListStamp] = useState(0);

  const sheet = useRef<BottomSheet>(null);
  const list = useRef<FlashListRef<Location>>(null);
  const onIndexChange = useLatest(props.onIndexChange);
  const [handle] = useState<SheetHandle>({
    snapToIndex(index) {
      sheet.current?.snapToIndex(index);
      // A sheet that is called back to where it has just left may tell of neither start nor end.
      onIndexChange.current(index, index);
    },
    scrollToTop: ({ animated }) => list.current?.scrollToOffset({ offset: 0, animated }),
  });
  useImperativeHandle(ref, () => handle, [handle]);
  const height = useSafeAreaFrame().height - useTabBarHeight();
  const containerLayoutState = useFirstPlace(sheet, {
    index: SHEET.half,
    top: props.animatedPosition,
    height,
  });
  useKeptHeight(containerLayoutState);
  useReopening(handle, animatedIndex);

  const bottomSheetMarginTop = searchConfig.guide
    ? Math.max(insets.top, GUIDE_BAR_TOP)
    : Math.max(FILTER_BAR_HEIGHT + SEARCH_BAR_HEIGHT + insets.top, filterBarHeight) + 10;
  const belowHeader = useAnimatedStyle(() => ({
    transform: [
      {
        translateY: interpolate(animatedIndex.get(), [1.5, 2], [0, bottomSheetMarginTop], 'clamp'),
      },
    ],
  }));

  function onAnimate(from: number, to: number) {
    // The blank belongs to the name under which this event has always been counted.
    const event = to > from ? 'expand_list_content' : 'condense_list_content ';
    log(event, { percent_list_visible: snapPoints[to] });
    props.onIndexChange(from, to);
  }

  function showMap() {
    handle.snapToIndex(searchConfig.guide ? SHEET.lowest : SHEET.half);
    setListStamp(listStamp + 1);
  }

  return (
    <BottomSheet
      ref={sheet}
      index={SHEET.half}
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      containerLayoutState={containerLayoutState}
      overDragResistanceFactor={0}
      activeOffsetY={DRAG_START}
      animatedIndex={animatedIndex}
      animatedPosition={props.animatedPosition}
      onAnimate={onAnimate}
      // A move that turns back before it has arrived tells of no start.
      onChange={(index) => props.onIndexChange(index, index)}
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      handleComponent={null}
      backgroundComponent={null}
      backdropComponent={BottomSheetBackdrop}
      containerStyle={clipped}
      style={[styles.sheet, { backgroundColor: tileColor }]}
    >
      <View
        {...openedByReaching(() => position === 'open' && handle.snapToIndex(SHEET.top))}
        style={styles.content}
      >
        <Animated.View style={[styles.content, belowHeader]}>
          <ResultList
            {...props}
            {...{ position, listStamp, bottomSheetMarginTop }}
            listRef={list}
            onHandlePress={() =>
              handle.snapToIndex(animatedIndex.get() > 0 ? SHEET.lowest : SHEET.half)
            }
            onRaise={() => handle.snapToIndex(SHEET.top)}
          />
        </Animated.View>
        {position === 'expanded' && <MapButton onPress={showMap} />}
      </View>
    </BottomSheet>
  );
});

const DRAG_START: [number, number] = [-3, 3];
/** A guide's bar starts here whatever the status bar's height, and covers the sheet's own title. */
const GUIDE_BAR_TOP = 50;

function useSnapPoints() {
  const { height } = useSafeAreaFrame();
  const { top, bottom } = useTheme().insets;
  return useMemo(
    () => [
      48,
      halfSheet(height, { top, bottom }),
      height - (device.platformName === 'android' ? 90 : 80),
    ],
    [height, top, bottom],
  );
}

function usePosition(index: SheetIndex, top: SharedValue<number>) {
  const { height } = useWindowDimensions();
  const [position, setPosition] = useState<SheetPosition>('open');
  useAnimatedReaction(
    (): SheetPosition => {
      if (index.get() > 1) return 'expanded';
      // A browser's sheet counts as closed for a moment when a screen covers it, but stays where it is.
      const isUp = index.get() > 0.2 || (inBrowser && top.get() < height / 2);
      return isUp ? 'open' : 'closed';
    },
    (next, former) => {
      if (next !== former) scheduleOnRN(setPosition, next);
    },
  );
  return position;
}

/** A return to the app in another span of so many milliseconds opens a lowered sheet. */
const VISIT = 180_000;

/** The sheet goes back to its half position on a press of the open tab, and after a while away. */
function useReopening(sheet: SheetHandle, index: SheetIndex) {
  useEffect(
    () =>
      TabEventEmitter.registerListener(({ screenName, previousScreenName }) => {
        if (screenName !== previousScreenName) return;
        sheet.scrollToTop({ animated: true });
        sheet.snapToIndex(SHEET.half);
      }).remove,
    [sheet],
  );

  const { status, timestamp } = useAppStateStore();
  const visit = Math.floor(timestamp / VISIT);
  const reopen = useEffectEvent(() => {
    if (status === 'active' && index.get() === SHEET.lowest) sheet.snapToIndex(SHEET.half);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new visit looks at the sheet.
  useEffect(() => reopen(), [visit]);
}

/** Hides the map on the sheet's way to the top. */
function BottomSheetBackdrop({ animatedIndex, style }: BottomSheetBackdropProps) {
  const { tileColor } = useTheme();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [1, 2], [0, 1], 'clamp'),
  }));
  return <Animated.View style={[style, styles.backdrop, { backgroundColor: tileColor }, fade]} />;
}

const MapButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel="Show map"
    onPress={onPress}
    style={styles.mapButton}
  >
    <MapIcon width={22} height={22} fill="black" />
  </Touchable>
);

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    ...clipped,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.12)',
  },
  content: { flex: 1 },
  backdrop: { pointerEvents: 'none' },
  mapButton: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    padding: 15,
    borderRadius: 10,
    backgroundColor: 'white',
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.22)',
  },
});
