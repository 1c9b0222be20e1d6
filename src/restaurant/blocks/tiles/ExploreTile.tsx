/*
 * Draws a brand as a pressable tile: a picture under a dark gradient, with the logo for dark
 * backgrounds or else the brand's name in large letters on it, and the name and number of
 * locations below. A press hands the whole brand back to the caller. The sizes are exported, so
 * that a surrounding layout can reckon with them.
 */
import { StyleSheet, View } from 'react-native';
import type { Brand } from '@/domain/entities';
import { locationsLabel } from '@/domain/labels';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { DarkGradient, Overlay } from '@/ui/tiles/pictureLayers';
import { BaseText, Heading, InfoText } from '@/ui/typography';

/**
 * Two fifths of the screen up to 200: a screen 390 wide gives 156, and from 500 on it stays at
 * 200.
 */
export const EXPLORE_TILE_WIDTH = Math.min(200, 0.4 * SCREEN_WIDTH);
export const EXPLORE_TILE_HEIGHT = EXPLORE_TILE_WIDTH;
export const EXPLORE_TILE_FULL_WIDTH = SCREEN_WIDTH - 2 * spacing.screenPadding;

type ExploreTileProps = { brand: Brand; expand?: boolean; onPress: (brand: Brand) => void };

export function ExploreTile({ brand, expand, onPress }: ExploreTileProps) {
  const { tileColor } = useTheme();
  // Expanding changes the width alone. The height stays, and the header's flex takes what the two
  // lines of text leave of it.
  const width = expand ? EXPLORE_TILE_FULL_WIDTH : EXPLORE_TILE_WIDTH;
  // The header is hidden from screen readers because the name in it is repeated as the heading
  // below.
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => onPress(brand)}
      style={[styles.tile, { width }]}
    >
      <View aria-hidden style={[styles.header, { backgroundColor: tileColor }]}>
        <Image source={brand.header} style={StyleSheet.absoluteFill} />
        <Overlay>
          <DarkGradient />
          {brand.logo.dark ? (
            <Image source={brand.logo.dark} contentFit="contain" style={styles.logo} />
          ) : (
            <BaseText center color="white" numberOfLines={3} style={styles.lettering}>
              {brand.name}
            </BaseText>
          )}
        </Overlay>
      </View>
      <Heading numberOfLines={1} style={styles.name}>
        {brand.name}
      </Heading>
      <InfoText mt={3} color="secondaryTextColor">
        {locationsLabel(brand.locations.length)}
      </InfoText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { height: EXPLORE_TILE_HEIGHT, outlineOffset: -2 },
  header: { flex: 1, borderRadius: 16, overflow: 'hidden' },
  logo: { width: '70%', height: '80%' },
  lettering: { marginHorizontal: 16, fontFamily: fonts.extrabold, fontSize: ResponsiveSize(25) },
  name: { maxWidth: '92%', marginTop: 8 },
});
