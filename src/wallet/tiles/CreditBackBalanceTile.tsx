import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { formatCurrency } from '@/core/money';
import { useCreditBackHistory } from '@/funds/cash/creditBackQuery';
import { useModal } from '@/ui/modals/useModal';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, Title } from '@/ui/typography';
import { WalletTileContainer } from './WalletTile';

/** Shows only while there is credit back to spend. */
export function CreditBackBalanceTile({
  style,
  ...touchable
}: ComponentProps<typeof WalletTileContainer>) {
  const { balance } = useCreditBackHistory();
  const { openModal } = useModal();
  if (balance.value === 0) return null;
  return (
    <WalletTileContainer
      onPress={() => openModal('CreditBackBalance')}
      {...touchable}
      style={[styles.tile, style]}
    >
      <InfoText color="accentColor" style={styles.caption}>
        SAVORA CASH BACK
      </InfoText>
      <Title style={styles.balance}>{formatCurrency(balance)}</Title>
    </WalletTileContainer>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 4 },
  caption: { fontFamily: fonts.bold },
  balance: { fontSize: ResponsiveSize(36), lineHeight: ResponsiveSize(42) },
});
