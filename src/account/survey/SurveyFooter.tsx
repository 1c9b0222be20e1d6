import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme';

type SurveyFooterProps = {
  onPress: () => unknown;
  label?: string;
  disabled?: boolean;
  isEditPreferences?: boolean;
};

export function SurveyFooter(props: SurveyFooterProps) {
  const { onPress, label = 'Continue', disabled, isEditPreferences } = props;
  const { type, tileColor, mediumDarkGrey, insets } = useTheme();
  const own = {
    backgroundColor: tileColor,
    borderColor: type === 'light' ? '#D8D8D8' : mediumDarkGrey,
    paddingBottom: Math.max(insets.bottom, 10) + 4,
  };
  return (
    <View style={[styles.bar, own]}>
      <Button
        testID="surveyContinueButton"
        rounded
        label={isEditPreferences ? 'Save' : label}
        disabled={disabled}
        onPress={onPress}
      />
    </View>
  );
}

const BORDER = 2;

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: 90,
    // Only the upper border is on the screen.
    marginHorizontal: -BORDER,
    marginBottom: -BORDER,
    paddingTop: 17,
    paddingHorizontal: 19,
    borderWidth: BORDER,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.08)',
  },
});
