import type { ComponentProps } from 'react';
import { TextInput as PlainTextInput } from 'react-native';

/** A text input that, like all text, never grows with the system's text size. */
export const TextInput = (props: ComponentProps<typeof PlainTextInput>) => (
  <PlainTextInput allowFontScaling={false} {...props} />
);
