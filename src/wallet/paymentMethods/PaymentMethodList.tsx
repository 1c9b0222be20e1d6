import { StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import type { PaymentMethod } from '@/store/records/user';
import { ChevronRightIcon, PlusIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { isExpired } from './cardRules';
import { MethodRow, methodLines } from './MethodRow';

type PaymentMethodListProps = {
  data: PaymentMethod[];
  onItemPress: (method: PaymentMethod) => void;
  onAddNewMethod: () => void;
};

export function PaymentMethodList({ data, onItemPress, onAddNewMethod }: PaymentMethodListProps) {
  const { fontColor, separatorColor, tileColor } = useTheme();
  return (
    <View style={[styles.box, { borderColor: separatorColor, backgroundColor: tileColor }]}>
      {data.map((method) => (
        <PaymentMethodItem key={method.id} method={method} onPress={onItemPress} />
      ))}
      <MethodRow
        icon={<PlusIcon hideBackground width={32} fill={fontColor} />}
        label="Add payment method"
        accessibilityLabel="Add payment method"
        accessibilityHint="Tap to add a new payment method"
        onPress={() => onAddNewMethod()}
      />
    </View>
  );
}

type PaymentMethodItemProps = { method: PaymentMethod; onPress: (method: PaymentMethod) => void };

export function PaymentMethodItem({ method, onPress }: PaymentMethodItemProps) {
  const { fontColor, separatorColor } = useTheme();
  const { accessibilityLabel, ...lines } = methodLines(method, {
    isExpired: isExpired(method, currentTime()),
  });
  const isCard = method.type !== 'Native';
  // The phone's wallet can only be made the default.
  const hasActions = isCard || !method.isDefault;
  return (
    <MethodRow
      testID="paymentMethodListItem"
      {...lines}
      accessibilityLabel={
        isCard && method.isDefault
          ? `${accessibilityLabel}, default payment method`
          : accessibilityLabel
      }
      accessibilityHint={hasActions ? 'Tap to view payment method options' : undefined}
      chevron={
        hasActions && <ChevronRightIcon testID="paymentMethodListItemChevron" fill={fontColor} />
      }
      onPress={hasActions ? () => onPress(method) : undefined}
      style={[styles.item, { borderColor: separatorColor }]}
    />
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 16 },
  item: { borderBottomWidth: 1 },
});
