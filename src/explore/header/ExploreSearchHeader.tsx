import { StyleSheet, View } from 'react-native';
import type { Money } from '@/core/money';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { Bold } from '@/ui/typography';
import {
  ExploreSearchButton,
  type ExploreSearchButtonProps,
  SEARCH_HEADER_HEIGHT,
  usePillStyle,
} from './ExploreSearchButton';
import { formatBalance } from './formatBalance';

type ExploreSearchHeaderProps = ExploreSearchButtonProps & {
  balance: Money;
  /** Is handed the balance in dollars. */
  onBalancePress: (value: number) => void;
};

/** The row above the map: the way to the search and, with a balance, to the wallet. */
export function ExploreSearchHeader({
  balance,
  onBalancePress,
  ...button
}: ExploreSearchHeaderProps) {
  const pill = usePillStyle();
  return (
    <View style={styles.row}>
      <ExploreSearchButton {...button} />
      {balance.value > 0 && (
        <Touchable
          testID="ExploreSearch.BalanceButton"
          accessibilityRole="button"
          accessibilityLabel="View your wallet"
          onPress={() => onBalancePress(balance.value)}
          style={[pill, styles.balance]}
        >
          <Bold style={styles.amount}>{formatBalance(balance)}</Bold>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 8,
    minHeight: SEARCH_HEADER_HEIGHT,
    marginBottom: 8,
    paddingHorizontal: spacing.screenPadding,
  },
  balance: { justifyContent: 'center', paddingHorizontal: 16 },
  amount: { fontSize: 16 },
});
