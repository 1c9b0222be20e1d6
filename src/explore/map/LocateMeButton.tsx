/*
 * Asks for a new device position, moves the map to the home region and clears the selection at one
 * press. Two animated styles read the sheet's shared values: one keeps the button a set distance
 * above the sheet's upper edge, the other hides it while the sheet is between its resting points.
 * It renders only with a high-accuracy position and outside a guide.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { updateGeoLocation } from '@/domain/position/devicePosition';
import { useAppDispatch } from '@/store/store';
import { MyLocationIcon } from '@/ui/icons/places';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import type { Explore } from '../controller/useExploreController';
import type { SheetMotion } from '../sheet/useSheetMotion';

const ABOVE_SHEET = 60;
const ABOVE_TILES = 260;
const SIZE = 46;

type LocateMeButtonProps = { explore: Explore; sheet: SheetMotion; headerHeight: number };

/** Brings the map back to the member. It rides on the sheet, and shows while that rests. */
export function LocateMeButton({ explore, sheet, headerHeight }: LocateMeButtonProps) {
  const { controller, position, homeRegion, searchConfig } = explore;
  const dispatch = useAppDispatch();
  const { index, position: sheetTop } = sheet;
  const hasTiles = explore.selected !== undefined;

  // A dragged sheet passes through fractions such as 0.4, so only the exact values 0 and 1 count
  // as rest. Index 2 hides the button as well.
  const isResting = useDerivedValue(() => index.get() === 0 || index.get() === 1);
  const fade = useAnimatedStyle(() => ({
    opacity: isResting.get() ? withTiming(1, { duration: 300 }) : 0,
  }));
  // With the sheet's edge at 700, the button goes to 640, or to 440 when tiles show at index 0. If
  // that is not below the header's edge, it goes to -92, out of sight.
  const ride = useAnimatedStyle(() => {
    const above = index.get() === 0 && hasTiles ? ABOVE_TILES : ABOVE_SHEET;
    const top = sheetTop.get() - above;
    // On a short phone a banner and the filters may take its place. Then it waits above the screen.
    return { transform: [{ translateY: top > headerHeight ? top : -2 * SIZE }] };
  });

  if (!position?.highAccuracy || searchConfig.guide) return null;
  // The position update is not awaited: the map moves at once to the home region known to this
  // render.
  const locate = () => {
    dispatch(updateGeoLocation());
    controller.placeMap(homeRegion);
    controller.select(undefined);
  };

  return (
    <Animated.View style={[styles.place, ride, fade]}>
      <Touchable
        testID="locateMeButton"
        accessibilityRole="button"
        accessibilityLabel="Locate me"
        accessibilityHint="Locate me on the map"
        onPress={locate}
        style={styles.button}
      >
        <MyLocationIcon width={22} height={22} fill="white" />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, right: spacing.screenPadding },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
