import { useState } from 'react';
import { View } from 'react-native';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { CurrencyFormField } from '@/ui/fields/CurrencyField';
import { noAmount, parseCurrencyInput } from '@/ui/fields/currencyInput';
import { OptionButton, OptionButtonRow, OptionButtonText } from '../selector/optionButtons';
import { contributionError } from '../tipStep';
import { billShares } from './billShares';

type PortionPickerProps = {
  transaction: CheckoutTransaction;
  /** Gets nothing when the field is emptied. */
  onChange: (amount: number | undefined) => void;
  /** Else a share that is more than the rest of the bill pays that rest. */
  disablesLargeShares?: boolean;
};

/** The member's part of a bill: typed, or chosen as a share. */
export function PortionPicker({ transaction, onChange, disablesLargeShares }: PortionPickerProps) {
  const { ticket, partialContribution } = transaction;
  // The field starts empty, though a split starts with all that is left to pay.
  const [hasEntered, setEntered] = useState(false);
  if (!ticket) return null;
  const remaining = ticket.billRemaining.value;
  const portion = hasEntered || partialContribution !== remaining ? partialContribution : undefined;

  function enter(amount: number | null) {
    setEntered(true);
    onChange(amount ?? undefined);
  }

  return (
    <View>
      <CurrencyFormField
        label="Bill Portion"
        placeholder="$0.00"
        returnKeyType="done"
        value={portion === undefined ? noAmount : parseCurrencyInput(portion)}
        validationError={contributionError(transaction)}
        onChangeValue={({ value }) => enter(value)}
        onBlur={() => {
          if (portion && portion > remaining) enter(remaining);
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
