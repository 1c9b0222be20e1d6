/*
 * Draws a small icon and a line of text in the theme's colours, pushed to the right end of a box
 * of fixed size, so the mark takes the same room wherever it stands.
 */
import { StyleSheet, View } from 'react-native';
import { TableIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { ExtraBold, SubText } from '@/ui/typography';

export function PoweredByOpenTable() {
  const { red, fontColor } = useTheme();
  return (
    <View style={styles.mark}>
      <TableIcon width={18} height={14} fill={red} />
      <SubText color="secondaryTextColor">
        Powered by <ExtraBold style={{ color: fontColor }}>OpenTable</ExtraBold>
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    width: 165,
    height: 22,
  },
});
