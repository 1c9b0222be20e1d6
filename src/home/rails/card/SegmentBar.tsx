/*
 * Draws a bar that grows from 8 to 24 when it becomes active, with a fill that slides in from the
 * left over one AUTOPLAY_PERIOD. Both run as CSS transitions and animations of Reanimated.
 */
import { memo } from 'react';
import Animated, { css } from 'react-native-reanimated';
import { AUTOPLAY_PERIOD } from './usePicturePager';

type SegmentBarProps = { active: boolean; shouldAnimate: boolean };

/** Stands for one picture of a card. That of the shown one is longer, and fills while it plays. */
export const SegmentBar = memo(function SegmentBar({ active, shouldAnimate }: SegmentBarProps) {
  // The fill's key changes with shouldAnimate, so it is mounted anew and starts from empty when
  // playing begins. While paused the bar is simply full.
  return (
    <Animated.View style={[styles.track, { width: active ? 24 : 8 }]}>
      {active && (
        <Animated.View
          key={String(shouldAnimate)}
          style={[styles.fill, shouldAnimate && styles.filling]}
        />
      )}
    </Animated.View>
  );
});

/**
 * The track hides its overflow, which keeps the fill unseen while it is still shifted out to the
 * left.
 */
const styles = css.create({
  track: {
    height: 2,
    borderRadius: 1,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
    transitionProperty: 'width',
    transitionDuration: '200ms',
    transitionTimingFunction: 'ease-in-out',
  },
  fill: { flex: 1, backgroundColor: 'white' },
  filling: {
    animationName: {
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: '0%' }] },
    },
    animationDuration: AUTOPLAY_PERIOD,
    animationTimingFunction: 'ease-in-out',
  },
});
