import { type Ref, useState } from 'react';
import { type BasicFormFieldProps, type FieldHandle, FormTextField } from '../fields/FormTextField';
import { dateFormat, dateFormatError } from '../fields/validators';
import { isCompleteDate, readDateEntry } from './dateEntry';

type DateInputFieldProps = Omit<
  BasicFormFieldProps,
  'mask' | 'keyboardType' | 'placeholder' | 'onChangeValue' | 'inputRef'
> & {
  /** The text as it was typed. */
  value?: string;
  /** Receives the date in ISO order, then the text. */
  onChangeValue: (date: string, text: string) => void;
  setValidationError: (error: string) => void;
  country: string;
  disableFutureDates?: boolean;
  required?: boolean;
  ref?: Ref<FieldHandle>;
};

/** A birthday, checked while it is typed. */
export function DateInputField({
  value = '',
  onChangeValue,
  setValidationError,
  country,
  disableFutureDates,
  required,
  onBlur,
  ...field
}: DateInputFieldProps) {
  // A date that can't stand never reaches the form, but the member still reads what they typed.
  const [refused, setRefused] = useState<{ text: string; inPlaceOf: string }>();
  const shown = refused?.inPlaceOf === value ? refused.text : value;

  function change(text: string) {
    const entry = readDateEntry({ text, country, disableFutureDates });
    setRefused(entry.error ? { text, inPlaceOf: value } : undefined);
    if (entry.error) setValidationError(entry.error);
    else onChangeValue(entry.value ?? '', text);
  }

  return (
    <FormTextField
      {...field}
      mask="[00]/[00]/[0000]"
      keyboardType="numeric"
      placeholder={dateFormat(country)}
      value={shown}
      onChangeValue={change}
      onBlur={(event) => {
        if (!isCompleteDate(shown) && (shown || required))
          setValidationError(dateFormatError(country));
        onBlur?.(event);
      }}
    />
  );
}
