import { StyleSheet, View } from 'react-native';
import type { BasketLine } from '@/ordering/model/basketLine';
import { fonts } from '@/ui/theme';
import { Label } from '@/ui/typography';

const MOST_NAMES = 5;

/** The body of the alert for an order that was refused as sold out. */
export const UnavailableItems = ({ message, items }: { message: string; items: BasketLine[] }) => (
  <View style={styles.body}>
    <Label center color="secondaryTextColor" style={styles.text}>
      {message}
    </Label>
    {items.length > MOST_NAMES ? (
      <Label center style={styles.text}>
        Some items are currently sold out.
      </Label>
    ) : (
      items.map(({ id, name }) => (
        <Label key={id} center style={[styles.text, styles.name]}>
          - {name}
        </Label>
      ))
    )}
  </View>
);

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 8 },
  text: { lineHeight: 22 },
  name: { fontFamily: fonts.bold },
});
