import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, type TextProps } from '@/ui/typography';

export const IntroHeading = (text: TextProps) => (
  <BaseText center accessibilityRole="header" {...text} style={styles.heading} />
);

/** Fades a picture into the screen. It hides all from `solidFrom`, a share of its height, downwards. */
export function BackgroundGradient({ solidFrom }: { solidFrom: number }) {
  const { tileAccent } = useTheme();
  return (
    <LinearGradient
      colors={[hexWithOpacity(tileAccent, 0.6), tileAccent]}
      locations={[0, solidFrom]}
      style={StyleSheet.absoluteFill}
    />
  );
}

const styles = StyleSheet.create({
  heading: {
    marginBottom: spacing.screenPadding / 2,
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(32),
    lineHeight: ResponsiveSize(40),
  },
});
