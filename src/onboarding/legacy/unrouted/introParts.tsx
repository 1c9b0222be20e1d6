import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { universalLocationsLabel } from '@/domain/labels';
import { PageFooter } from '@/onboarding/PageFooter';
import { BackButton } from '@/ui/buttons/BackButton';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Bold, InfoText, Label, type TextProps, Title } from '@/ui/typography';

export const IntroHeading = (text: TextProps) => (
  <BaseText accessibilityRole="header" {...text} style={styles.heading} />
);

export const IntroDescription = (text: TextProps) => (
  <BaseText {...text} style={styles.description} />
);

export const IntroTitle = (text: TextProps) => (
  <Title center accessibilityRole="header" {...text} style={styles.title} />
);

export const TagLine = ({ style, ...text }: TextProps) => (
  <InfoText color="accentColor" {...text} style={[styles.tagLine, style]} />
);

type ReachProps = TextProps & { before: string; after: string };

/** At how many places the balance can be spent, between other words. */
export const Reach = ({ before, after, ...text }: ReachProps) => (
  <Label center {...text} style={styles.reach}>
    {before} <Bold color={text.color}>{universalLocationsLabel()}+</Bold> {after}
  </Label>
);

/** Its button stands at the right end. */
export const ButtonRow = (row: ViewProps) => <PageFooter {...row} style={styles.buttonRow} />;

type ScrollingPageProps = { onBack: () => void; children: ReactNode };

export function ScrollingPage({ onBack, children }: ScrollingPageProps) {
  const { insets } = useTheme();
  return (
    <ScrollView
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingTop: insets.top + spacing.screenPadding }]}
    >
      <BackButton accessibilityLabel="Back button" onPress={() => onBack()} />
      <View style={styles.body}>{children}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  heading: {
    marginBottom: 20,
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(38),
    lineHeight: ResponsiveSize(44),
  },
  description: { marginBottom: 24, fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(26) },
  title: { lineHeight: ResponsiveSize(34) },
  tagLine: { fontFamily: fonts.bold, letterSpacing: 1 },
  reach: { lineHeight: 22 },
  buttonRow: { alignItems: 'flex-end' },
  content: { flexGrow: 1, padding: spacing.screenPadding },
  body: { flexGrow: 1, gap: spacing.small, paddingTop: spacing.small },
});
