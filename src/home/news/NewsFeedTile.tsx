/*
 * Makes one tile of the pile draggable, pressable and closable, and reports its dismissal to the
 * owner of the feed. A drag is followed on the UI thread through shared values; a release that
 * counts as a dismissal hops to closeTile on the JS thread, where the close button arrives too.
 * closeTile starts the slide and calls onTileDismissed before it ends, so that the owner can
 * promote the next tile. Nested animated views keep slide, depth and press scale apart, since one
 * transform style would replace another.
 */
import { type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTracking } from '@/core/events/tracking';
import { CrossIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import {
  CLOSE_BUTTON,
  getStackTileHeight,
  STACK_TILE_WIDTH,
  TILE_STACK_OFFSET,
  useNewsFeedVariant,
} from './stackLayout';
import { type Direction, swipeDirection } from './tileSwipe';

type NewsFeedTileProps = {
  /**
   * Compared with activeId to find the tile on top, and logged as the title in tracking events.
   */
  id: string;
  /** The id of the tile on top. */
  activeId?: string;
  onPress?: () => unknown;
  onTileDismissed: () => void;
  hideDismiss?: boolean;
  children: ReactNode;
};

/** So far a finger moves before it drags the tile, or scrolls the screen. */
const DRAG_START = 10;

/** The next tile starts to move up so long before this one's slide would end. */
const HANDOVER = 100;

const RETURN = { damping: 20, stiffness: 100, mass: 1 };
const RELEASE = { damping: 15, stiffness: 200, mass: 1 };

/** One tile of the pile. The one on top can be swiped away or closed. */
export function NewsFeedTile(props: NewsFeedTileProps) {
  const { id, activeId, onPress, onTileDismissed, hideDismiss, children } = props;
  const { tileColor } = useTheme();
  const variant = useNewsFeedVariant();
  const { log } = useTracking({ params: { newsfeed_alert_title: id } });
  // For the JS thread: closeTile and press see a change at once, without waiting for a render.
  const isClosing = useRef(false);
  // The same fact for the worklets, which run on the UI thread and cannot follow the ref.
  const dismissed = useSharedValue(false);
  const shift = useSharedValue(0);
  const pressScale = useSharedValue(1);
  const isOnTop = id === activeId;

  function closeTile(direction: Direction, duration = 200) {
    // A swipe and a tap on the close button may both arrive. The first one counts, so the event is
    // logged and onTileDismissed called once.
    if (isClosing.current) return;
    isClosing.current = true;
    log('dismiss_newsfeed_carousel');
    dismissed.set(true);
    // A swipe hands over after 200 - 100 = 100 ms, the close button after 300 - 100 = 200 ms.
    setTimeout(onTileDismissed, duration - HANDOVER);
    shift.set(withTiming(direction === 'left' ? -SCREEN_WIDTH : SCREEN_WIDTH, { duration }));
  }

  function press() {
    // In a browser the end of a drag is a click too.
    if (isClosing.current || Math.abs(shift.get()) > 1) return;
    log('click_newsfeed_carousel');
    onPress?.();
  }

  const swipe = Gesture.Pan()
    .enabled(isOnTop)
    .activeOffsetX([-DRAG_START, DRAG_START])
    .failOffsetY([-DRAG_START, DRAG_START])
    .onUpdate(({ translationX }) => {
      // A further drag must not pull back a tile that is already sliding out.
      if (!dismissed.get()) shift.set(translationX);
    })
    .onEnd(({ translationX, velocityX }, isReleased) => {
      // A cancelled gesture gives false here, so the tile springs back however far it was dragged.
      const direction = isReleased && swipeDirection(translationX, velocityX);
      // closeTile needs the ref, the timer and the tracking of the JS thread.
      if (direction) scheduleOnRN(closeTile, direction);
      else if (!dismissed.get()) shift.set(withSpring(0, RETURN));
    });

  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  // A leaving tile keeps its full size even when another has become the top one. The next tile
  // rises by TILE_STACK_OFFSET in 300 ms while it grows from 0.95 to 1 in 500 ms.
  const depth = useAnimatedStyle(() => {
    const isStacked = !isOnTop && !dismissed.get();
    return {
      transform: [
        { translateY: withTiming(isStacked ? TILE_STACK_OFFSET : 0, { duration: 300 }) },
        { scale: withTiming(isStacked ? 0.95 : 1, { duration: 500 }) },
      ],
    };
  });
  const pressed = useAnimatedStyle(() => ({ transform: [{ scale: pressScale.get() }] }));
  // In the default variant this is false, and spreading false adds no handlers.
  const pressMotion = variant === 'newExplore' && {
    onPressIn: () => pressScale.set(withTiming(0.97, { duration: 100 })),
    onPressOut: () => pressScale.set(withSpring(1, RELEASE)),
  };
  const body = { height: getStackTileHeight(variant), backgroundColor: tileColor };

  // Covered tiles stay mounted for the look of the pile, but are kept from screen readers and the
  // tab order. In a browser pan-y leaves vertical scrolling to the page.
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <Animated.View aria-hidden={!isOnTop} style={[styles.tile, slide]}>
        <Animated.View style={depth}>
          <Pressable
            accessibilityRole="button"
            tabIndex={isOnTop ? 0 : -1}
            onPress={press}
            {...pressMotion}
          >
            <Animated.View style={[styles.body, body, pressed]}>{children}</Animated.View>
          </Pressable>
          {!hideDismiss && (
            <CloseButton isShown={isOnTop} onPress={() => closeTile('right', 300)} />
          )}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * Stays mounted on covered tiles, transparent and disabled, so that it can fade in when its tile
 * comes to the top.
 */
function CloseButton({ isShown, onPress }: { isShown: boolean; onPress: () => void }) {
  const { type, fontColor, textFieldBackgroundColor } = useTheme();
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isShown ? 1 : 0) }));
  return (
    <Animated.View style={[styles.corner, fade]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Dismiss"
        disabled={!isShown}
        onPress={onPress}
        style={styles.reach}
      >
        <View
          style={[styles.disc, type === 'light' && { backgroundColor: textFieldBackgroundColor }]}
        >
          <CrossIcon width={10} height={10} fill={fontColor} />
        </View>
      </Touchable>
    </Animated.View>
  );
}

/** So much room around the close button takes presses too. */
const REACH = 10;

/**
 * The padding widens the touch area by REACH, and the corner moves outwards by as much, so the
 * disc keeps its inset: with 15 the corner lies at 15 - 10 = 5 and the disc at 5 + 10 = 15.
 */
const styles = StyleSheet.create({
  tile: { position: 'absolute', top: 0, left: spacing.screenPadding, width: STACK_TILE_WIDTH },
  body: { alignItems: 'center', justifyContent: 'center', borderRadius: 12, overflow: 'hidden' },
  corner: {
    position: 'absolute',
    top: CLOSE_BUTTON.inset - REACH,
    right: CLOSE_BUTTON.inset - REACH,
  },
  reach: { padding: REACH },
  disc: {
    width: CLOSE_BUTTON.size,
    height: CLOSE_BUTTON.size,
    borderRadius: CLOSE_BUTTON.size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
