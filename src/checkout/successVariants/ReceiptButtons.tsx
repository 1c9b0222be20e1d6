import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecieptIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { useHandleViewReceipt } from './useHandleViewReceipt';
import type { PaySuccessVariantProps } from './variantProps';

/** The ways to the proof of the payment, which every variant offers. */
export function ReceiptButtons(props: PaySuccessVariantProps) {
  const { closeModal, response, onWillNavigate, onShowPaymentConfirmation } = props;
  const { fontColor } = useTheme();
  const viewReceipt = useHandleViewReceipt(closeModal, response, onWillNavigate);
  return (
    <View style={styles.buttons}>
      {onShowPaymentConfirmation && (
        <ReceiptButton label="Re-open payment confirmation" onPress={onShowPaymentConfirmation} />
      )}
      <ReceiptButton
        icon={<RecieptIcon width={18} height={18} fill={fontColor} />}
        label="View your receipt"
        onPress={viewReceipt}
      />
    </View>
  );
}

type ReceiptButtonProps = { icon?: ReactNode; label: string; onPress: () => void };

function ReceiptButton({ icon, label, onPress }: ReceiptButtonProps) {
  const { type, borderColor, separatorColor, tileAction } = useTheme();
  const look =
    type === 'light'
      ? { borderColor }
      : { borderColor: separatorColor, backgroundColor: tileAction };
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={[styles.button, look]}>
      {icon}
      <Label>{label}</Label>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 51,
    borderWidth: 1,
    borderRadius: 8,
  },
});
