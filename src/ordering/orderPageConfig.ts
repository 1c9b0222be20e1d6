import type { PagerConfig } from '@/ui/pager/pagerTypes';
import { createPageList } from '@/ui/pager/pageStack';
import { MenuItemConfig } from './item/MenuItemConfig';
import { NestedModifierConfig } from './item/NestedModifierConfig';
import { MapLocationSelector } from './menu/location/MapLocationSelector';
import { OnlineOrderMenu } from './menu/OnlineOrderMenu';
import { OrderPickupConfig } from './menu/pickup/OrderPickupConfig';
import type { OrderPages, OrderScreenProps } from './order/orderPages';
import type { CurrentOrder } from './order/useOnlineOrdering';
import { OnlineOrderContactPage } from './pay/contact/OnlineOrderContact';
import { OnlineOrderGratuity } from './pay/OnlineOrderGratuity';
import { OnlineOrderCheckout } from './pay/payment/OnlineOrderCheckout';
import {
  OnlineOrderEditPayments,
  OnlineOrderPaymentUpdate,
  OnlineOrderTopUp,
} from './pay/payment/sidePages';
import { OnlineOrderReview } from './pay/review/OnlineOrderReview';
import { userCanOrder } from './pay/userCanOrder';

export const orderPageConfig: PagerConfig<OrderPages, OrderScreenProps> = {
  SelectLocation: { title: 'Select Location', component: MapLocationSelector },
  // Leaving these two may empty the basket: a swipe would pass by the question.
  OrderMenu: { title: 'Menu', component: OnlineOrderMenu, disableGestures: true },
  PickupConfig: { title: 'Pickup', component: OrderPickupConfig, disableGestures: true },

  MenuItemConfig: { title: 'Menu Item', component: MenuItemConfig },
  NestedModifierConfig: { title: 'NestedModifierConfig', component: NestedModifierConfig },

  TopUp: { title: '', component: OnlineOrderTopUp },
  UpdateUser: { title: 'Update your info', component: OnlineOrderContactPage },
  Gratuity: { title: 'Gratuity', component: OnlineOrderGratuity },
  EditPayments: { title: 'Edit Payments', component: OnlineOrderEditPayments },
  Review: { title: 'Review', component: OnlineOrderReview },
  Checkout: { title: 'Payment', component: OnlineOrderCheckout },
  UpdateCard: { title: 'Update Card', component: OnlineOrderPaymentUpdate },
};

/** The pages that follow each other. The others are opened by name. */
export const orderPageList = ({ isDelivery, customer, isTipEnabled }: CurrentOrder) =>
  createPageList(orderPageConfig, {
    SelectLocation: true,
    OrderMenu: true,
    UpdateUser: isDelivery || !userCanOrder(customer),
    Review: true,
    Gratuity: isTipEnabled,
    Checkout: true,
  });
