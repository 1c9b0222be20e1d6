import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable, {
  type SwipeableMethods,
} from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { hexWithOpacity } from '@/core/colors';
import { Concealable } from '../Concealable';
import { ChevronRightIcon } from '../icons/arrows';
import { CrossIcon } from '../icons/marks';
import { Touchable } from '../Touchable';
import { spacing, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import {
  type NotificationContent,
  NotificationInner,
  notificationColors,
} from './NotificationInner';

type NotificationProps = NotificationContent & {
  onPress?: () => void;
  /** A swipe to either side or the cross takes the banner away, until it is drawn anew. */
  dismissable?: boolean;
};

const HEIGHT = 64;

/** A banner that tells of a state, such as a low balance, or leads somewhere. */
export function Notification({ onPress, dismissable = true, ...content }: NotificationProps) {
  const theme = useTheme();
  const { type } = content;
  const { fill, text } = notificationColors(type, theme);
  const glyph = hexWithOpacity(text, 0.45);
  const leadsOn = !dismissable && (type === 'link' || type === 'error');

  const swipeable = useRef<SwipeableMethods>(null);
  const isSwiped = useRef(false);
  const [isDismissed, setDismissed] = useState(false);
  const height = useSharedValue(HEIGHT);
  const folding = useAnimatedStyle(() => ({ height: height.get() }));
  const dismiss = () => {
    setDismissed(true);
    height.set(withDelay(200, withTiming(0, { duration: 100 })));
  };

  return (
    <Animated.View style={[styles.frame, folding]}>
      <Concealable hidden={isDismissed}>
        <ReanimatedSwipeable
          ref={swipeable}
          enabled={dismissable}
          renderLeftActions={renderNothing}
          renderRightActions={renderNothing}
          onSwipeableOpenStartDrag={() => {
            isSwiped.current = true;
          }}
          onSwipeableWillOpen={dismiss}
        >
          <Touchable
            accessibilityRole={onPress && 'button'}
            disabled={!onPress}
            onPressIn={() => {
              isSwiped.current = false;
            }}
            // In a browser a swipe ends in a press.
            onPress={() => !isSwiped.current && onPress?.()}
            style={[
              styles.body,
              { backgroundColor: fill },
              theme.type === 'light' && { borderWidth: 1, borderColor: theme.borderColor },
            ]}
          >
            <NotificationInner {...content} isInBanner />
            {dismissable && <View style={styles.crossRoom} />}
            {leadsOn && (
              <View style={styles.chevron}>
                <ChevronRightIcon width={8} fill={glyph} />
              </View>
            )}
          </Touchable>
          {dismissable && (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="Dismiss"
              onPress={() => {
                swipeable.current?.openLeft();
                dismiss();
              }}
              style={styles.cross}
            >
              <CrossIcon width={CROSS} height={CROSS} fill={glyph} />
            </Touchable>
          )}
        </ReanimatedSwipeable>
      </Concealable>
    </Animated.View>
  );
}

/** The empty place that a swipe uncovers: as wide as the banner. */
const renderNothing = (): ReactNode => <View style={styles.uncovered} />;

const CROSS = ResponsiveSize(17);
const PADDING = ResponsiveSize(10);
const GAP = 18;

const styles = StyleSheet.create({
  frame: { marginHorizontal: spacing.screenPadding, overflow: 'hidden' },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT,
    padding: PADDING,
    borderRadius: 12,
    // The frame cuts off what stands out.
    outlineOffset: -4,
  },
  uncovered: { width: '100%' },
  chevron: { marginLeft: GAP },
  crossRoom: { width: GAP + CROSS },
  cross: {
    position: 'absolute',
    right: 0,
    height: HEIGHT,
    justifyContent: 'center',
    paddingLeft: GAP,
    paddingRight: PADDING,
    borderRadius: 12,
    outlineOffset: -4,
  },
});
