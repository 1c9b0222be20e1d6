import { StyleSheet, View } from 'react-native';
import { SimpleHeartIcon } from '@/ui/icons';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

/** Stands under a tip of nothing. */
export function TipEncouragementMessage() {
  const { yellow } = useTheme();
  return (
    <View style={styles.row}>
      <SimpleHeartIcon fill={yellow} />
      <InfoText style={styles.text}>
        100% of your tip goes to staff who made your experience special.
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  text: { flex: 1, fontFamily: fonts.bold, lineHeight: 18 },
});
