import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { wrapTextInParentheses } from '@/core/text';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useModal } from '@/ui/modals/useModal';
import { rejectAddressBasedOnProximity } from '../address/distanceQuestions';
import type { OrderPageProps } from '../order/orderPages';
import { OrderSheetStickyFooter } from '../order/orderPortals';

type ReviewButtonProps = Pick<OrderPageProps<'OrderMenu'>, 'order' | 'isActive' | 'goToNext'> & {
  isReady: boolean;
};

/** Leads on from the menu. A delivery first needs an address within reach. */
export function ReviewButton({ order, isActive, isReady, goToNext }: ReviewButtonProps) {
  const { location, items } = order;
  const { log } = useTracking();
  const { forceOpenModal } = useModal();
  const units = items.reduce((total, { quantity }) => total + quantity, 0);

  async function reviewOrder() {
    if (!order.isDelivery || order.deliveryInProximity) {
      goToNext();
      log('click_review_order', { project_location_id: location?.id });
      return;
    }
    if (order.deliveryAddress && !(await rejectAddressBasedOnProximity())) return;
    if (location)
      forceOpenModal('AddressSelector', {
        pickupLocation: location,
        onSelect: order.setDeliveryAddress,
      });
  }

  return (
    <OrderSheetStickyFooter visible={isActive}>
      <KeyboardAvoidButton
        label={`Review order ${wrapTextInParentheses(String(units))}`}
        textStyle={styles.label}
        visible={items.length > 0 && isReady}
        onPress={reviewOrder}
      />
    </OrderSheetStickyFooter>
  );
}

const styles = StyleSheet.create({
  // The font would draw "(1)" as a tiny digit in a circle.
  label: { fontVariant: ['no-common-ligatures', 'no-contextual'] },
});
