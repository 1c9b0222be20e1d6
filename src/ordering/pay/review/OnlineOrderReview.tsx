import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import type { BasketLine } from '@/ordering/model/basketLine';
import { soldOutParts } from '@/ordering/model/stock';
import { MenuHeaderButton } from '@/ordering/order/header/menuHeaderRows';
import { OrderLocationInfo } from '@/ordering/order/header/OrderLocationInfo';
import { NEARBY_MILES, useDeliveryDistance } from '@/ordering/order/header/useDeliveryDistance';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { sheetFocus } from '@/ordering/order/sheetFocus';
import { useArrival } from '@/ordering/order/useArrival';
import { TakeoutIcon } from '@/ui/icons';
import { Heading } from '@/ui/typography';
import { ContinueButton } from '../ContinueButton';
import { PillButton } from '../PillButton';
import { tellUnserved } from '../tellUnserved';
import { OrderListItem, UnlistedItem } from './OrderListItem';
import { OrderSummary } from './OrderSummary';

type ReviewPage = OrderPageProps<'Review'>;

/** The basket and what it comes to, before the tip and the payment. */
export function OnlineOrderReview(page: ReviewPage) {
  const { order, isActive, sheetRef } = page;
  const { deliveryAddress } = order;
  const { log } = useTracking({ params: { project_location_id: order.location?.id } });
  const { doesAddressRequireAttention } = useDeliveryDistance(deliveryAddress);
  useArrival(isActive, () => {
    page.setTitle('Review');
    page.setSheetMode('NON_DISMISSIBLE');
    log('visit_view_order_summary_screen');
    requestAnimationFrame(() => sheetRef.current?.expand());
  });

  function addItems() {
    page.goBackTo('OrderMenu');
    log('click_add_more_items');
  }

  function proceed() {
    if (!order.isServed) return void tellUnserved();
    page.goToNext();
    log('click_order_now');
  }

  return (
    <BottomSheetScrollView focusHook={sheetFocus(isActive)} contentContainerStyle={styles.page}>
      <OrderLocationInfo
        location={order.location}
        isDelivery={order.isDelivery}
        pickupLabel={order.pickupLabel}
        deliveryLabel={order.deliveryEtaLabel}
        deliveryCharge={order.deliveryCharge}
        deliveryAddress={deliveryAddress?.tag || deliveryAddress?.label}
        addressRequiresAttention={doesAddressRequireAttention(NEARBY_MILES)}
      />
      <MenuHeaderButton icon={TakeoutIcon} style={styles.header}>
        <Heading accessibilityRole="header" style={styles.heading}>
          Order Details
        </Heading>
        <PillButton label="+ Add Items" onPress={addItems} />
      </MenuHeaderButton>
      <View>
        {order.items.map((line) => (
          <Animated.View key={line.hash} layout={LinearTransition}>
            <BasketRow page={page} line={line} />
          </Animated.View>
        ))}
      </View>
      <OrderSummary order={order} />
      <ContinueButton
        isPageActive={isActive}
        visible={order.ticket !== undefined}
        onPress={proceed}
      />
    </BottomSheetScrollView>
  );
}

/** The member sees the last line go before the menu returns. */
const LAST_LOOK = 100;

function BasketRow({ page, line }: { page: ReviewPage; line: BasketLine }) {
  const { order } = page;
  const { log } = useTracking({ params: { project_location_id: order.location?.id } });
  const { item, menu } = order.getMenuItem(line.menuId, line.categoryId, line.menuItemId);

  function removeItem() {
    order.removeItem(line.id);
    if (order.items.length === 1) setTimeout(() => page.goBackTo('OrderMenu'), LAST_LOOK);
    log('remove_order_item');
  }

  if (!item || !menu) return <UnlistedItem itemOrder={line} removeItem={removeItem} />;
  return (
    <OrderListItem
      {...{ item, menu, removeItem }}
      itemOrder={line}
      soldOut={soldOutParts(line, order.isSoldOut)}
      orderTime={order.zonedPickupDate}
      editItem={() => {
        page.goToPage('MenuItemConfig', { item, menu, itemOrder: line });
        log('edit_order_item');
      }}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 130 },
  header: { marginTop: 18, marginBottom: 6 },
  heading: { flex: 1, marginLeft: 12 },
});
