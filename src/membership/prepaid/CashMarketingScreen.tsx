import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { getAllBrands, getAllLocations, useIsWalletKnown } from '@/domain/storeHooks';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { INITIAL_MAP, regionAround } from '@/locations/map/mapRegions';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import { useOpenWallet } from '@/shell/useOpenWallet';
import { useFeature } from '@/store/features';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { showToast } from '@/ui/feedback/toast';
import { useModal } from '@/ui/modals/useModal';
import { useBrandLists } from '../sales/BrandStrips';
import { CashMarketingScreenNew } from './NewView';
import { CashMarketingScreenOld } from './OldView';
import { useCashPurchase } from './useCashPurchase';

/** Sells prepaid cash: the member pays one amount, and gets a larger one to spend. */
export function CashMarketingScreen({
  navigation,
  route,
}: ScreenProps<HomeRoutes, 'CashMarketing'>) {
  const { newPrepurchase } = useFeature();
  const { links } = useAppConfig();
  const { openModal } = useModal();
  const isWalletKnown = useIsWalletKnown();
  const openWallet = useOpenWallet();
  const { currentPosition } = useGeoLocation();
  const brandLists = useBrandLists(getAllBrands({ appliedMask: ['hideCarousels'] }));
  const locations = getAllLocations({ filterLoyalty: true, appliedMask: ['hideMap'] });

  const goBack = () => (navigation.canGoBack() ? navigation.goBack() : navigation.replace('_Tabs'));
  /** Another screen may lie over this one by then. */
  function leave() {
    const { key, routes } = navigation.getState();
    const isFirst = routes[0]?.key === route.key;
    const step = isFirst ? StackActions.replace('_Tabs') : StackActions.pop();
    navigation.dispatch({ ...step, target: key });
  }
  const linkedOptions = route.params?.creditOptions;
  const { cash, creditOptions, purchase } = useCashPurchase({
    linkedOptions,
    onBought: leave,
    onLeft: showAdded,
  });

  const { refresh } = cash;
  // What was on sale before stays when this fails.
  const loadOptions = useCallback(() => refresh().catch(() => {}), [refresh]);
  useFocusEffect(useCallback(() => void loadOptions(), [loadOptions]));

  const view = {
    goBack,
    brandLists,
    locations,
    region: currentPosition ? regionAround(currentPosition, 0.24) : INITIAL_MAP.US,
    creditOptions,
    loadOptions,
    onOpenMap: () =>
      openModal('Map', {
        title: 'Savora Pass Locations',
        filter: 'PASS',
        navigation,
      }),
  };

  if (!newPrepurchase.active)
    return (
      <CashMarketingScreenOld
        {...view}
        openTopUpModal={(selectedOption) =>
          // Without options of its own the modal follows what is on sale.
          openModal('TopUp', {
            options: linkedOptions?.length ? linkedOptions : undefined,
            selectedOption,
          })
        }
      />
    );

  return (
    <CashMarketingScreenNew
      {...view}
      openTopUpModal={purchase}
      openTermsLink={links.terms.open}
      paymentMethod={cash.paymentMethod}
      setPaymentMethod={cash.setPaymentMethod}
      selectedOption={creditOptions.find(({ id }) => id === cash.option?.id)}
      setOption={cash.setOption}
      isLocked={cash.isLocked}
      balance={isWalletKnown ? formatCurrency(cash.balance) : undefined}
      onOpenWallet={() => openWallet()}
    />
  );
}

const showAdded = () =>
  showToast('Savora Cash added to wallet', {
    variant: 'light',
    dismissible: true,
    icon: <CheckmarkIcon stroke="white" fill={colors.darkGreen} style={styles.tick} />,
  });

const styles = StyleSheet.create({ tick: { marginRight: 10 } });
