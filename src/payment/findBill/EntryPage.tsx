import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';

type EntryPageProps = {
  children: ReactNode;
  onPressEmpty: () => void;
  canContinue: boolean;
  onContinue: () => unknown;
  loading?: boolean;
};

/** A page around one input, with "Next" above the keyboard. */
export const EntryPage = (page: EntryPageProps) => (
  <View style={styles.page}>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.grown}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={page.onPressEmpty}
        style={styles.content}
      >
        {page.children}
      </Pressable>
    </ScrollView>
    <KeyboardAvoidButton
      label="Next"
      visible={page.canContinue}
      loading={page.loading}
      onPress={page.onContinue}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  grown: { flexGrow: 1 },
  content: {
    flexGrow: 1,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
    cursor: 'auto',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
