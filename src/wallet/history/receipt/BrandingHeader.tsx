import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { colors } from '@/core/colors';
import { BlobHeader } from '@/illustrations/BlobHeader';
import { BackgroundVideo } from '@/ui/BackgroundVideo';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { Image } from '@/ui/Image';
import { ShareIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { DarkGradient, Overlay } from '@/ui/tiles/pictureLayers';
import { BaseText } from '@/ui/typography';
import { type BrandingSources, headerContent } from './headerContent';
import { SlidingHeaderBackground } from './SlidingHeaderBackground';

type BrandingHeaderProps = BrandingSources & {
  height?: number;
  /** The side of the logo's square, on a phone of the usual width. */
  logoHeight?: number;
  videoEnabled?: boolean;
  goBack?: () => void;
  onShare?: () => void;
  collapseState?: SharedValue<number>;
};

/** A restaurant's picture or video with its logo, at the head of a screen. */
export function BrandingHeader({
  height = 300,
  logoHeight = 300,
  videoEnabled = true,
  goBack,
  onShare,
  collapseState,
  ...sources
}: BrandingHeaderProps) {
  const { image, video, logo, name, isShaded } = headerContent(sources);
  const side = ResponsiveSize(logoHeight);
  const { insets } = useTheme();
  // Without a status bar the buttons would be cut off.
  const buttonsTop = Math.max(insets.top, PULL);
  return (
    <View style={[styles.header, { height }]}>
      <BlobHeader width={BLOB_WIDTH} height={0.74 * BLOB_WIDTH} style={styles.blob} />
      <View style={styles.rounded}>
        {!video?.source && image && <Image source={image} priority="high" style={styles.media} />}
        {video?.source && videoEnabled && (
          <BackgroundVideo source={video.source} poster={video.poster} style={styles.media} />
        )}
        {isShaded && <DarkGradient />}
      </View>
      <Overlay style={styles.centre}>
        {logo ? (
          <Image
            source={logo}
            alt={name}
            priority="high"
            contentFit="contain"
            style={{ width: side, height: side }}
          />
        ) : (
          <BaseText center numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
            {name}
          </BaseText>
        )}
      </Overlay>
      {collapseState && <SlidingHeaderBackground current={collapseState} />}
      {goBack && <StickyBackButton onPress={goBack} style={{ top: buttonsTop + 16 }} />}
      {onShare && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Share"
          onPress={onShare}
          style={[styles.share, { top: buttonsTop + 10 }]}
        >
          <ShareIcon width={25} height={25} fill={colors.white} />
        </Touchable>
      )}
    </View>
  );
}

/** So far the header reaches into the space above it. */
const PULL = 25;
const BLOB_WIDTH = SCREEN_WIDTH + 40;

const styles = StyleSheet.create({
  header: { width: '100%', marginTop: -PULL, overflow: 'hidden' },
  blob: { position: 'absolute', left: -20 },
  rounded: {
    ...StyleSheet.absoluteFill,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    overflow: 'hidden',
  },
  media: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  centre: { top: PULL, paddingBottom: PULL, paddingHorizontal: 72 },
  name: { color: colors.white, fontFamily: fonts.extrabold, fontSize: ResponsiveSize(36) },
  share: {
    position: 'absolute',
    right: 25,
    alignItems: 'center',
    justifyContent: 'center',
    width: 45,
    height: 45,
    borderRadius: 23,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
});
