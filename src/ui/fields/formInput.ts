import { useState } from 'react';
import { useRefState } from '@/core/hooks/useRefState';

/** True when valid, false when not and there is nothing to say, a text when there is. */
export type Validation = boolean | string | undefined;
export type Validator = (value: string) => Validation;

export type TextInputRecord = ReturnType<typeof useTextInput>;

const passes = (result: Validation) => typeof result !== 'string' && result !== false;

/** The value of a form's field, and whether it holds. */
export function useTextInput(
  initialValue = '',
  validator?: Validator,
  { validateOnType }: { validateOnType?: boolean } = { validateOnType: true },
) {
  const [value, setValue, valueRef] = useRefState(initialValue);
  const [maskedValue, setMaskedValue] = useState(initialValue);
  const [hasError, setHasError] = useState(false);
  const [validationError, setValidationError] = useState<string>();
  const [, setValidationEnabled, validationEnabled] = useRefState(true);

  const checkValidation = (checked = valueRef.current) => {
    if (!validationEnabled.current || !validator) return true;
    const result = validator(checked);
    if (typeof result === 'string') setValidationError(result);
    setHasError(typeof result === 'string');
    return passes(result);
  };

  return {
    value,
    /** The same value, for code that runs before the next drawing. */
    valueRef,
    /** The value as the field shows it. */
    maskedValue,
    onChangeValue(next: string, shown = next) {
      setValue(next);
      setMaskedValue(shown);
      setHasError(false);
      setValidationError(undefined);
      if (validateOnType) checkValidation(next);
    },
    invalid: hasError || Boolean(validationError),
    validationError,
    setValidationError,
    /** Runs the validator and shows what it says. */
    checkValidation,
    /** Runs the validator and shows nothing. */
    isInputValid: () => !validator || passes(validator(valueRef.current)),
    setValidationEnabled: (enabled: boolean) => setValidationEnabled(enabled),
  };
}

/** Whether a form may be sent. Runs the validators and shows nothing. */
export const validateAllInputs = (inputs: Pick<TextInputRecord, 'isInputValid'>[]) =>
  inputs.every((input) => input.isInputValid());

/** The same test, by the name that event handlers call it. */
export const validateAllInputsInline = validateAllInputs;
