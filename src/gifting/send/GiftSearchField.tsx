import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SearchIcon } from '@/ui/icons';
import { spacing } from '@/ui/theme';

/** It holds its own text: the search takes that only after a pause. */
export function GiftSearchField({ onSearch }: { onSearch: (text: string) => void }) {
  const [text, setText] = useState('');
  return (
    <FormTextField
      icon={SearchIcon}
      placeholder="Search for a restaurant or city"
      accessibilityLabel="Search for a restaurant or city"
      returnKeyType="search"
      value={text}
      onChangeValue={(typed) => {
        setText(typed);
        onSearch(typed);
      }}
      containerStyle={styles.field}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    marginTop: spacing.screenPadding,
    marginBottom: 4,
    marginHorizontal: spacing.screenPadding,
  },
});
