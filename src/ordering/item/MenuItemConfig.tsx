import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { Button } from '@/ui/buttons/Button';
import { Image } from '@/ui/Image';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, Title } from '@/ui/typography';
import { useMenuItemOrder } from '../model/item/useMenuItemOrder';
import type { OrderMenuItem } from '../model/orderMenu';
import type { OrderPageProps } from '../order/orderPages';
import { OrderBackgroundPortal } from '../order/orderPortals';
import { sheetFocus } from '../order/sheetFocus';
import { useArrival } from '../order/useArrival';
import { Warning } from '../Warning';
import { LAYOUT_FADE } from './InlineModifiersOptions';
import { ItemFooter, useRoomAboveFooter } from './ItemFooter';
import { ModifierBlock, SectionModifierBlock } from './MenuModifers';
import { QuantityStepper } from './QuantityStepper';
import { useIncompleteBlock } from './useIncompleteBlock';
import { useLineActions } from './useLineActions';

/** One item with its choices, on its way into the basket or as a line of it. */
export function MenuItemConfig(page: OrderPageProps<'MenuItemConfig'>) {
  const { order, menu, item, itemOrder, isActive, sheetRef } = page;
  const choices = useMenuItemOrder(menu, item, order.zonedPickupDate, itemOrder);
  const { portionSelections, modifierSelections } = choices;
  const { saveLine, removeLine } = useLineActions(page);
  const blocks = useIncompleteBlock(choices, menu.modifiers, sheetRef);
  const room = useRoomAboveFooter();

  useArrival(isActive, () => {
    fadeNextLayout(LAYOUT_FADE);
    page.setTitle('');
    page.setSheetMode('EXPANDABLE');
  });
  useWhenActive(isActive, () => () => {
    requestAnimationFrame(() => sheetRef.current?.expand());
  });

  const addToOrder = () => (choices.isValidOrder ? saveLine(choices) : blocks.showIncomplete());
  const stock = { itemQuantity: choices.quantity, itemAvailability: choices.menuItemsRemaining };
  const otherUnits = order.items
    .filter(({ id, menuItemId }) => menuItemId === item.posId && id !== itemOrder?.id)
    .reduce((units, { quantity }) => units + quantity, 0);

  return (
    <BottomSheetScrollView
      ref={blocks.scrollRef}
      focusHook={sheetFocus(isActive)}
      nestedScrollEnabled
      {...room}
      onLayout={blocks.onScrollLayout}
    >
      <ItemPicture item={item} />
      <View ref={blocks.contentRef} collapsable={false}>
        <View style={styles.introduction}>
          <View style={styles.header}>
            <Title accessibilityRole="header" style={styles.name}>
              {item.name}
            </Title>
            {itemOrder && <RemoveButton onPress={() => void removeLine(itemOrder.id)} />}
          </View>
          <Heading>{formatCurrency(choices.price)}</Heading>
          {itemOrder && order.isSoldOut(item.posId) && <Warning text="Sold out" />}
          {item.description ? (
            <InfoText opacity={0.6} style={styles.description}>
              {item.description}
            </InfoText>
          ) : null}
        </View>
        {choices.portions.map((portion) => (
          <SectionModifierBlock
            key={portion.posId}
            ref={blocks.blockRef(portion.posId)}
            {...stock}
            modifier={portion}
            selections={portionSelections[portion.posId] ?? {}}
            setSelections={(picks) =>
              choices.setPortionSelections({ ...portionSelections, [portion.posId]: picks })
            }
          />
        ))}
        {choices.modifiers.map((group) => (
          <ModifierBlock
            key={group.posId}
            ref={blocks.blockRef(group.posId)}
            {...stock}
            modifier={group}
            selections={modifierSelections[group.posId] ?? {}}
            setSelections={(picks) =>
              choices.setModifierSelections({ ...modifierSelections, [group.posId]: picks })
            }
          />
        ))}
      </View>
      <ItemFooter
        visible={isActive}
        label={itemOrder ? 'Update' : 'Add to order'}
        onPress={addToOrder}
      >
        <QuantityStepper {...{ item, choices, otherUnits }} />
      </ItemFooter>
    </BottomSheetScrollView>
  );
}

/** Behind the sheet, which uncovers it when pulled down. */
function ItemPicture({ item: { image, posId } }: { item: OrderMenuItem }) {
  const { tileColor } = useTheme();
  return (
    <OrderBackgroundPortal>
      <View style={[styles.backdrop, { backgroundColor: tileColor }]}>
        {image && <Image key={posId} source={image} alt="" style={styles.picture} />}
      </View>
    </OrderBackgroundPortal>
  );
}

const RemoveButton = ({ onPress }: { onPress: () => void }) => (
  <Button
    rounded
    label="Remove"
    color="red"
    hitSlop={4}
    onPress={onPress}
    style={styles.remove}
    textStyle={styles.removeLabel}
  />
);

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, width: '100%', height: '33%', pointerEvents: 'none' },
  picture: { flex: 1 },
  introduction: { gap: 10, paddingVertical: 24, paddingHorizontal: spacing.screenPadding },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  name: { flex: 1 },
  description: { lineHeight: ResponsiveSize(20) },
  remove: { minWidth: 0, minHeight: 36, paddingVertical: 0 },
  removeLabel: { color: 'white', fontSize: 14 },
});
