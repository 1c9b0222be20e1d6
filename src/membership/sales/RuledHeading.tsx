/*
 * Lays out a highlighted label in a row with a separator on either side, and exposes it as a
 * header to screen readers.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Seperator } from '@/ui/layout/separators';
import { fonts } from '@/ui/theme';
import { Label } from '@/ui/typography';

/** A heading between two rules. */
export const RuledHeading = ({ children, style }: Pick<ViewProps, 'children' | 'style'>) => (
  <View style={[styles.row, style]}>
    <Seperator height={2} />
    <Label accessibilityRole="header" color="yellow" style={styles.label}>
      {children}
    </Label>
    <Seperator height={2} />
  </View>
);

/**
 * The caller's style is applied after this row style, so it wins, and it never reaches the label.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginHorizontal: 10, fontFamily: fonts.bold },
});
