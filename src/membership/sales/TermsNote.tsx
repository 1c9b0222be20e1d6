import { StyleSheet } from 'react-native';
import { config } from '@/core/config';
import { HyperLink } from '@/ui/buttons/HyperLink';
import { spacing } from '@/ui/theme';
import { InfoText, type TextProps } from '@/ui/typography';

/** Faint by its colour: an opacity would also fade the link inside it. */
export const TermsNote = ({ style, ...text }: TextProps) => (
  <InfoText color="secondaryTextColor" {...text} style={[styles.note, style]}>
    Learn more about Savora{' '}
    <HyperLink withUnderline label="Subscription Terms" url={`${config.WEBSITE}/terms`} />
  </InfoText>
);

const styles = StyleSheet.create({
  note: { marginVertical: spacing.screenPadding, lineHeight: 18 },
});
