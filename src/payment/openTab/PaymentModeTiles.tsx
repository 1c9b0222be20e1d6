import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { PaymentOptionTile } from '@/funds/cards/PaymentOptionTile';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { cardModeDetail } from './cardModeDetail';
import type { PaymentMode } from './openTabService';

/** What the member has that could pay before the card does. */
type PaymentMeans = { balance: Money; cashBack: Money; hasRewards: boolean };

export const paymentModesHint = ({ balance, cashBack, hasRewards }: PaymentMeans) =>
  balance.value > 0 || cashBack.value > 0 || hasRewards
    ? 'Choose one per visit'
    : 'No rewards eligible';

type PaymentModeTilesProps = {
  means: PaymentMeans;
  value?: PaymentMode;
  onChange: (mode: PaymentMode) => void;
};

/** The ways to pay a bill whose amount isn't known yet. */
export function PaymentModeTiles({ means, value, onChange }: PaymentModeTilesProps) {
  const { balance, cashBack, hasRewards } = means;
  const { maxCreditBackLabel } = useCashAccount();
  const tile = (mode: PaymentMode, text: string, subText: string) => (
    <PaymentOptionTile
      text={text}
      subText={subText}
      isSelected={mode === value}
      onPress={() => onChange(mode)}
    />
  );
  return (
    <View role="radiogroup" aria-label="Rewards & Balances" style={styles.tiles}>
      {balance.value > 0 &&
        tile('balance', 'Use my Savora Cash', `${formatCurrency(balance)} available`)}
      {cashBack.value > 0 &&
        tile('cashback', 'Use my Savora Cashback', `${formatCurrency(cashBack)} available`)}
      {hasRewards &&
        tile('offer', 'Apply available rewards', 'Remaining bill will be charged to your card')}
      {tile('overspend', 'Charge full bill to card', cardModeDetail(maxCreditBackLabel))}
    </View>
  );
}

const styles = StyleSheet.create({ tiles: { alignSelf: 'stretch', gap: 8 } });
