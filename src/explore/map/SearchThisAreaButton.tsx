/*
 * Offers to run a text search again for where the map is now. It compares searchRegion with the
 * config's region and stays hidden unless both exist, a text is set and the two differ
 * significantly. A press hands the unchanged config back to the controller with fit switched off.
 */
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { Button } from '@/ui/buttons/Button';
import { mapHasMovedSignificantly } from '../controller/exploreController';
import type { Explore } from '../controller/useExploreController';
import type { SheetIndex } from '../exploreHandles';

type SearchThisAreaButtonProps = { explore: Explore; sheetIndex: SheetIndex };

/** Hangs below the header once the map has been moved away from a text's results. */
export function SearchThisAreaButton({ explore, sheetIndex }: SearchThisAreaButtonProps) {
  const { controller, searchConfig, searchRegion } = explore;
  const { region, remoteQueryString } = searchConfig;
  // At index 1.2 the button is half faded, and from 1.8 to 2 it slides up 300 points. The clamp
  // matters below these ranges: without it, index 0 would put the button 2700 points too low.
  const giveWay = useAnimatedStyle(() => ({
    opacity: interpolate(sheetIndex.get(), [1, 1.4], [1, 0], 'clamp'),
    transform: [{ translateY: interpolate(sheetIndex.get(), [1.8, 2], [0, -300], 'clamp') }],
  }));

  // These returns stand after the hook, because React needs the same hooks to run on each render.
  if (!remoteQueryString || !region || !searchRegion) return null;
  if (!mapHasMovedSignificantly(searchRegion, region)) return null;
  return (
    <Animated.View style={[styles.place, giveWay]}>
      <Button
        rounded
        label="Search this area"
        onPress={() => controller.setSearchConfig(searchConfig, { fit: false })}
        style={styles.button}
        textStyle={styles.label}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: -42, alignSelf: 'center' },
  button: {
    height: 34,
    minHeight: 34,
    paddingVertical: 0,
    paddingHorizontal: 16,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  label: { fontSize: 14 },
});
