import { spacing } from '@/ui/theme';
import { SectionTitle, type TextProps } from '@/ui/typography';

export const RewardsHeading = (text: TextProps) => (
  <SectionTitle accessibilityRole="header" mh={spacing.screenPadding} mb={12} {...text} />
);
