import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { spacing } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText, SectionTitle } from '@/ui/typography';

type SectionProps = { title: string; subtitle?: string; children?: ReactNode; ref?: Ref<View> };

/** A part of the page under its heading. Its content may reach the screen's edges. */
export const Section = ({ title, subtitle, children, ref }: SectionProps) => (
  <View ref={ref} collapsable={false} style={styles.section}>
    <Inset>
      <SectionTitle accessibilityRole="header">{title}</SectionTitle>
      {subtitle && (
        <InfoText color="secondaryTextColor" style={styles.subtitle}>
          {subtitle}
        </InfoText>
      )}
    </Inset>
    {children}
  </View>
);

/** Keeps its distance from the screen's edges. */
export const Inset = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.inset, style]} />
);

/** For a list that scrolls sideways from edge to edge. */
export const sideways = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  contentContainerStyle: { gap: 12, paddingHorizontal: spacing.screenPadding },
};

const styles = StyleSheet.create({
  section: { gap: 14, marginTop: 12 },
  inset: { marginHorizontal: spacing.screenPadding },
  subtitle: { marginTop: 4, lineHeight: ResponsiveSize(19) },
});
