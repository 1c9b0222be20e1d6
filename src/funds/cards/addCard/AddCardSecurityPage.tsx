import { ScrollView, StyleSheet, View } from 'react-native';
import { Target } from '@/store/target';
import { Button } from '@/ui/buttons/Button';
import { useBranding } from '@/ui/enterprises/appConfig';
import { SecurityShieldIcon } from '@/ui/icons';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, Label, Title } from '@/ui/typography';

const promises = [
  '• End to end card data encryption',
  '• PCI compliant',
  '• Fully tokenized card data',
];

const explanations = {
  tolvo:
    'All Tolvo savings take place during payment. No coupons, discount codes, or receipt scanning keeps it simple! Your card is encrypted then tokenized so it’s as secure as your savings, Tolvo never sees or stores your real card data.',
  default:
    'Your card is encrypted then tokenized immediately so it’s never stored in our system and can’t be accessed by others. Savora never even sees your real card data.',
};

export function AddCardSecurityPage({ goBack }: PagerPageProps) {
  const { insets } = useTheme();
  const { appName } = useBranding();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SecurityShieldIcon width={60} height={60} />
      <Title accessibilityRole="header" style={styles.title}>
        Encrypted and tokenized payments.
      </Title>
      <Heading style={styles.question}>How secure is my card?</Heading>
      {promises.map((line) => (
        <Label key={line} color="placeholderColor" style={styles.answer}>
          {line}
        </Label>
      ))}
      <Heading style={styles.question}>What does {appName} do with my card?</Heading>
      <Label color="placeholderColor" style={styles.answer}>
        {Target.select(explanations)}
      </Label>
      <View style={[styles.foot, { marginBottom: insets.bottom }]}>
        <Button label="Go back" onPress={() => goBack()} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: spacing.screenPadding },
  title: { marginTop: 16, lineHeight: 31 },
  question: { marginTop: 28, marginBottom: 8 },
  answer: { lineHeight: 23 },
  foot: { marginTop: 'auto', paddingTop: 24 },
});
