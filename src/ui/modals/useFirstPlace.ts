import type BottomSheet from '@gorhom/bottom-sheet';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

type Place = {
  index: number;
  /** The height of the view that the sheet lies in. */
  height: number;
  /** The sheet's upper edge, as it writes it. */
  top: SharedValue<number>;
};

/** The sheet has begun to come up by then. In milliseconds. */
const USUAL_START = 500;

const nowhere = { top: 0, bottom: 0, left: 0, right: 0 };

/**
 * A sheet that opens while Android is busy may miss its own height and its way up, and stay out of sight.
 * So it is handed the one, as its `containerLayoutState`, and sent up once more.
 */
export function useFirstPlace(sheet: RefObject<BottomSheet | null>, place: Place) {
  const { height } = place;
  const container = useSharedValue({ height, offset: nowhere });
  const sendUp = useEffectEvent(() => {
    const top = place.top.get();
    if (top <= 0 || top >= place.height) sheet.current?.snapToIndex(place.index);
  });
  useEffect(() => {
    const timer = setTimeout(() => sendUp(), USUAL_START);
    return () => clearTimeout(timer);
  }, []);
  return container;
}
