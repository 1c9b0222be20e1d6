import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { EggIllustration } from '@/ui/icons/pictures';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Label } from '@/ui/typography';

type Props = { goToNext: () => void; resetError: () => void };

export function ErrorBoundaryScreen({ goToNext, resetError }: Props) {
  const { accentColor, backgroundColor, fontColor } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <EggIllustration />
      <BaseText accessibilityRole="header" style={styles.heading}>
        Oops! Something went wrong
      </BaseText>
      <Label style={styles.text}>
        An unexpected error has occurred which caused our app to require a refresh and your session
        to end.
      </Label>
      <Label style={styles.text}>
        Though we've already alerted our team to this issue, we encourage you to{' '}
        <Label accessibilityRole="link" onPress={goToNext} style={[styles.text, styles.link]}>
          Contact Support
        </Label>{' '}
        if you require further assistance. We apologize for the inconvenience.
      </Label>
      <View style={styles.buttons}>
        <Button
          label="Contact Support"
          onPress={goToNext}
          textStyle={{ color: fontColor }}
          style={[styles.outlined, { borderColor: accentColor }]}
        />
        <Button label="Refresh App" onPress={resetError} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    padding: spacing.screenPadding,
  },
  heading: { fontFamily: fonts.bold, fontSize: ResponsiveSize(28), textAlign: 'center' },
  text: { fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(24), textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
  buttons: { alignSelf: 'stretch', gap: 16 },
  outlined: { borderWidth: 2, backgroundColor: 'transparent' },
});
