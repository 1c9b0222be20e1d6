/*
 * Lays a card's pictures over each other and shifts each one sideways to its place, with a row of
 * bars at the bottom. The hook usePicturePager supplies the drag, the active index and the shared
 * values for width and scroll. The pages read those values in animated styles and so move without
 * a render, while the bars follow the active index. Until the card first plays or is dragged, only
 * its first page is mounted.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { RemoteImage } from '@/core/images';
import { Image, prefetchImages } from '@/ui/Image';
import { pictureOffset } from './paging';
import { SegmentBar } from './SegmentBar';
import { usePicturePager } from './usePicturePager';

type PicturePagerProps = {
  pictures: RemoteImage[];
  /** Stands on the first picture. */
  logo?: RemoteImage;
  isVisible: boolean;
  canDrag: boolean;
  onDragChange: (isDragging: boolean) => void;
};

/** A card's pictures, one at a time. It fills the view around it. */
export function PicturePager({
  pictures,
  logo,
  isVisible,
  canDrag,
  onDragChange,
}: PicturePagerProps) {
  const count = pictures.length;
  // Most cards never move: those get by with their first picture.
  const [isAwake, setAwake] = useState(false);
  // Setting state while rendering makes React render again at once, before the children. The check
  // of isAwake ends that loop. It is never set back, so the pages stay mounted when the card stops
  // playing.
  if (isVisible && !isAwake) setAwake(true);

  const { activeIndex, isPlaying, containerWidth, scrollX, drag, setWidth } = usePicturePager({
    count,
    isVisible,
    canDrag,
    onDragChange(isDragging) {
      // A card can be dragged without playing, and its other pictures must be there to slide in.
      if (isDragging) setAwake(true);
      onDragChange(isDragging);
    },
  });

  // Keeps the prefetch to one per mounted card, even if the pictures change or the card becomes
  // visible again.
  const hasPrefetched = useRef(false);
  useEffect(() => {
    if (!isVisible || pictures.length < 2 || hasPrefetched.current) return;
    hasPrefetched.current = true;
    // The first picture is left out, as its page loads it already.
    prefetchImages(pictures.slice(1));
  }, [isVisible, pictures]);

  // Serves pages and bars alike: a card with five pictures that is not yet awake has one page but
  // five bars.
  const places = pictures.map((_, index) => index);
  // On the web pan-y leaves vertical scrolling to the browser and sideways drags to the gesture.
  // The view must not be collapsed, or the gesture would have no native view to attach to.
  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View
        collapsable={false}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={StyleSheet.absoluteFill}
      >
        {places.slice(0, isAwake ? count : 1).map((index) => (
          <Page key={index} {...{ index, count, containerWidth, scrollX }}>
            <Image source={pictures[index]} style={StyleSheet.absoluteFill} />
            {index === 0 && logo && (
              <View style={styles.shade}>
                <Image source={logo} contentFit="contain" style={styles.logo} />
              </View>
            )}
          </Page>
        ))}
        {count > 1 && (
          <LinearGradient colors={['transparent', 'rgba(0, 0, 0, 0.45)']} style={styles.segments}>
            {places.map((index) => (
              <SegmentBar key={index} active={index === activeIndex} shouldAnimate={isPlaying} />
            ))}
          </LinearGradient>
        )}
      </View>
    </GestureDetector>
  );
}

type PageProps = {
  index: number;
  count: number;
  containerWidth: SharedValue<number>;
  scrollX: SharedValue<number>;
  children: ReactNode;
};

/**
 * A component because each page needs its own animated style, and the number of pages grows from
 * one to all.
 */
function Page({ index, count, containerWidth, scrollX, children }: PageProps) {
  // With three pictures, a width of 100 and no scroll the offsets are 0, 100 and -100: the last
  // one waits on the left, ready for a drag backwards.
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: pictureOffset(index, count, containerWidth.get(), scrollX.get()) }],
  }));
  return (
    <Animated.View testID="CardPicture" style={[StyleSheet.absoluteFill, place]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  logo: { width: '60%', height: '50%' },
  segments: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    gap: 3,
    padding: 12,
    paddingTop: 20,
  },
});
