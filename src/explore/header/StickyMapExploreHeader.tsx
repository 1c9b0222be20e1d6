import { memo } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useMarketingPromos } from '@/funds/cash/marketingPromos';
import { usePromos } from '@/gifting/promoTiles';
import { useNearbyOpenTabLocations } from '@/headers/banners/nearbyOpenTabLocations';
import { isLive } from '@/headers/banners/openTabBanner';
import { StickyOpenTabNotification } from '@/headers/banners/StickyOpenTabNotification';
import { StickyOrderNotification } from '@/headers/banners/StickyOrderNotification';
import { useActiveOrders } from '@/payment/history/activeOrdersQuery';
import { useIsOpenTabBannerDismissed } from '@/payment/openTab/openTabBannerDismissal';
import { useTheme } from '@/ui/theme';
import { chooseTout } from './promoTout';
import { StickyPromoNotification } from './StickyPromoNotification';

type StickyMapExploreHeaderProps = ViewProps & {
  /** Laid over a banner. The banners bring their own padding at the sides. */
  visibleStyle?: StyleProp<ViewStyle>;
  /** Laid over what keeps the status bar's place in a banner's stead. */
  placeholderStyle?: StyleProp<ViewStyle>;
};

/** The one banner above the map: of orders, else of tabs, else of a promotion. */
export const StickyMapExploreHeader = memo(function StickyMapExploreHeader({
  visibleStyle,
  placeholderStyle,
  ...view
}: StickyMapExploreHeaderProps) {
  const { insets } = useTheme();
  const { inProgressActiveOrders: orders, inProgressOpenTabs: tabs } = useActiveOrders();
  const { closestOpenTabLocation, hasExactlyOneNearbyOpenTabLocation } =
    useNearbyOpenTabLocations();
  const isOfferDismissed = useIsOpenTabBannerDismissed(closestOpenTabLocation?.id);
  const { promoTiles: purchasePromos } = useMarketingPromos();
  const { giftingPromos, informationalPromos } = usePromos();
  const banner = { ...view, visibleStyle };
  const placeholder = [placeholderStyle, { backgroundColor: 'transparent' }];

  if (orders.length > 0)
    return <StickyOrderNotification {...banner} placeholderStyle={placeholder} />;
  if (tabs.some(isLive) || (hasExactlyOneNearbyOpenTabLocation && !isOfferDismissed))
    return (
      <StickyOpenTabNotification
        {...banner}
        openTabs={tabs}
        nearestOpenTabLocation={closestOpenTabLocation}
      />
    );

  const tout = chooseTout(
    [...purchasePromos, ...giftingPromos.promoTiles],
    informationalPromos.promoTiles,
  );
  if (tout) return <StickyPromoNotification {...banner} {...tout} placeholderStyle={placeholder} />;
  return <View {...view} style={[{ height: insets.top }, view.style]} />;
});
