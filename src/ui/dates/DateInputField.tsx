import type { Ref } from 'react';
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
export const DateInputField = ({
  value = '',
  onChangeValue,
  setValidationError,
  country,
  disableFutureDates,
  required,
  onBlur,
  ...field
}: DateInputFieldProps) => (
  <FormTextField
    {...field}
    mask="[00]/[00]/[0000]"
    keyboardType="numeric"
    placeholder={dateFormat(country)}
    value={value}
    onChangeValue={(text) => {
      const entry = readDateEntry({ text, country, disableFutureDates });
      if (entry.error) setValidationError(entry.error);
      else onChangeValue(entry.value ?? '', text);
    }}
    onBlur={(event) => {
      if (!isCompleteDate(value) && (value || required))
        setValidationError(dateFormatError(country));
      onBlur?.(event);
    }}
  />
);
