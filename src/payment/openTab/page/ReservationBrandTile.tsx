import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Brand, Location } from '@/domain/entities';
import { Image } from '@/ui/Image';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, SubText } from '@/ui/typography';

type ReservationBrandTileProps = {
  location: Location;
  brand?: Brand;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The restaurant that a tab or a table is for. */
export function ReservationBrandTile({
  location,
  brand = location.getBrand(),
  containerStyle,
}: ReservationBrandTileProps) {
  const { mediumGrey } = useTheme();
  const { street, city, stateCode } = location.location;
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={[styles.picture, { backgroundColor: mediumGrey }]}>
        <Image source={brand?.header} style={StyleSheet.absoluteFill} />
        <View style={styles.shade} />
        {brand?.logo.dark ? (
          <Image source={brand.logo.dark} contentFit="contain" style={styles.logo} />
        ) : (
          <SubText center color="white" numberOfLines={3} style={styles.name}>
            {brand?.name}
          </SubText>
        )}
      </View>
      <View style={styles.lines}>
        <Heading>{location.name}</Heading>
        <InfoText color="secondaryTextColor" style={styles.address}>
          {[street, city, stateCode].filter(Boolean).join(', ')}
        </InfoText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  picture: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'black', opacity: 0.35 },
  logo: { width: 52, height: 52 },
  name: { paddingHorizontal: 4, fontFamily: fonts.extrabold },
  lines: { flex: 1, gap: spacing.tiny },
  address: { lineHeight: 18 },
});
