import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import type { RemoteImage } from '@/core/images';
import { isVynGroup } from '@/domain/catalog/isVynGroup';
import { BlobHeader } from '@/illustrations/BlobHeader';
import type { BrandingImages } from '@/store/records/catalog';
import { BackgroundVideo } from '@/ui/BackgroundVideo';
import { Image } from '@/ui/Image';
import { fonts, SCREEN_WIDTH, spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { DarkGradient } from '@/ui/tiles/pictureLayers';
import { BaseText } from '@/ui/typography';
import { useIsInView } from '@/ui/useIsInView';
import type { Subject } from '../blocks/blockProps';

export type HeaderMedia = {
  headerImage?: RemoteImage;
  headerVideo: BrandingImages['headerVideo'];
  logoImage?: RemoteImage;
};

type DetailHeaderProps = Subject & HeaderMedia & { showsMedia: boolean; children?: ReactNode };

/** How far the page's panel reaches up over the header, and how round it is there. */
export const PANEL_OVERLAP = 22;
export const PANEL_RADIUS = 25;

/** The restaurant's film or picture, with its logo or its name. */
export function DetailHeader(props: DetailHeaderProps) {
  const { group, brand, location, logoImage, showsMedia, children } = props;
  const { name } = location ?? brand ?? group;
  return (
    <View style={styles.header}>
      <View style={styles.backdrop}>
        <BlobHeader width={BLOB_WIDTH} height={0.74 * BLOB_WIDTH} style={styles.blob} />
        {showsMedia && <Media {...props} />}
        {(location || !isVynGroup(group)) && <DarkGradient opacity={0.4} />}
      </View>
      <View style={styles.title}>
        {logoImage ? (
          <Image
            source={logoImage}
            alt={name}
            priority="high"
            contentFit="contain"
            style={styles.logo}
          />
        ) : (
          <BaseText center color="white" numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
            {name}
          </BaseText>
        )}
      </View>
      {children}
    </View>
  );
}

function Media({ headerImage, headerVideo: { source, poster } }: HeaderMedia) {
  // A page that lies below another keeps no film running.
  const isInView = useIsInView();
  if (source && isInView)
    return <BackgroundVideo source={source} poster={poster} style={StyleSheet.absoluteFill} />;
  const picture = source ? poster : headerImage;
  return (
    picture && (
      <Image
        source={picture}
        priority="high"
        transition={150}
        // A newer picture fades in over the one that shows.
        recyclingKey="header"
        style={StyleSheet.absoluteFill}
      />
    )
  );
}

const BLOB_WIDTH = SCREEN_WIDTH + 40;

const styles = StyleSheet.create({
  header: { height: 300 },
  backdrop: {
    position: 'absolute',
    top: -35,
    left: 0,
    right: 0,
    height: 370,
    borderTopLeftRadius: PANEL_RADIUS,
    borderTopRightRadius: PANEL_RADIUS,
    backgroundColor: colors.midnightLight,
    overflow: 'hidden',
  },
  blob: { position: 'absolute', top: 0, left: -20 },
  title: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 170,
    marginTop: 60,
    paddingHorizontal: spacing.screenPadding,
  },
  logo: { width: ResponsiveSize(100) * 3, height: 160 },
  name: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(36),
    lineHeight: ResponsiveSize(40),
  },
});
