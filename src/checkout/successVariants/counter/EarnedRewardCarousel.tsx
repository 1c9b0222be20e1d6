/*
 * Names a treat that the balance would buy, above a looping strip of nearby brands. The balance
 * picks the treat and also goes into the subtitle, next to the count of locations. The brands come
 * from useNearbyBrands, which has none without a position, and then the whole card is left out.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { colors, hexWithOpacity } from '@/core/colors';
import type { Money } from '@/core/money';
import { universalLocationsCount } from '@/domain/labels';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { InfoText, SectionTitle } from '@/ui/typography';
import { useNearbyBrands } from '../nearbyRestaurants';
import { SIDE_MARGIN } from '../variantProps';
import { getRewardLabel, rewardSubtitle } from './rewardTexts';

/**
 * Kept outside the component, so the carousel gets the same object on each render.
 */
const tiles = { tileWidth: 99, tileHeight: 99, tileMargin: 8, tileRadius: 8 };

/** The balance as a treat, over restaurants nearby that drift by. Nothing in it can be pressed. */
export function EarnedRewardCarousel({ balance }: { balance: Money }) {
  const { type, tileAccent } = useTheme();
  const brands = useNearbyBrands();
  const label = getRewardLabel(balance.value);
  const locationCount = universalLocationsCount();
  // Stands after the hooks, which have to run in the same order on every render. A balance under 1
  // has no label.
  if (!label || brands.length === 0 || locationCount === 0) return null;

  const ground = type === 'light' ? tileAccent : colors.midnightDark;
  // The ground's own colour at zero opacity, so the fades change in opacity and not in hue.
  const clear = hexWithOpacity(ground, 0);
  return (
    <View style={[styles.card, { backgroundColor: ground }]}>
      <LinearGradient colors={[clear, ground]} style={[styles.fade, styles.above]} />
      <View style={styles.texts}>
        <SectionTitle accessibilityRole="header" style={styles.heading}>
          You've earned enough for a{' '}
          <SectionTitle color="yellow" style={styles.heading}>
            {label}
          </SectionTitle>
        </SectionTitle>
        <InfoText mt={6} color="secondaryTextColor" style={styles.subtitle}>
          {rewardSubtitle(balance, locationCount)}
        </InfoText>
      </View>
      <BrandCarousel brands={brands} speed={2000} loop tileDimensions={tiles} />
      <LinearGradient colors={[ground, clear]} style={[styles.fade, styles.below]} />
    </View>
  );
}

/**
 * The fades lie outside the card, from its edges outwards, and the upper one takes 36 of the 40
 * margin above. The negative side margin widens the card by SIDE_MARGIN on both sides.
 */
const styles = StyleSheet.create({
  card: { marginTop: 40, marginHorizontal: -SIDE_MARGIN, paddingTop: 20, paddingBottom: 60 },
  fade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  above: { top: -36, height: 36 },
  below: { bottom: -60, height: 60 },
  texts: { marginHorizontal: 20, marginBottom: 16 },
  heading: { lineHeight: ResponsiveSize(26) },
  subtitle: { lineHeight: ResponsiveSize(20) },
});
