import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { getBrandsTimestamp, getExploreableBrandCount } from '@/domain/storeHooks';
import type { UserStats } from '@/store/records/user';
import { useTheme } from '@/ui/theme';
import { Heading, SubText } from '@/ui/typography';

/** What the member has made of the network so far. */
export function MemberFigures({ stats }: { stats?: UserStats }) {
  const { separatorColor } = useTheme();
  const { billsPaidCount = 0, visitedLocationsCount = 0, totalSavings = 0 } = stats ?? {};
  // Without the catalog nobody knows how many there are.
  const explorable = getBrandsTimestamp() > 0 ? getExploreableBrandCount() : 0;
  const ofAll = explorable > 0 ? ` out of ${explorable}` : '';
  const savings = formatCurrency(totalSavings, false);
  const rule = <View style={[styles.rule, { backgroundColor: separatorColor }]} />;
  return (
    <View style={styles.row}>
      <Figure caption="Checks Paid" label={`${billsPaidCount} checks paid`}>
        {billsPaidCount}
      </Figure>
      {rule}
      <Figure
        caption="Locations Visited"
        label={`${visitedLocationsCount}${ofAll} locations on Savora visited`}
      >
        {visitedLocationsCount}
        {explorable > 0 && <Text style={styles.total}>/{explorable.toLocaleString()}</Text>}
      </Figure>
      {rule}
      <Figure caption="Total Saved" label={`${savings} in total savings`}>
        {savings}
      </Figure>
    </View>
  );
}

type FigureProps = { caption: string; label: string; children: ReactNode };

const Figure = ({ caption, label, children }: FigureProps) => (
  <View accessible role="group" accessibilityLabel={label} style={styles.figure}>
    <Heading numberOfLines={1} adjustsFontSizeToFit>
      {children}
    </Heading>
    <SubText opacity={0.48}>{caption}</SubText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 95 },
  figure: { flex: 1, alignItems: 'center', gap: 8 },
  rule: { width: 1, height: 57 },
  total: { color: '#8b878d' },
});
