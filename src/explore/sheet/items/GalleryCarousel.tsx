import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Brand } from '@/domain/entities';
import { Image } from '@/ui/Image';
import { PICTURE_HEIGHT } from './itemFrames';

/** A stroke counts as if it went on for so many seconds. */
const MOMENTUM = 0.2;

type GalleryCarouselProps = { brand: Brand; width?: number };

/** A brand's pictures, a page each. Only the first one loads until the member swipes. */
export const GalleryCarousel = memo(function GalleryCarousel(props: GalleryCarouselProps) {
  const { header, gallery, logo } = props.brand;
  const width = props.width || 300;
  const pictures = [header, ...gallery.map(({ full }) => full)].filter((one) => one !== undefined);
  const pages = [...pictures.keys()];
  const last = Math.max(0, pictures.length - 1);
  const [loadsAll, setLoadsAll] = useState(false);
  const progress = useSharedValue(0);
  const start = useSharedValue(0);

  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-8, 8])
    .onStart(() => {
      start.set(progress.get());
      scheduleOnRN(setLoadsAll, true);
    })
    .onUpdate(({ translationX }) => {
      progress.set(clamp(start.get() - translationX / width, 0, last));
    })
    .onEnd(({ velocityX }) => {
      const from = Math.round(start.get());
      const aim = Math.round(progress.get() - (velocityX * MOMENTUM) / width);
      progress.set(withTiming(clamp(clamp(aim, from - 1, from + 1), 0, last), { duration: 250 }));
    });
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: -progress.get() * width }] }));

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={[styles.window, { width }]}>
        <Animated.View style={[styles.strip, { width: width * pictures.length }, slide]}>
          {(loadsAll ? pages : pages.slice(0, 1)).map((page) => (
            <View key={page} style={{ width }}>
              <Image source={pictures[page]} style={StyleSheet.absoluteFill} />
              {page === 0 && logo.dark && (
                <>
                  <LinearGradient colors={VEIL} style={styles.veil} />
                  <Image source={logo.dark} contentFit="contain" style={styles.logo} />
                </>
              )}
            </View>
          ))}
        </Animated.View>
        <View style={styles.dots}>
          {pages.map((page) => (
            <Dot key={page} page={page} progress={progress} />
          ))}
        </View>
      </View>
    </GestureDetector>
  );
});

const VEIL = ['rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0.5)'] as const;

function Dot({ page, progress }: { page: number; progress: SharedValue<number> }) {
  const light = useAnimatedStyle(() => ({
    opacity: interpolate(Math.abs(progress.get() - page), [0, 1], [1, 0.35], 'clamp'),
  }));
  return <Animated.View style={[styles.dot, light]} />;
}

const styles = StyleSheet.create({
  window: { height: PICTURE_HEIGHT, overflow: 'hidden' },
  strip: { height: PICTURE_HEIGHT, flexDirection: 'row' },
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  logo: { position: 'absolute', top: '10%', left: '10%', width: '80%', height: '70%' },
  // On a dark ground of their own, since a picture may be as white as they are.
  dots: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 6,
    borderRadius: 7,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'white' },
});
