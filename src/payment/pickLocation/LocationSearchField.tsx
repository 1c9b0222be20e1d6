import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SearchIcon } from '@/ui/icons';
import { spacing } from '@/ui/theme';

export const LocationSearchField = (field: ComponentProps<typeof FormTextField>) => (
  <FormTextField
    icon={SearchIcon}
    accessibilityLabel={field.placeholder}
    returnKeyType="search"
    autoCorrect={false}
    containerStyle={styles.field}
    {...field}
  />
);

const styles = StyleSheet.create({
  field: {
    marginHorizontal: spacing.screenPadding,
    marginTop: spacing.screenPadding,
    marginBottom: 8,
  },
});
