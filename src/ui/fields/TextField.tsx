import type { ComponentProps } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { fonts, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { applyMask } from './inputMask';
import { TextInput } from './TextInput';

export type TextFieldProps = ComponentProps<typeof TextInput> & {
  /** Shapes what is typed: see `applyMask`. */
  mask?: string;
  /** Receives the text as it is shown. */
  onChangeValue?: (text: string) => void;
};

/** The text input of all forms, without their frame. */
export function TextField({
  mask,
  onChange,
  onChangeText,
  onChangeValue,
  style,
  ...input
}: TextFieldProps) {
  const { fontColor, placeholderColor } = useTheme();
  // A phone's keyboard suggests an address with a blank behind it. A browser drops that by itself.
  const isEmail = input.keyboardType === 'email-address';
  return (
    <TextInput
      placeholderTextColor={placeholderColor}
      {...input}
      onChange={(event) => {
        if (mask && Platform.OS === 'web') keepCaret(event.target as unknown as HTMLInputElement);
        onChange?.(event);
      }}
      onChangeText={(typed) => {
        const text = mask ? applyMask(mask, typed, input.value) : isEmail ? typed.trim() : typed;
        onChangeText?.(text);
        onChangeValue?.(text);
      }}
      style={[styles.input, { color: fontColor }, style]}
    />
  );
}

/** A browser moves the caret to the end whenever the text becomes another than the typed one. */
function keepCaret(input: HTMLInputElement) {
  const fromEnd = input.value.length - (input.selectionEnd ?? input.value.length);
  queueMicrotask(() => {
    const place = input.value.length - fromEnd;
    input.setSelectionRange(place, place);
  });
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    fontFamily: fonts.medium,
    fontSize: ResponsiveSize(16),
    ...Platform.select({
      // Its input begins a little further in.
      android: { marginLeft: -5, paddingVertical: 0 },
      // The frame shows the focus.
      web: { outlineStyle: 'none' } as object,
    }),
  },
});
