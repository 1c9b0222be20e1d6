import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { santizeValue } from '@/domain/search/keySearch';
import { Button } from '@/ui/buttons/Button';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SearchIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { spacing, useTheme } from '@/ui/theme';
import { type Option, OptionsSelector } from './OptionsSelector';

declare module '@/ui/modals' {
  interface ModalParams {
    CustomCuisine: {
      /** Of the question that asks. */
      slug: string;
      options: Option[];
      onOptionsAdded: (values: string[]) => void;
    };
  }
}

/** The options that a question's page has no room for. */
export function CustomCuisineModal(props: ModalProps<'CustomCuisine'>) {
  const { options, onOptionsAdded, modalRef, onClose, closeModal } = props;
  const { separatorColor, insets } = useTheme();
  const [search, setSearch] = useState('');
  const [picked, setPicked] = useState<string[]>([]);
  const found = options.filter(({ value }) => santizeValue(value).includes(santizeValue(search)));

  function add() {
    onOptionsAdded(picked);
    closeModal();
  }

  return (
    <Modal modalRef={modalRef} onClose={onClose}>
      <ModalHeader title="More options" closeModal={closeModal} />
      <FormTextField
        icon={SearchIcon}
        placeholder="Search..."
        accessibilityLabel="Search"
        autoCorrect={false}
        returnKeyType="search"
        value={search}
        onChangeValue={setSearch}
        containerStyle={styles.field}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={[styles.area, { borderColor: separatorColor }]}
        contentContainerStyle={styles.chips}
      >
        <OptionsSelector
          isMultiSelect
          options={found}
          selectedOptions={picked}
          onSelectOptions={setPicked}
        />
      </ScrollView>
      <View style={[styles.footer, { marginBottom: insets.bottom }]}>
        <Button rounded label="Add" disabled={picked.length === 0} onPress={add} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  field: { margin: spacing.screenPadding },
  area: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1 },
  chips: { paddingVertical: 20 },
  footer: { padding: spacing.screenPadding },
});
