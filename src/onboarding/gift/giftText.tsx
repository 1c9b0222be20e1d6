import { StyleSheet } from 'react-native';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, type TextProps } from '@/ui/typography';

export const GiftHeading = (text: TextProps) => (
  <BaseText accessibilityRole="header" {...text} style={styles.heading} />
);

export const GiftDescription = (text: TextProps) => (
  <BaseText {...text} style={styles.description} />
);

const styles = StyleSheet.create({
  heading: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(44),
  },
  description: { fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(28) },
});
