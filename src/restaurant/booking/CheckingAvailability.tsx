/*
 * Shows a spinner above a line of text, centred in a box without a size of its own; the caller's
 * style comes last, so it can set the height or override the rest.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Spinner } from '@/ui/feedback/Spinner';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

export function CheckingAvailability({ style }: { style?: StyleProp<ViewStyle> }) {
  const { accentColor } = useTheme();
  return (
    <View style={[styles.box, style]}>
      <Spinner size={25} color={accentColor} />
      <InfoText color="secondaryTextColor">Checking availability...</InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', gap: 8 },
});
