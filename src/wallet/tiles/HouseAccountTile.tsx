import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import type { Brand, BrandGroup } from '@/domain/entities';
import { BrandList } from '@/locations/tiles/BrandList';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { CardTitle, InfoText } from '@/ui/typography';

type HouseAccountTileProps = Omit<ComponentProps<typeof Touchable>, 'onPress'> & {
  group: BrandGroup;
  onPress: (group: BrandGroup) => void;
  onBrandPress?: (brand: Brand, group: BrandGroup) => void;
};

/** The balance at one group, and the brands where it can be spent. */
export function HouseAccountTile({
  group,
  onPress,
  onBrandPress,
  style,
  ...touchable
}: HouseAccountTileProps) {
  const { separatorColor: borderColor } = useTheme();
  return (
    <View style={[styles.card, { borderColor }, style]}>
      <Touchable
        accessibilityRole="button"
        {...touchable}
        onPress={() => onPress(group)}
        style={styles.top}
      >
        <Image source={group.logo} contentFit="contain" style={styles.logo} />
        <View style={styles.texts}>
          <CardTitle>{formatCurrency(group.balance)}</CardTitle>
          <InfoText opacity={0.6} style={styles.line}>
            {`${group.name} • ${group.locationsLength} Locations`}
          </InfoText>
        </View>
      </Touchable>
      {group.brands.length > 1 && (
        <BrandList
          brands={group.brands}
          showChevron
          showBrandTags
          hideLocations
          onPress={onBrandPress && ((brand) => onBrandPress(brand, group))}
          style={[styles.brands, { borderColor }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.screenPadding,
    borderRadius: 16,
    // The card cuts off what stands out.
    outlineOffset: -4,
  },
  logo: { width: 64, height: 64 },
  texts: { flex: 1, alignItems: 'flex-end', gap: 6 },
  line: { lineHeight: 18, textAlign: 'right' },
  brands: { borderTopWidth: 1 },
});
