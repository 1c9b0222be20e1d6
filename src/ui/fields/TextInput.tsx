import type { ComponentPropsWithRef } from 'react';
import { TextInput as PlainTextInput, Platform, type TextInputEndEditingEvent } from 'react-native';

/** A text input that, like all text, never grows with the system's text size. */
export const TextInput = ({
  onBlur,
  onEndEditing,
  ...props
}: ComponentPropsWithRef<typeof PlainTextInput>) => (
  <PlainTextInput
    allowFontScaling={false}
    {...props}
    onEndEditing={onEndEditing}
    onBlur={(event) => {
      onBlur?.(event);
      // Only phones tell by themselves that editing has ended.
      if (Platform.OS === 'web') onEndEditing?.(event as unknown as TextInputEndEditingEvent);
    }}
  />
);
