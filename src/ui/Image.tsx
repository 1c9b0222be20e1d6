import { Image as CachedImage, type ImageProps as CachedImageProps } from 'expo-image';
import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { deepEqual } from '@/core/equality';
import type { ImageSource, RemoteImage, ThemedImage } from '@/core/images';
import { useThemeType } from './theme/themeType';

type AnimatedImageProps = Omit<CachedImageProps, 'style'> &
  Pick<ComponentProps<typeof Animated.View>, 'style' | 'entering' | 'exiting'>;

/** A picture for animated styles, and for animations when it enters or leaves. */
export function AnimatedImage({ style, entering, exiting, ...image }: AnimatedImageProps) {
  // A browser animates only plain views: the picture fills one.
  return (
    <Animated.View style={[styles.frame, style]} entering={entering} exiting={exiting}>
      <CachedImage {...image} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

type PictureProps = Omit<CachedImageProps, 'source' | 'priority'> &
  Pick<AnimatedImageProps, 'entering' | 'exiting'> & {
    source?: ImageSource | null;
    /** For a remote picture that has none of its own. */
    priority?: RemoteImage['priority'];
  };

export type ImageProps = Omit<PictureProps, 'source'> & {
  source?: ImageSource | ThemedImage | null;
  /** Chooses from a pair of pictures, whatever theme the app is drawn in. */
  themeType?: keyof ThemedImage;
};

/**
 * Any picture that is no vector drawing. Those of the network load last unless they say otherwise,
 * so that what a screen waits for comes first.
 */
export const Image = memo(function Image({ source, themeType, ...image }: ImageProps) {
  if (!isPair(source)) return <Picture priority="low" {...image} source={source} />;
  if (themeType) return <Picture {...image} source={source[themeType]} />;
  return <ThemedPicture {...image} pair={source} />;
}, deepEqual);

const isPair = (source: ImageProps['source']): source is ThemedImage =>
  typeof source === 'object' && source !== null && !('uri' in source);

function ThemedPicture({ pair, ...image }: Omit<PictureProps, 'source'> & { pair: ThemedImage }) {
  return <Picture {...image} source={pair[useThemeType()]} />;
}

function Picture({ source, priority, entering, exiting, ...image }: PictureProps) {
  const remote = typeof source === 'object' ? source : undefined;
  const view: CachedImageProps = {
    // A picture says nothing to a screen reader unless it is described.
    accessibilityLabel: image.alt ?? '',
    cachePolicy: remote?.cache === 'immutable' ? 'memory-disk' : 'disk',
    // A browser would drag a copy of the picture in place of the sheet or the list that holds it.
    draggable: false,
    // A recycled row would show its former picture until the new one has loaded.
    recyclingKey: remote?.uri,
    ...image,
    source,
    priority: remote?.priority ?? priority,
  };
  if (!entering && !exiting) return <CachedImage {...view} />;
  return <AnimatedImage {...view} entering={entering} exiting={exiting} />;
}

/** Loads pictures into the cache before they are shown. False when one of them can't be had. */
export const prefetchImages = async (images: RemoteImage[]): Promise<boolean> =>
  images.length === 0 || CachedImage.prefetch(images.map(({ uri }) => uri));

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
