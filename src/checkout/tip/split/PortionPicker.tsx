import { View } from 'react-native';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { CurrencyFormField } from '@/ui/fields/CurrencyField';
import { parseCurrencyInput } from '@/ui/fields/currencyInput';
import { OptionButton, OptionButtonRow, OptionButtonText } from '../selector/optionButtons';
import { contributionError } from '../tipStep';
import { billShares } from './billShares';

type PortionPickerProps = {
  transaction: CheckoutTransaction;
  onChange: (amount: number) => void;
  /** Else a share that is more than the rest of the bill pays that rest. */
  disablesLargeShares?: boolean;
};

/** The member's part of a bill: typed, or chosen as a share. */
export function PortionPicker({ transaction, onChange, disablesLargeShares }: PortionPickerProps) {
  // A split starts with all that is left to pay. The field shows it, since going on would pay it.
  const { ticket, partialContribution: portion } = transaction;
  if (!ticket || portion === undefined) return null;
  const remaining = ticket.billRemaining.value;
  /** An emptied field is a portion of nothing, with which nobody goes on. */
  const enter = (amount: number | null) => onChange(amount ?? 0);

  return (
    <View>
      <CurrencyFormField
        label="Bill Portion"
        placeholder="$0.00"
        returnKeyType="done"
        value={parseCurrencyInput(portion)}
        validationError={contributionError(transaction)}
        onChangeValue={({ value }) => enter(value)}
        onBlur={() => {
          if (portion > remaining) enter(remaining);
        }}
      />
      <OptionButtonRow>
        {billShares(ticket).map(({ label, value, payable, isTooMuch }) => {
          const look = { active: value === portion, disabled: disablesLargeShares && isTooMuch };
          return (
            <OptionButton
              key={label}
              {...look}
              testID="TipPresetButton"
              accessibilityLabel={`Pay ${label} of the bill`}
              onPress={() => enter(payable)}
            >
              <OptionButtonText {...look}>{label}</OptionButtonText>
            </OptionButton>
          );
        })}
      </OptionButtonRow>
    </View>
  );
}
