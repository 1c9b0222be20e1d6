import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { KEYBOARD_ANIMATION_DURATION } from '@/ui/buttons/KeyboardAvoidButton';
import { Concealable } from '@/ui/Concealable';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

type BreakdownSheetProps = {
  /** The bar that it rests on, and that covers its lower end. */
  button: { height: SharedValue<number>; offset: SharedValue<number>; isShown: boolean };
  headline: ReactNode;
  children: ReactNode;
};

const FOLDED = 60;
const HEADLINE = 40;
/** The modal around it takes a stroke after twenty points: it has to be first. */
const DRAG_START = 8;
const MOMENTUM = 0.15;

const glide = { duration: KEYBOARD_ANIMATION_DURATION };

/** A sheet that is folded to its headline or open, and never goes away. */
export function BreakdownSheet({ button, headline, children }: BreakdownSheetProps) {
  const { height: buttonHeight, offset: buttonOffset, isShown } = button;
  const theme = useTheme();
  // 0 is folded, 1 is open.
  const index = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  // A mouse that lets go after a drag also presses the headline under it.
  const wasDragged = useSharedValue(false);
  const [isOpen, setOpen] = useState(false);
  useAnimatedReaction(
    () => index.get() >= 0.5,
    (now, before) => {
      if (now !== before) scheduleOnRN(setOpen, now);
    },
  );

  const moveTo = (place: 0 | 1) => index.set(withTiming(place, glide));
  const drag = Gesture.Pan()
    .activeOffsetY([-DRAG_START, DRAG_START])
    .onStart(() => wasDragged.set(true))
    .onChange(({ changeY }) => {
      index.set(Math.max(0, Math.min(1, index.get() - changeY / (contentHeight.get() || 1))));
    })
    .onEnd(({ velocityY }) => {
      const aim = index.get() - (velocityY * MOMENTUM) / (contentHeight.get() || 1);
      index.set(withTiming(aim >= 0.5 ? 1 : 0, glide, () => wasDragged.set(false)));
    });

  const place = useAnimatedStyle(() => ({
    paddingBottom: withTiming(buttonHeight.get(), glide),
    transform: [{ translateY: withTiming(buttonOffset.get() + (isShown ? 0 : HEADLINE), glide) }],
  }));
  const unfolding = useAnimatedStyle(() => ({
    height: index.get() * contentHeight.get(),
    opacity: index.get(),
  }));
  const face = {
    borderColor: theme.accentColor,
    backgroundColor: theme.type === 'light' ? theme.white : theme.tileAction,
  };

  return (
    <>
      <BreakdownSheetBackdrop index={index} takesTouches={isOpen} onTouch={() => moveTo(0)} />
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.sheet, face, place]}>
          <Touchable
            accessibilityRole="button"
            aria-expanded={isOpen}
            onPress={() => !wasDragged.get() && moveTo(isOpen ? 0 : 1)}
            style={styles.head}
          >
            <View style={[styles.handle, { backgroundColor: theme.subtleGrey }]} />
            <View style={styles.headline}>{headline}</View>
          </Touchable>
          <Animated.View style={[styles.window, unfolding]}>
            <Concealable
              hidden={!isOpen}
              onLayout={({ nativeEvent }) => contentHeight.set(nativeEvent.layout.height)}
              style={styles.content}
            >
              {children}
            </Concealable>
          </Animated.View>
        </Animated.View>
      </GestureDetector>
    </>
  );
}

type BackdropProps = { index: SharedValue<number>; takesTouches: boolean; onTouch: () => void };

function BreakdownSheetBackdrop({ index, takesTouches, onTouch }: BackdropProps) {
  const fading = useAnimatedStyle(() => ({ opacity: index.get() }));
  return (
    <Animated.View
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderGrant={onTouch}
      style={[styles.backdrop, !takesTouches && styles.untouchable, fading]}
    />
  );
}

const styles = StyleSheet.create({
  // Without the cursor, a browser would let a double tap press what lies beneath.
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    cursor: 'pointer',
  },
  untouchable: { pointerEvents: 'none' },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -1,
    borderWidth: 2,
    borderBottomWidth: 0,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  head: { height: FOLDED - 2, paddingTop: 8, borderRadius: 22, outlineOffset: -4 },
  handle: { alignSelf: 'center', width: 96, height: 4, borderRadius: 2, opacity: 0.25 },
  headline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: HEADLINE,
    paddingHorizontal: 8,
  },
  window: { overflow: 'hidden' },
  content: { position: 'absolute', left: 0, right: 0, top: 0 },
});
