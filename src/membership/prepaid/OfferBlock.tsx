import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { icon } from '@/ui/icons/drawing';
import { useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { Slogan } from '../sales/PassBreakdown';
import { DollarIcon } from '../sales/ringIcons';
import { PageTitle, SheetOverMap } from './pageParts';

const NavigationIcon = icon({
  size: [34, 32],
  fill: colors.yellow,
  lines: 'M2 7l10-4 10 4 10-4v22l-10 4-10-4-10 4zM12 3v22M22 7v22',
  weight: 2.2,
});

const TableIcon = icon({
  size: [32, 32],
  fill: colors.yellow,
  lines: 'M11 2h10a4 4 0 0 1 4 4v20a4 4 0 0 1-4 4H11a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4z',
  solid: 'M14.2 25a1.8 1.8 0 1 1 3.6 0 1.8 1.8 0 0 1-3.6 0z',
  weight: 2.2,
});

/** Three reasons to pay ahead. */
export function OfferBlock({ bonus }: { bonus: number }) {
  const isLight = useTheme().type === 'light';
  return (
    <SheetOverMap style={styles.block}>
      <Slogan center color={isLight ? 'secondaryTextColor' : 'accentColor'}>
        REWARD YOUR GOOD TASTE
      </Slogan>
      <PageTitle mb={6}>{'It pays to support your\nfavorite restaurants'}</PageTitle>
      <OfferItem
        icon={<DollarIcon fill={colors.yellow} />}
        title={`Up to ${formatCurrency(bonus, false)} free`}
        description="Increase your spending power to dine out"
      />
      <OfferItem
        icon={<NavigationIcon />}
        title="Thousands of top restaurants"
        description="Explore the best restaurants, cafes & bars"
      />
      <OfferItem
        icon={<TableIcon />}
        title="Easiest way to pay"
        description="Seamlessly pay your bill after your meal"
      />
    </SheetOverMap>
  );
}

const OfferItem = (item: { icon: ReactNode; title: string; description: string }) => (
  <View style={styles.item}>
    <View style={styles.icon}>{item.icon}</View>
    <View style={styles.texts}>
      <Heading>{item.title}</Heading>
      <InfoText color="secondaryTextColor" style={styles.description}>
        {item.description}
      </InfoText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingTop: 8, paddingBottom: 104 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginTop: 24,
    marginHorizontal: 32,
  },
  icon: { width: 34, alignItems: 'center' },
  texts: { flex: 1, gap: 4 },
  description: { lineHeight: 18 },
});
