/*
 * Shows a gallery in an overlay that fades in, and closes it by button, back press or vertical
 * drag. All three lead to one close function, which fades the box out and only then tells the
 * parent, whose change of the visible prop unmounts it. Shared values carry the zoom and drag from
 * the gallery's gesture callbacks to the animated styles. Each opening mounts a new box, so no
 * zoom or drag is left over from the last one.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Gallery } from 'react-native-zoom-toolkit';
import type { ImageSource } from '@/core/images';
import { screenReader } from '@/platform/display/screenReader';
import { device } from '@/platform/system/device';
import { Overlay } from '@/shell/overlayLayer';
import { Image } from '@/ui/Image';
import { CrossIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_HEIGHT, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { useBackPress } from '@/ui/useBackPress';

type Slide = {
  full?: ImageSource;
  /** The whole slide's without it. */
  imageHeight?: number;
  /** A caption below the picture. */
  children?: ReactNode;
};

type LightBoxProps = {
  visible: boolean;
  /** The slide that it opens on. */
  activeIndex?: number;
  /** Told when the box has closed. */
  setActiveIndex: (index: undefined) => void;
  /**
   * Handed to the gallery as it is, one entry for each page.
   */
  gallery: Slide[];
  /**
   * True unless given. False leaves a plain white cross without the accent disc.
   */
  closeButtonBackground?: boolean;
};

/**
 * Milliseconds, used both for the fade and for the timer that reports the closing. They must
 * agree, or the box would vanish early or linger unseen.
 */
const FADE_OUT = 150;
/**
 * On a screen 800 high, a drag of more than 160 up or down closes the box.
 */
const DISMISS_DISTANCE = 0.2 * SCREEN_HEIGHT;
/** Points a second. */
const DISMISS_SPEED = 4500;
/** How much of a vertical drag the picture follows. */
const FOLLOWING = device.platformName === 'ios' ? 0.5 : 0;

/** Pictures over the whole screen, to swipe through and to zoom into. */
export const LightBox = ({ visible, ...box }: LightBoxProps) =>
  visible && (
    <Overlay>
      <OpenBox {...box} />
    </Overlay>
  );

function OpenBox({
  activeIndex = 0,
  setActiveIndex,
  gallery,
  closeButtonBackground = true,
}: Omit<LightBoxProps, 'visible'>) {
  const { accentColor, accentTextColor, insets } = useTheme();
  const opacity = useSharedValue(0);
  const zoom = useSharedValue(1);
  const drag = useSharedValue(0);
  const box = useRef<View>(null);
  // Holds the timer of a closing under way. It is not reset, so a box closes once and relies on
  // the parent to unmount it.
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Runs before paint, when the ref is already set. Whatever enter returns is handed to React as
  // the cleanup.
  useLayoutEffect(() => screenReader.enter(box.current), []);
  useEffect(() => {
    opacity.set(withDelay(100, withTiming(1, { duration: 250 })));
    // If the box is unmounted during the fade, the parent is not told afterwards.
    return () => clearTimeout(closing.current);
  }, [opacity]);

  function close() {
    // A second press or drag during the fade would otherwise start another timer.
    if (closing.current) return;
    opacity.set(withTiming(0, { duration: FADE_OUT }));
    closing.current = setTimeout(() => setActiveIndex(undefined), FADE_OUT);
  }
  // Goes through close, so that a back press fades the box like the button does.
  useBackPress(() => {
    close();
    return true;
  });

  function endDrag(distance: number, speed: number) {
    // Either measure is enough, in either direction: a short flick faster than 4500 counts as much
    // as a slow, long drag.
    const isAway = Math.abs(distance) > DISMISS_DISTANCE || Math.abs(speed) > DISMISS_SPEED;
    // While a picture is enlarged, a vertical drag is for moving around in it and must not close
    // the box.
    if (isAway && zoom.get() === 1) close();
  }

  const fade = useAnimatedStyle(() => {
    // The box dims as the picture follows the finger. With a dismiss distance of 160, a drag of
    // 160 takes away a third of the opacity. Where the picture stays put, nothing dims.
    const dragged = FOLLOWING > 0 ? Math.abs(drag.get()) / (3 * DISMISS_DISTANCE) : 0;
    return { opacity: opacity.get() * (1 - dragged) };
  });

  return (
    <View ref={box} role="dialog" aria-modal aria-label="Pictures" tabIndex={-1} style={styles.box}>
      <Animated.View
        style={[styles.ground, { paddingTop: insets.top, paddingBottom: insets.bottom }, fade]}
      >
        <Gallery
          data={gallery}
          initialIndex={activeIndex}
          maxScale={2}
          tapOnEdgeToItem={false}
          renderItem={(item) => <LightBoxItemComponent item={item} svZoom={zoom} svDrag={drag} />}
          onUpdate={({ scale }) => {
            'worklet';
            zoom.set(scale);
          }}
          onVerticalPull={({ translateY, velocityY, released }) => {
            'worklet';
            drag.set(translateY);
            // The callback runs on the UI thread, while endDrag uses a timer and a ref that belong
            // to the React Native thread, so the call has to be passed across.
            if (released) scheduleOnRN(endDrag, translateY, velocityY);
          }}
          // A browser tells of no vertical pull.
          onPanEnd={({ translationX, translationY, velocityY }) => {
            // Only mostly vertical drags count, so swiping to the next picture does not close the
            // box: 200 across and 180 down is ignored.
            if (Math.abs(translationY) > Math.abs(translationX)) endDrag(translationY, velocityY);
          }}
        />
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close pictures"
          onPress={close}
          style={[styles.close, closeButtonBackground && { backgroundColor: accentColor }]}
        >
          <CrossIcon
            width={15}
            height={15}
            fill={closeButtonBackground ? accentTextColor : 'white'}
          />
        </Touchable>
      </Animated.View>
    </View>
  );
}

type LightBoxItemProps = { item: Slide; svZoom: SharedValue<number>; svDrag: SharedValue<number> };

export function LightBoxItemComponent({ item, svZoom, svDrag }: LightBoxItemProps) {
  const { insets } = useTheme();
  // The default fills the space left by the padding around the gallery. With insets of 47 and 34
  // on a screen 844 high, that is 763. A slide with a caption needs a smaller height to leave room
  // for it.
  const height = item.imageHeight ?? SCREEN_HEIGHT - insets.top - insets.bottom;
  // The gallery moves a slide all the way with the finger.
  const holdBack = useAnimatedStyle(() => ({
    transform: [{ translateY: svDrag.get() * (FOLLOWING - 1) }],
  }));
  // The caption fades away as soon as the picture is enlarged and returns when the scale is back
  // at 1.
  const captionFade = useAnimatedStyle(() => ({ opacity: withTiming(svZoom.get() > 1 ? 0 : 1) }));
  return (
    <Animated.View style={[styles.slide, holdBack]}>
      <Image source={item.full} contentFit="contain" priority="high" style={{ height }} />
      {item.children && (
        <Animated.View style={[styles.caption, captionFade]}>{item.children}</Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // It has the focus, and shows no ring.
  box: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  ground: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  slide: { width: SCREEN_WIDTH },
  caption: { padding: 20 },
  close: {
    position: 'absolute',
    top: 57,
    right: 25,
    alignItems: 'center',
    justifyContent: 'center',
    width: 45,
    height: 45,
    borderRadius: 23,
  },
});
