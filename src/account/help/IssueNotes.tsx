import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FormTextField } from '@/ui/fields/FormTextField';

/** The large field in which the member tells what happened. */
export const IssueNotes = (field: ComponentProps<typeof FormTextField>) => (
  <FormTextField
    accessibilityLabel="Tell us about your issue"
    placeholder="Tell us about your issue…"
    largeField
    multiline
    style={styles.frame}
    inputStyle={styles.input}
    {...field}
  />
);

const styles = StyleSheet.create({
  frame: { height: 'auto', minHeight: 150 },
  // On phones the input grows with its text.
  input: { minHeight: 124 },
});
