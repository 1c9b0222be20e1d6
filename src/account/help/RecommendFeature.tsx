import { StyleSheet, View } from 'react-native';
import { NavigationRef } from '@/core/navigation';
import type { HelpRoutes, ScreenProps } from '@/shell/routes';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { AboveKeyboard } from '@/ui/layout/AboveKeyboard';
import { ClosingHeader } from '@/ui/layout/ClosingHeader';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import { spacing, useTheme } from '@/ui/theme';
import { IssueNotes } from './IssueNotes';
import { useRecommendFeature } from './useRecommendFeature';

export function RecommendFeatureScreen({
  navigation,
}: ScreenProps<HelpRoutes, 'RecommendFeature'>) {
  const { tileColor } = useTheme();
  const { loading, visible, config, setRecommendFeature, onSubmit } = useRecommendFeature();

  function startAppAfresh() {
    // Who has left meanwhile stays where they are.
    if (navigation.isFocused()) NavigationRef.current?.reset({ routes: [{ name: 'App' }] });
  }

  // The form shows its failure by itself.
  const submit = () => onSubmit().then(startAppAfresh, () => {});

  return (
    <AboveKeyboard>
      <ScrollingSafeArea
        keyboardDismissMode={closeOnDrag}
        keyboardShouldPersistTaps="handled"
        containerStyle={{ backgroundColor: tileColor }}
      >
        <View style={styles.form}>
          <ClosingHeader title="Recommend a feature" onPress={() => navigation.goBack()} />
          <IssueNotes
            accessibilityLabel="Tell us about your feature idea"
            placeholder="Tell us about your feature idea…."
            value={config.featureSuggestion ?? ''}
            onChangeValue={setRecommendFeature}
            inputStyle={styles.input}
          />
        </View>
      </ScrollingSafeArea>
      <KeyboardAvoidButton label="Submit" visible={visible} loading={loading} onPress={submit} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14, paddingTop: 12, paddingHorizontal: spacing.screenPadding, paddingBottom: 140 },
  input: { minHeight: 250 },
});
