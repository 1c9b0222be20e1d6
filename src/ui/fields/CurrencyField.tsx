import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { now } from '@/core/clock';
import { formatCurrency } from '@/core/money';
import { fonts, useTheme } from '../theme';
import {
  amountTyping,
  type CurrencyInputValue,
  noAmount,
  parseCurrencyInput,
} from './currencyInput';
import { BasicFormField, type BasicFormFieldProps, type FieldHandle } from './FormTextField';
import { TextField, type TextFieldProps } from './TextField';

type CurrencyFieldProps = Omit<TextFieldProps, 'value' | 'onChangeValue' | 'mask'> & {
  value?: CurrencyInputValue;
  onChangeValue?: (value: CurrencyInputValue) => void;
};

const DOUBLE_TAP = 200;

/** A browser's input knows no "press in". */
const pressIn = Platform.OS === 'web' ? 'onPointerDown' : 'onPressIn';

/** The input for an amount of money, without a frame. */
export function CurrencyField({
  value: { value } = noAmount,
  onChangeValue,
  onFocus,
  onBlur,
  ...input
}: CurrencyFieldProps) {
  const { placeholderColor } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const [typing] = useState(amountTyping);
  const pressedAt = useRef(0);

  function startOrClear() {
    if (!isFocused && input.editable) onChangeValue?.(parseCurrencyInput(0));
    if (isFocused && now() - pressedAt.current < DOUBLE_TAP) onChangeValue?.(noAmount);
    pressedAt.current = now();
  }

  const text = isFocused || value !== null ? formatCurrency(value) : '';
  useLayoutEffect(() => typing.show(text, isFocused), [typing, text, isFocused]);

  return (
    <TextField
      {...input}
      {...{ [pressIn]: startOrClear }}
      {...caretAtEnd(text)}
      value={text}
      keyboardType="number-pad"
      placeholderTextColor={placeholderColor}
      onChangeValue={(typed) => onChangeValue?.(typing.type(typed))}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}

/** Digits come in from the right: typed before "$0.00", 125 would make $1,250.00. */
function caretAtEnd({ length }: string): TextFieldProps {
  if (Platform.OS !== 'web') return { selection: { start: length, end: length } };
  return {
    onSelectionChange({ target, nativeEvent: { selection } }) {
      const input = target as unknown as HTMLInputElement;
      const end = input.value.length;
      if (selection.start === selection.end) input.setSelectionRange(end, end);
    },
  };
}

type CurrencyFormFieldProps = Omit<
  BasicFormFieldProps<CurrencyInputValue>,
  'field' | 'inputRef'
> & {
  ref?: Ref<FieldHandle>;
};

/** The labelled field for an amount of money. */
export const CurrencyFormField = ({ ref, inputStyle, ...field }: CurrencyFormFieldProps) => (
  <BasicFormField
    {...field}
    field={CurrencyField}
    inputRef={ref}
    inputStyle={[styles.amount, inputStyle]}
  />
);

const styles = StyleSheet.create({ amount: { fontFamily: fonts.bold } });
