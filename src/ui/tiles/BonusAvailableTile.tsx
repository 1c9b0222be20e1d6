import { StyleSheet } from 'react-native';
import { formatCurrency, sum } from '@/core/money';
import { NavigationRef } from '@/core/navigation';
import { getAvailableOffers } from '@/domain/storeHooks';
import { ChevronRightIcon } from '../icons/arrows';
import { Touchable } from '../Touchable';
import { spacing, useTheme } from '../theme';
import { Bold, Label } from '../typography';
import { RewardsStar } from './RewardsStar';

/** What the member's offers are worth together. It leads to them, and takes no room without any. */
export function BonusAvailableTile() {
  const { accentColor, backgroundColor, borderColor, fontColor } = useTheme();
  const total = sum(getAvailableOffers().map(({ amount }) => amount));
  if (total.value === 0) return null;
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => NavigationRef.current?.navigate('Rewards', { scrollTo: 'rewards' })}
      style={[styles.row, { backgroundColor, borderColor }]}
    >
      <RewardsStar width={20} fill={accentColor} />
      <Label style={styles.label}>
        <Bold>{formatCurrency(total)}</Bold> in Rewards available
      </Label>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingVertical: 14,
    paddingHorizontal: spacing.screenPadding,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    outlineOffset: -4,
  },
  label: { flex: 1, marginTop: 1, marginLeft: 10 },
});
