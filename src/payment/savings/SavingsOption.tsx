import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { RadioButton } from '@/ui/fields/RadioButton';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing } from '@/ui/theme';
import { Label } from '@/ui/typography';

type SavingsOptionProps = {
  title: string;
  active: boolean;
  /** What the option takes off the bill. */
  amount?: Money;
  onPress: () => void;
  /** Under the title. */
  children?: ReactNode;
};

/** One row of the savings page. */
export const SavingsOption = ({ title, active, amount, onPress, children }: SavingsOptionProps) => (
  <Touchable accessibilityRole="radio" aria-checked={active} onPress={onPress} style={styles.row}>
    <RadioButton active={active} />
    <View style={styles.lines}>
      <View style={styles.line}>
        <Label numberOfLines={2} style={[styles.strong, styles.title]}>
          {title}
        </Label>
        {amount && (
          <Label color={active ? 'green' : 'secondaryTextColor'} style={styles.strong}>
            - {formatCurrency(amount)}
          </Label>
        )}
      </View>
      {children}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.small, padding: spacing.screenPadding },
  lines: { flex: 1, gap: 6, paddingTop: 1 },
  line: { flexDirection: 'row', gap: 8 },
  title: { flex: 1 },
  strong: { fontFamily: fonts.semibold },
});
