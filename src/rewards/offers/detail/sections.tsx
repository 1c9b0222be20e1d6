import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/ui/theme';
import { InfoText, SectionTitle, type TextProps } from '@/ui/typography';

export const SECTION_GAP = 24;

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionTitle accessibilityRole="header" mb={10}>
      {title}
    </SectionTitle>
    {children}
  </View>
);

export const Paragraph = ({ style, ...text }: TextProps) => (
  <InfoText color="secondaryTextColor" {...text} style={[styles.paragraph, style]} />
);

/** Paragraphs with a bullet each, without the empty ones. A single one needs no bullet. */
export function ParagraphList({ children }: { children: ReactNode }) {
  const entries = Children.toArray(children).filter((entry) => entry !== '');
  if (entries.length === 1) return <Paragraph>{entries}</Paragraph>;
  return entries.map((entry, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the paragraphs never change places.
    <View key={index} style={styles.row}>
      <Paragraph aria-hidden style={styles.bullet}>
        •
      </Paragraph>
      <Paragraph style={styles.entry}>{entry}</Paragraph>
    </View>
  ));
}

const styles = StyleSheet.create({
  section: { marginTop: SECTION_GAP, paddingHorizontal: spacing.screenPadding },
  paragraph: { lineHeight: 20 },
  row: { flexDirection: 'row', marginBottom: 10 },
  bullet: { width: 14 },
  entry: { flex: 1 },
});
