import { StyleSheet, View } from 'react-native';
import { ThinLineSeperator } from '@/ui/layout/separators';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';

type TabInfoCardProps = { tabName: string; paymentNumber: string };

/** What the staff find the tab by. */
export function TabInfoCard({ tabName, paymentNumber }: TabInfoCardProps) {
  const { tileColor, separatorColor } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: tileColor, borderColor: separatorColor }]}>
      <View style={styles.row}>
        <Label style={styles.bold}>Tab name</Label>
        <Label style={[styles.bold, styles.value]}>{tabName}</Label>
      </View>
      <ThinLineSeperator />
      <View style={styles.row}>
        <View>
          <Label style={styles.bold}>Savora Payment Code</Label>
          <InfoText color="secondaryTextColor" style={styles.note}>
            For staff use
          </InfoText>
        </View>
        <Label style={[styles.bold, styles.value]}>{paymentNumber}</Label>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: spacing.screenPadding, borderWidth: 1, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  bold: { fontFamily: fonts.bold, fontSize: 16, lineHeight: 20 },
  value: { flex: 1, textAlign: 'right' },
  note: { fontSize: 14, lineHeight: 18 },
});
