import type { ComponentProps } from 'react';
import { formatCurrency, type Money } from '@/core/money';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useTheme } from '@/ui/theme';

type PayBillButtonProps = ComponentProps<typeof KeyboardAvoidButton> & {
  transaction: { totalCardCharges: Money };
};

/** It names what goes on the card. */
export function PayBillButton({ transaction, ...button }: PayBillButtonProps) {
  const { accentTextColor } = useTheme();
  const label = `Pay ${formatCurrency(transaction.totalCardCharges)}`;
  return <KeyboardAvoidButton {...button} label={label} textStyle={{ color: accentTextColor }} />;
}
