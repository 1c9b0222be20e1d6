import type { ComponentProps } from 'react';
import { formatCurrency } from '@/core/money';
import { useObserved } from '@/core/observable';
import type { Payable } from '@/payment/transaction/payable';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useTheme } from '@/ui/theme';

type PayBillButtonProps = ComponentProps<typeof KeyboardAvoidButton> & {
  transaction: Pick<Payable, 'totalCardCharges' | 'lock'>;
};

/** It names what goes on the card. While a payment is under way it is busy, whoever has started that. */
export function PayBillButton({ transaction, loading, ...button }: PayBillButtonProps) {
  const { accentTextColor } = useTheme();
  const isPaying = useObserved(transaction.lock.state) === 'busy';
  const label = `Pay ${formatCurrency(transaction.totalCardCharges)}`;
  return (
    <KeyboardAvoidButton
      {...button}
      label={label}
      loading={loading || isPaying}
      textStyle={{ color: accentTextColor }}
    />
  );
}
