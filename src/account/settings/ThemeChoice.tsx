import { StyleSheet, View } from 'react-native';
import { useSettings } from '@/domain/settingsHooks';
import { RadioButton } from '@/ui/fields/RadioButton';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing } from '@/ui/theme';
import { Label, SectionTitle } from '@/ui/typography';

const choices = [
  ['light', 'Light'],
  ['dark', 'Dark'],
  ['system', 'System'],
] as const;

export function ThemeChoice() {
  const { theme, setTheme } = useSettings();
  return (
    <View style={styles.block}>
      <SectionTitle accessibilityRole="header">Theme</SectionTitle>
      <View accessibilityRole="radiogroup" accessibilityLabel="Theme" style={styles.choices}>
        {choices.map(([choice, label]) => (
          <Touchable
            key={choice}
            accessibilityRole="radio"
            aria-checked={choice === theme}
            onPress={() => setTheme(choice)}
            {...pressedBySpace(() => setTheme(choice))}
            style={styles.choice}
          >
            <RadioButton active={choice === theme} />
            <Label style={choice === theme && styles.chosen}>{label}</Label>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: 22, paddingHorizontal: spacing.screenPadding, paddingBottom: 10 },
  choices: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  chosen: { fontFamily: fonts.bold },
});
