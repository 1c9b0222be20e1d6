import { StyleSheet, View } from 'react-native';
import { CaretDownIcon } from '@/ui/icons/arrows';
import { PercentageBubbleIcon } from '@/ui/icons/money';
import { MapIcon, StoreIconV2 } from '@/ui/icons/places';
import { Seperator, SeperatorArea } from '@/ui/layout/separators';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import type { ExploreSheetLocations } from '../query/useExploreSheetLocations';

type MapListBannerProps = { type: ExploreSheetLocations['bannerType']; label?: string };

const icons = { outsideMap: MapIcon, creditback: PercentageBubbleIcon, suggestion: StoreIconV2 };

/** Stands before the second group of results, and tells what they are. */
export function MapListBanner({ type, label }: MapListBannerProps) {
  const { yellow, separatorColor } = useTheme();
  const Icon = icons[type];
  return (
    <View testID="mapListBanner" style={styles.banner}>
      <SeperatorArea style={styles.above}>
        <Seperator />
        <Icon width={24} height={24} fill={yellow} />
        <Seperator />
      </SeperatorArea>
      <Heading center mt={6} mb={12}>
        {label ?? (type === 'outsideMap' ? 'Outside map area' : 'Other suggestions')}
      </Heading>
      <SeperatorArea style={styles.below}>
        <Seperator />
        <CaretDownIcon fill={separatorColor} />
        <Seperator />
      </SeperatorArea>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { padding: spacing.screenPadding, paddingTop: 8 },
  above: { gap: 10 },
  below: { gap: 6 },
});
