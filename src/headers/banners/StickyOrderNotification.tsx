import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useCurrentTime } from '@/core/hooks/useCurrentTime';
import { useActiveOrders } from '@/payment/history/activeOrdersQuery';
import { useNavigation } from '@/shell/useNavigation';
import type { Transaction } from '@/store/records/transaction';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, InfoText } from '@/ui/typography';
import { useNearbyOpenTabLocations } from './nearbyOpenTabLocations';
import { chooseBanner, isLive } from './openTabBanner';
import { orderSubtext, orderTitle } from './orderBanner';
import { StickyBanner } from './StickyBanner';
import { StickyOpenTabNotification } from './StickyOpenTabNotification';

type StickyOrderNotificationProps = ViewProps & {
  /** Tabs, and the offer to open one, may take the place of orders. */
  showOpenTabs?: boolean;
  /** Without a banner a band fills the status bar's place. */
  showPlaceholder?: boolean;
  visibleStyle?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<ViewStyle>;
};

/** Stands at the top of a tab's screen and tells of orders and tabs in progress. */
export function StickyOrderNotification({
  showOpenTabs = false,
  showPlaceholder = true,
  visibleStyle,
  placeholderStyle,
  ...view
}: StickyOrderNotificationProps) {
  const { insets, tileColor } = useTheme();
  const { inProgressActiveOrders: orders, inProgressOpenTabs: tabs } = useActiveOrders();
  const { nearbyOpenTabLocations, closestOpenTabLocation } = useNearbyOpenTabLocations();
  const banner = chooseBanner({
    orderCount: orders.length,
    tabs,
    nearbyCount: nearbyOpenTabLocations.length,
    showOpenTabs,
  });

  if (banner === 'orders')
    return (
      <OrderBanner
        {...view}
        orders={orders}
        hasLiveTab={tabs.some(isLive)}
        visibleStyle={visibleStyle}
      />
    );
  if (banner === 'open tabs')
    return (
      <StickyOpenTabNotification
        {...view}
        openTabs={tabs}
        nearestOpenTabLocation={closestOpenTabLocation}
        visibleStyle={visibleStyle}
      />
    );
  if (!showPlaceholder) return null;
  const band = { height: insets.top, backgroundColor: tileColor };
  return <View {...view} style={[band, view.style, placeholderStyle]} />;
}

type OrderBannerProps = ViewProps & {
  orders: Transaction[];
  hasLiveTab: boolean;
  visibleStyle?: StyleProp<ViewStyle>;
};

function OrderBanner({ orders, hasLiveTab, ...view }: OrderBannerProps) {
  const navigation = useNavigation();
  const { log } = useTracking();
  const [order, ...others] = orders;
  // Each tab has a banner of its own, and all of them tell the same minutes.
  const dropOff = Date.parse(order?.delivery?.estimatedDropOffTime ?? '');
  const subtext = orderSubtext(orders, useCurrentTime(dropOff));

  function open() {
    log('click_order_tracking_banner');
    if (order && others.length === 0 && !hasLiveTab)
      navigation.navigate('PendingOrder', { transaction: order });
    else navigation.navigate('History', { isSettingsMode: true });
  }

  return (
    <StickyBanner {...view} onPress={open}>
      <InfoText color="white" style={{ fontFamily: fonts.bold }}>
        {orderTitle(orders, hasLiveTab)}
      </InfoText>
      <BaseText color="white" style={{ fontSize: small, lineHeight: small }}>
        {subtext}
      </BaseText>
    </StickyBanner>
  );
}

const small = ResponsiveSize(12);
