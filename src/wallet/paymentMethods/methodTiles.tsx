import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import type { PaymentMethod } from '@/store/records/user';
import { ChevronRightIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { MethodRow, methodLines } from './MethodRow';

type WalletPaymentMethodTileProps = {
  method: PaymentMethod;
  onPress?: (method: PaymentMethod) => void;
};

export const WalletPaymentMethodTile = ({ method, onPress }: WalletPaymentMethodTileProps) => (
  <Tile
    {...methodLines(method)}
    accessibilityHint={onPress && 'Tap to view details'}
    onPress={onPress && (() => onPress(method))}
  />
);

export const AddPaymentMethodTile = ({ onPress }: { onPress: () => void }) => (
  <Tile
    label="Add Payment Method"
    accessibilityLabel="Add Payment Method"
    accessibilityHint="Tap to add a payment method"
    onPress={onPress}
  />
);

function Tile(row: ComponentProps<typeof MethodRow>) {
  const { fontColor, separatorColor } = useTheme();
  return (
    <MethodRow
      {...row}
      chevron={<ChevronRightIcon fill={fontColor} />}
      style={[styles.tile, { borderColor: separatorColor }]}
    />
  );
}

const styles = StyleSheet.create({ tile: { borderWidth: 1, borderRadius: 16 } });
