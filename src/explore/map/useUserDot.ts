import { useMemo } from 'react';
import { debounce } from '@/core/async';
import { setGeoLocation } from '@/domain/position/devicePosition';
import { type Coordinates, getDistance, isLocated } from '@/domain/position/ruler';
import { useNavigation } from '@/shell/useNavigation';
import { useAppDispatch } from '@/store/store';
import { regionWithRestaurants } from '../controller/homeRegion';
import type { Explore } from '../controller/useExploreController';

/** A dot that is farther from the stored position, in miles, takes its place. */
const MOVED = 0.25;

/** For the map's reports of the member's dot: it stays in view until the member moves the map. */
export function useUserDot(
  { controller, position, coveredAtHome }: Explore,
  isInView: (coordinate: Coordinates) => boolean,
) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  return useMemo(
    () =>
      debounce(({ coordinate }: { coordinate?: Coordinates }) => {
        // An iPhone's map that can't find the member reports the place 0/0.
        if (!navigation.isFocused() || !position || !isLocated(coordinate)) return;
        const miles = getDistance(position, coordinate, 'miles');
        if (miles > MOVED) dispatch(setGeoLocation(coordinate, miles));
        if (isInView(coordinate) || !controller.followsMember()) return;
        const region = regionWithRestaurants(coordinate, coveredAtHome);
        if (region) controller.placeMap(region);
      }, 500),
    [controller, position, coveredAtHome, isInView, navigation, dispatch],
  );
}
