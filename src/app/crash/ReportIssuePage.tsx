import { StyleSheet, View } from 'react-native';
import { config } from '@/core/config';
import { openOutsideLink } from '@/core/links';
import { ArrowBackButton } from '@/ui/BackButton';
import { Button } from '@/ui/Button';
import { spacing } from '@/ui/theme';
import { Label, Title } from '@/ui/typography';

type Props = { goBack: () => void; resetError: () => void };

/** A way to tell the team what happened that needs nothing of the app that has just failed. */
export const ReportIssuePage = ({ goBack, resetError }: Props) => (
  <View style={styles.page}>
    <ArrowBackButton onPress={() => goBack()} />
    <Title accessibilityRole="header">Contact Support</Title>
    <Label style={styles.text}>
      Tell us what you were doing when it happened, and we will look into it.
    </Label>
    <Button
      label={`Email ${config.SUPPORT_EMAIL}`}
      onPress={() =>
        openOutsideLink(`mailto:${config.SUPPORT_EMAIL}?subject=Bug%20or%20crashing%20app`)
      }
    />
    <Button label="Restart App" color="transparent" onPress={resetError} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, padding: spacing.screenPadding, paddingTop: 64 },
  text: { lineHeight: 24 },
});
