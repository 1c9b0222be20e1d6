import { useEffect, useState } from 'react';
import type { LayoutRectangle } from 'react-native';
import { deepEqual } from '@/core/equality';
import type { ScreenNavigation } from '@/shell/routes';

type Arrival = { welcomeBackVariant?: string; navigation: Pick<ScreenNavigation, 'setParams'> };

/** Points out the rating chip to a member who was welcomed back with highly rated restaurants. */
export function useRatingCoachmark({ welcomeBackVariant, navigation }: Arrival) {
  const [showRatingCoachmark, setShown] = useState(false);
  const [ratingChipRect, setRect] = useState<LayoutRectangle>();

  useEffect(() => {
    if (welcomeBackVariant !== 'highlyRated') return;
    setShown(true);
    navigation.setParams({ welcomeBackVariant: undefined });
  }, [welcomeBackVariant, navigation]);

  // A new function each time: the filter bar then renders and measures, for the chip may have moved.
  const keepRect = (rect: LayoutRectangle) =>
    setRect((known) => (deepEqual(known, rect) ? known : rect));

  return {
    showRatingCoachmark,
    ratingChipRect,
    // The chip is measured only while somebody points at it.
    onRatingChipLayout: showRatingCoachmark ? keepRect : undefined,
    onDismiss() {
      setShown(false);
      setRect(undefined);
    },
  };
}
