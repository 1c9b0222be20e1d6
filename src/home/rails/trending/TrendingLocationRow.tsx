import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Location } from '@/domain/entities';
import { selectBrand, useSelector } from '@/domain/selectors';
import { useNextCashBackPeriodForLocation } from '@/domain/wallet/creditBack';
import { trendingBadge } from '@/home/feed/badgeRules';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText } from '@/ui/typography';
import { RowBadge, toCardBadge } from '../card/BadgePill';
import { trendingTagLine } from '../card/cardContent';
import { LocationFacts } from '../card/LocationFacts';

type RowProps = { location: Location; onPress: (location: Location) => void };

export const TrendingLocationRow = memo(function TrendingLocationRow({
  location,
  onPress,
}: RowProps) {
  const { tileColor } = useTheme();
  const brand = useSelector((state) => selectBrand(state, location.brandSlug));
  const nextRate = useNextCashBackPeriodForLocation(location)?.rate;
  const badge = trendingBadge({ brand, nextRate });
  const tagLine = trendingTagLine(location);
  return (
    <Touchable
      testID="TrendingLocationRow"
      accessibilityRole="button"
      onPress={() => onPress(location)}
      style={styles.row}
    >
      {brand?.header && (
        <Image source={brand.header} style={[styles.picture, { backgroundColor: tileColor }]} />
      )}
      <View style={styles.lines}>
        <View style={styles.firstLine}>
          <BaseText numberOfLines={1} style={styles.name}>
            {location.name}
          </BaseText>
          {badge && <RowBadge {...toCardBadge(badge)} />}
        </View>
        {tagLine !== '' && (
          <InfoText numberOfLines={1} color="secondaryTextColor">
            {tagLine}
          </InfoText>
        )}
        <LocationFacts location={location} on="row" />
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 77 },
  picture: { width: 77, height: 77, borderRadius: 8 },
  lines: { flex: 1, gap: 5 },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontFamily: fonts.bold, fontSize: ResponsiveSize(17), lineHeight: 19 },
});
