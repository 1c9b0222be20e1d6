import { StyleSheet, View } from 'react-native';
import { config } from '@/core/config';
import { openOutsideLink } from '@/core/links';
import { ArrowBackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { spacing, useTheme } from '@/ui/theme';
import { Label, Title } from '@/ui/typography';

type Props = { goBack: () => void; resetError: () => void };

/** A way to tell the team what happened that needs nothing of the app that has just failed. */
export function ReportIssuePage({ goBack, resetError }: Props) {
  const { accentColor, backgroundColor, fontColor } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <ArrowBackButton onPress={() => goBack()} />
      <View style={styles.words}>
        <Title accessibilityRole="header">Contact Support</Title>
        <Label style={styles.text}>
          Tell us what you were doing when it happened, and we will look into it.
        </Label>
      </View>
      <Button
        label="Restart App"
        onPress={resetError}
        textStyle={{ color: fontColor }}
        style={[styles.outlined, { borderColor: accentColor }]}
      />
      <Button
        label={`Email ${config.SUPPORT_EMAIL}`}
        onPress={() =>
          openOutsideLink(`mailto:${config.SUPPORT_EMAIL}?subject=Bug%20or%20crashing%20app`)
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, padding: spacing.screenPadding, paddingTop: 64, paddingBottom: 48 },
  words: { flex: 1, gap: 16, paddingTop: 16 },
  text: { lineHeight: 24 },
  outlined: { borderWidth: 2, backgroundColor: 'transparent' },
});
