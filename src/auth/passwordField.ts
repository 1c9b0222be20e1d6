import type { ComponentProps } from 'react';
import type { TextInput } from '@/ui/fields/TextInput';

/** What all password fields have in common. The rules are for the phone's own suggestions. */
export const passwordField = {
  secureTextEntry: true,
  autoCapitalize: 'none',
  autoCorrect: false,
  passwordRules: 'minlength: 8; required: lower; required: upper; required: digit;',
} satisfies ComponentProps<typeof TextInput>;
