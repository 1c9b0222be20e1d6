import { StyleSheet } from 'react-native';
import { InfoText, type TextProps } from '@/ui/typography';

/** The second line of a row, below its heading. */
export const SubHeading = ({ style, ...text }: TextProps) => (
  <InfoText opacity={0.6} {...text} style={[styles.line, style]} />
);

const styles = StyleSheet.create({ line: { flexShrink: 1, marginTop: 6, marginRight: 30 } });
