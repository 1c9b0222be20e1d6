import { StyleSheet, View } from 'react-native';
import { AlertBody } from '@/ui/alert/alertCard';
import { Bold } from '@/ui/typography';

const MOST_NAMES = 5;

/** The body of the alert for an order that was refused as sold out. */
export const UnavailableItems = ({ message, names }: { message: string; names: string[] }) => (
  <View style={styles.body}>
    <AlertBody style={styles.line}>{message}</AlertBody>
    {names.length > MOST_NAMES ? (
      <AlertBody style={styles.line}>Some items are currently sold out.</AlertBody>
    ) : (
      names.map((name, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have the same name.
        <AlertBody key={index} style={styles.line}>
          <Bold>- {name}</Bold>
        </AlertBody>
      ))
    )}
  </View>
);

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 8, marginBottom: 8 },
  line: { marginBottom: 0, paddingBottom: 0 },
});
