/*
 * Draws a tile with three short lines and a chevron over a picture that fills it. It builds on
 * TileFrame directly, without the logo column and the measured description of NewsTile. It has no
 * press handler of its own: in a stack the NewsFeedTile around it takes the press.
 */
import { StyleSheet, View } from 'react-native';
import table from '@/assets/images/news-feed/how-to-pay.png';
import { colors } from '@/core/colors';
import { Image } from '@/ui/Image';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, SectionTitle } from '@/ui/typography';
import { useNewsFeedVariant } from './stackLayout';
import { TileFrame } from './TileFrame';

/**
 * The variant sets the frame's height, so it is read from the stack around the tile. The picture
 * comes first, which puts the texts above it.
 */
export const HowToPayNewsTile = () => (
  <TileFrame variant={useNewsFeedVariant()} hideBorder style={styles.tile}>
    <Image source={table} style={StyleSheet.absoluteFill} />
    <View style={styles.row}>
      <View style={styles.texts}>
        <Heading color="accentColor" style={styles.label}>
          Savora Tips
        </Heading>
        <SectionTitle color={colors.white} numberOfLines={1}>
          How to Pay with Savora
        </SectionTitle>
        <InfoText color={colors.white} opacity={0.7} numberOfLines={1}>
          Earn up to 20% on every bill
        </InfoText>
      </View>
      <ChevronRightIcon width={10} height={18} fill={colors.white} />
    </View>
  </TileFrame>
);

/**
 * TileFrame applies the tile style after its own, so this radius and ground win over the variant's
 * and the theme's.
 */
const styles = StyleSheet.create({
  // The white text can be read before the picture has loaded.
  tile: { justifyContent: 'flex-end', borderRadius: 12, backgroundColor: colors.midnightLight },
  row: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  texts: { flex: 1, gap: 4 },
  label: { fontSize: ResponsiveSize(14) },
});
