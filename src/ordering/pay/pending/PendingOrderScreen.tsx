import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useCurrentTime } from '@/core/hooks/useCurrentTime';
import { isWebAddress } from '@/core/links';
import { whenRead } from '@/core/whenRead';
import { getLocation } from '@/domain/storeHooks';
import { MenuHeaderButtons } from '@/ordering/order/header/menuHeaderRows';
import { OrderLocationInfo } from '@/ordering/order/header/OrderLocationInfo';
import { useActiveOrder } from '@/payment/history/activeOrdersQuery';
import { areNotificationsAuthorized } from '@/shell/push/notificationPermission';
import type { HomeRoutes, ScreenProps } from '@/shell/routes';
import type { Transaction } from '@/store/records/transaction';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { TickIcon } from '@/ui/icons';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { useScreenFocusTracking } from '@/ui/tracking';
import { Label, Title } from '@/ui/typography';
import { PillButton } from '../PillButton';
import { DetailsBlock, ReceiptRow, StatusBlock } from './orderBlocks';
import { currentStepLabel, driverLine, dropOffLabel } from './progressTexts';
import { TrackOrderButton } from './TrackOrderButton';
import { useOrderHelp } from './useOrderHelp';

/** Follows a paid order from the kitchen to the member. */
export function PendingOrderScreen({ route, navigation }: ScreenProps<HomeRoutes, 'PendingOrder'>) {
  const given = route.params.transaction;
  const transaction = useActiveOrder(given.id).transaction ?? given;
  const { id, locationId, order, delivery, ticket } = transaction;
  const location = getLocation(locationId);
  const { tileColor, backgroundColor, insets } = useTheme();
  const { log } = useTracking();
  const handleGetHelp = useOrderHelp(transaction, (about) => navigation.push('ReportIssue', about));
  // An order that is read anew without a change redraws nothing, and its minutes would stand still.
  const time = useCurrentTime(Date.parse(delivery?.estimatedDropOffTime ?? ''));
  useNotificationPrompt(given);
  useScreenFocusTracking('visit_order_tracking_screen', {
    eventProperties: { project_location_id: locationId },
  });

  function viewReceipt() {
    navigation.navigate('HistoryDetail', { transaction });
    log('view_order_details', { project_location_id: location?.id, credit_transaction_id: id });
  }

  return (
    <View style={styles.screen}>
      <ScrollingSafeArea
        statusStartColor={tileColor}
        statusColor={backgroundColor}
        containerStyle={{ backgroundColor: tileColor }}
        contentContainerStyle={{ paddingBottom: insets.bottom + spacing.small }}
      >
        <Progress transaction={transaction} onGetHelp={handleGetHelp} />
        <OrderLocationInfo
          location={location}
          isDelivery={delivery !== undefined}
          showDirections={!delivery}
          pickupLabel={order?.pickupLabel || 'Please contact the restaurant'}
          deliveryAddress={delivery?.address}
          deliveryLabel={delivery && dropOffLabel(delivery, time)}
          deliveryCharge={delivery?.status === 'failed' ? undefined : delivery?.deliveryCharge}
        />
        <DetailsBlock transaction={transaction} />
        <StatusBlock steps={order?.status ?? []} />
        {ticket && <ReceiptRow ticket={ticket} onPress={viewReceipt} />}
      </ScrollingSafeArea>
      <StickyBackButton onPress={() => navigation.goBack()} />
    </View>
  );
}

type ProgressProps = { transaction: Transaction; onGetHelp: () => void };

function Progress({ transaction: { order, delivery }, onGetHelp }: ProgressProps) {
  const { green } = useTheme();
  const line = delivery && driverLine(delivery);
  const { trackingURL = '' } = delivery ?? {};
  return (
    <MenuHeaderButtons style={styles.progress}>
      <TickIcon width={72} fill={green} outerRingFill={green} />
      <Title
        center
        accessibilityRole="header"
        accessibilityLiveRegion="polite"
        style={styles.title}
      >
        {currentStepLabel(order?.status ?? [])}
      </Title>
      {line && (
        <Label center color="secondaryTextColor">
          {line}
        </Label>
      )}
      <View style={styles.buttons}>
        <PillButton label="Get Help" onPress={onGetHelp} style={styles.button} />
        {isWebAddress(trackingURL) && (
          <TrackOrderButton address={trackingURL} style={styles.button} />
        )}
      </View>
    </MenuHeaderButtons>
  );
}

/** Orders whose question the member has read. */
const asked = new Set<string>();

/** A courier's news come by notification. */
function useNotificationPrompt({ id, delivery }: Transaction) {
  const { forceOpenModal } = useModal();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it asks once.
  useEffect(() => {
    if (!delivery || asked.has(String(id))) return;
    areNotificationsAuthorized().then((areAllowed) => {
      const question = areAllowed ? undefined : forceOpenModal('OrderNotificationAlert');
      if (question) whenRead(question, (isRead) => isRead && asked.add(String(id)));
    });
  }, []);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  progress: {
    alignItems: 'center',
    gap: 8,
    paddingTop: 48,
    paddingBottom: 28,
    paddingHorizontal: spacing.screenPadding,
  },
  title: { marginTop: 10 },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 10,
    minWidth: 180,
    marginTop: 12,
  },
  button: { flexGrow: 1 },
});
