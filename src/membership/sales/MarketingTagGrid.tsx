import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { icon } from '@/ui/icons/drawing';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

/** A rosette of six petals. */
const MichelinLogo = icon({
  size: [18, 18],
  fill: '#E5484D',
  lines:
    'M7.2 5.9A2.9 2.9 0 1 1 10.8 5.9A2.9 2.9 0 1 1 12.6 9A2.9 2.9 0 1 1 10.8 12.1A2.9 2.9 0 1 1 7.2 12.1A2.9 2.9 0 1 1 5.4 9A2.9 2.9 0 1 1 7.2 5.9z',
  weight: 1.4,
});

/** A glimpse of what there is: its rows run past the screen's edges. */
export const MarketingTagGrid = () => (
  <View style={styles.grid}>
    <View style={styles.row}>
      <Tag name="Barbecue" />
      <Tag name="Tasting Menus" />
      <Tag name="Michelin Starred" icon={<MichelinLogo />} />
      <Tag name="Fine Dining" />
      <Tag name="Latin/Spanish" />
    </View>
    <View style={[styles.row, styles.indented]}>
      <Tag name="Grab and Go" />
      <Tag name="Live Music Events" />
      <Tag name="Cocktail Bars" />
      <Tag name="Quiet Cafes" />
    </View>
  </View>
);

const Tag = (tag: { name: string; icon?: ReactNode }) => (
  <View style={[styles.tag, { backgroundColor: useTheme().tileColor }]}>
    {tag.icon}
    <InfoText>{tag.name}</InfoText>
  </View>
);

const styles = StyleSheet.create({
  grid: { width: '100%', alignItems: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row' },
  indented: { marginLeft: 70 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minWidth: 140,
    height: 36,
    margin: 5,
    paddingHorizontal: 10,
    borderRadius: 6,
  },
});
