import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/ui/buttons/IconButton';
import { MinusIcon, PlusIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import type { MenuItemOrder } from '../model/item/useMenuItemOrder';
import type { OrderMenuItem } from '../model/orderMenu';
import { tellStockLimit } from './limitToasts';

type QuantityStepperProps = {
  item: OrderMenuItem;
  choices: MenuItemOrder;
  /** Of the same item, in the basket's other lines. */
  otherUnits: number;
};

/** The units of an item: at least one, and no more than are left of it and of its chosen options. */
export function QuantityStepper({ item, choices, otherUnits }: QuantityStepperProps) {
  const { quantity, setQuantity, stockConstrainedModifiers } = choices;
  const { tileAction, fontColor } = useTheme();
  const sign = { width: DISC, height: DISC, backgroundColor: tileAction, fill: fontColor };
  const isAtCap = quantity + otherUnits >= (item.maxQuantity ?? Infinity);

  function increment() {
    const scarce = isAtCap ? item : stockConstrainedModifiers[0];
    if (scarce) tellStockLimit(scarce.name);
    else setQuantity(quantity + 1);
  }

  return (
    <View style={styles.stepper}>
      <IconButton
        testID="decrementQuantity"
        accessibilityLabel="Decrease quantity"
        size={DISC}
        onPress={() => setQuantity(Math.max(quantity - 1, 1))}
      >
        <MinusIcon {...sign} />
      </IconButton>
      <SectionTitle center accessibilityLiveRegion="polite" style={styles.quantity}>
        {quantity}
      </SectionTitle>
      <IconButton
        testID="incrementQuantity"
        accessibilityLabel="Increase quantity"
        size={DISC}
        onPress={increment}
      >
        <PlusIcon {...sign} opacity={isAtCap ? 0.2 : 1} />
      </IconButton>
    </View>
  );
}

const DISC = 40;

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  quantity: { minWidth: 38 },
});
