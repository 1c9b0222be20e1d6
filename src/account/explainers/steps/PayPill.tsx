import { StyleSheet, View } from 'react-native';
import { isColorLight } from '@/core/colors';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';

/** The tab bar's button, small enough for a line of text. */
export function PayPill() {
  const { primaryActionColor } = useTheme();
  return (
    <View style={[styles.pill, { backgroundColor: primaryActionColor }]}>
      <BaseText color={isColorLight(primaryActionColor) ? 'black' : 'white'} style={styles.word}>
        PAY
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ResponsiveSize(62),
    height: ResponsiveSize(26),
    borderRadius: ResponsiveSize(13),
    transform: [{ translateY: -2 }],
  },
  word: { top: 1, fontFamily: fonts.bold, fontSize: ResponsiveSize(14) },
});
