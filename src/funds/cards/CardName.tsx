import { StyleSheet, View } from 'react-native';
import { fonts } from '@/ui/theme';
import { Label } from '@/ui/typography';

type CardNameProps = {
  label: string;
  /** Behind the label, such as the last four digits. A long label gives way to it. */
  ending?: string;
};

/** One line. Two cards with the same long nickname still differ at its end. */
export const CardName = ({ label, ending }: CardNameProps) => (
  <View style={styles.line}>
    <Label numberOfLines={1} style={[styles.text, styles.label]}>
      {label}
    </Label>
    {ending ? <Label style={[styles.text, styles.ending]}>{`\u00a0${ending}`}</Label> : null}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  text: { fontFamily: fonts.bold },
  label: { flexShrink: 1 },
  ending: { flexShrink: 0 },
});
