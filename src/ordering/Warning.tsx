import { StyleSheet } from 'react-native';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

/** Tells beside an item or a choice why it can't be had. */
export const Warning = ({ text }: { text: string }) => (
  <InfoText color={useTheme().type === 'light' ? 'red' : 'accentColor'} style={styles.text}>
    {text}
  </InfoText>
);

const styles = StyleSheet.create({ text: { lineHeight: 19 } });
