import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import { View } from 'react-native';
import type { Location } from '@/domain/entities';
import { selectLocationFinder, useSelector } from '@/domain/selectors';
import type { OpenTabTransaction } from '@/payment/history/openTabTransaction';
import {
  openTabBannerDismissalStore,
  useIsOpenTabBannerDismissed,
} from '@/payment/openTab/openTabBannerDismissal';
import { useTabDetails } from '@/payment/openTab/tabDetailsLauncher';
import { useNavigation } from '@/shell/useNavigation';
import { useModal } from '@/ui/modals/useModal';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { describeOpenTabs, type OpenTabBanner } from './openTabBanner';
import { StickyBanner } from './StickyBanner';

type StickyOpenTabNotificationProps = ViewProps & {
  /** Those in progress. */
  openTabs?: OpenTabTransaction[];
  /** Where the member could open one. */
  nearestOpenTabLocation?: Location;
  /** Laid over the banner, when there is one. */
  visibleStyle?: StyleProp<ViewStyle>;
};

const none: OpenTabTransaction[] = [];

/**
 * Tells of the member's tabs, or offers to open one. With nothing to say it fills the status bar's
 * place.
 */
export function StickyOpenTabNotification({
  openTabs = none,
  nearestOpenTabLocation: nearby,
  visibleStyle,
  ...view
}: StickyOpenTabNotificationProps) {
  const { insets, midnightDark, white } = useTheme();
  const findLocation = useSelector(selectLocationFinder);
  const isDismissed = useIsOpenTabBannerDismissed(nearby?.id);
  const follow = useBannerAction();
  const banner = describeOpenTabs({ tabs: openTabs, nearby, isDismissed, findLocation });
  if (!banner) return <View {...view} style={[{ height: insets.top }, view.style]} />;

  const { title, subtitle, isError, dismissibleId } = banner;
  const color = isError ? midnightDark : white;
  return (
    <StickyBanner
      {...view}
      visibleStyle={visibleStyle}
      isWarning={isError}
      onPress={() => follow(banner.leadsTo)}
      onDismiss={
        dismissibleId === undefined
          ? undefined
          : () => openTabBannerDismissalStore.dismiss(dismissibleId)
      }
    >
      <Label color={color} numberOfLines={1} style={{ fontFamily: fonts.bold }}>
        {title}
      </Label>
      {subtitle && (
        <InfoText color={color} numberOfLines={isError ? undefined : 1}>
          {subtitle}
        </InfoText>
      )}
    </StickyBanner>
  );
}

function useBannerAction() {
  const { openModal } = useModal();
  const { openTabDetails } = useTabDetails();
  const navigation = useNavigation();
  return (action: OpenTabBanner['leadsTo']) => {
    switch (action.to) {
      case 'details':
        return openTabDetails(action.tab);
      case 'history':
        return navigation.navigate('History', { isSettingsMode: true });
      case 'new tab':
        return openModal('Pay', {
          locationId: action.locationId,
          openTab: true,
          hideBackButton: true,
        });
      case 'new card': {
        const { id: transactionId, locationId } = action.tab;
        return openModal('Pay', {
          locationId: action.locationId,
          openTab: true,
          updateCardForTab: { transactionId, locationId },
        });
      }
    }
  };
}
