import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { deepEqual } from '@/core/equality';
import { formatCurrency } from '@/core/money';
import { spacing } from '@/ui/theme';
import { Title } from '@/ui/typography';
import type { OrderPageProps } from '../order/orderPages';
import { sheetFocus } from '../order/sheetFocus';
import { ItemFooter, useRoomAboveFooter } from './ItemFooter';
import { ModifierBlock } from './MenuModifers';

/** Asks for the size of an option. The item learns of it only when the member confirms. */
export function NestedModifierConfig(page: OrderPageProps<'NestedModifierConfig'>) {
  const { modifier, option, itemQuantity, initialSelections = {}, isActive } = page;
  const [selections, setSelections] = useState(initialSelections);
  const room = useRoomAboveFooter();
  const price = Object.values(selections)[0]?.option.price;
  // A second press would leave the item's page too, and lose its choices.
  const isConfirmed = useRef(false);

  function addToOrder() {
    if (isConfirmed.current) return;
    isConfirmed.current = true;
    if (!deepEqual(selections, initialSelections)) page.onChange(selections);
    page.goBack();
  }

  return (
    <BottomSheetScrollView focusHook={sheetFocus(isActive)} nestedScrollEnabled {...room}>
      <Title accessibilityRole="header" style={styles.name}>
        {option.name}
      </Title>
      <ModifierBlock {...{ modifier, selections, setSelections, itemQuantity }} />
      <ItemFooter
        visible={isActive}
        label={price ? `Confirm • ${formatCurrency(price)}` : 'Confirm'}
        minHeight={90}
        onPress={addToOrder}
      />
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  name: { paddingVertical: 24, paddingHorizontal: spacing.screenPadding },
});
