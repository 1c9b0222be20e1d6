/*
 * Gives the sign-in screens their heading and description: each hands its text props on to a
 * shared typography component. The caller's style comes last in the array and so wins over the one
 * defined here.
 */
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Label, type TextProps } from '@/ui/typography';

/** What a sign-in screen is about. */
export const LoginHeading = ({ style, ...text }: TextProps) => (
  <BaseText accessibilityRole="header" {...text} style={[heading, style]} />
);

export const LoginDescription = ({ style, ...text }: TextProps) => (
  <Label {...text} style={[description, style]} />
);

const heading = {
  marginBottom: 10,
  fontFamily: fonts.bold,
  fontSize: ResponsiveSize(30),
  lineHeight: ResponsiveSize(36),
  letterSpacing: 0,
};

const description = {
  marginBottom: 10,
  fontSize: ResponsiveSize(16),
  lineHeight: ResponsiveSize(24),
};
