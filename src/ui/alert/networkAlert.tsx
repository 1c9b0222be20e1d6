import { useEffect, useRef, useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useLatest } from '@/core/hooks/useLatest';
import { useNetInfo } from '@/domain/networkMonitor';
import { checkLocationPermission, enableGPSLocation } from '@/domain/position/locationPermission';
import { useRecommendedNetwork } from '@/domain/recommendedNetwork';
import { linking } from '@/platform/internet/linking';
import { device } from '@/platform/system/device';
import { NetworkIconV2 } from '../icons';
import { randomId } from '../modals/randomId';
import { useModal } from '../modals/useModal';
import { useTheme } from '../theme';
import type { AlertAction, AlertConfig } from './alertConfig';
import { chooseFailureAlert, chooseHelpAlert, isAllowedInTime } from './networkAlertChoice';
import { NetworkAlert, NetworkWarning } from './OfflineHelp';
import { useAlert } from './useAlert';

const isAndroid = device.platformName === 'android';

/** All alerts about the network are found by how their ids begin. */
const ALERT_ID = 'wifi-alert:';
const newId = (kind = '') => ALERT_ID + kind + randomId();

const noThanks: AlertAction = { text: 'No thanks', style: 'ghost' };

/** Shows failures, explains a lost connection, and offers the Wi-Fi of the restaurant. */
export function useNetworkAlert() {
  const { yellow, borderBlue } = useTheme();
  const { alert, custom, withError } = useAlert();
  const { isConnected, isInternetReachable } = useNetInfo();
  const network = useRecommendedNetwork();
  // An alert stays open for a while, and its buttons act on the surroundings as they are then.
  const latest = useLatest(network);
  const holdJoin = useWifiAlertsClosing(network.isConnectedToRecommendedNetwork);

  async function allowLocation() {
    const answer = await enableGPSLocation();
    const isApproved =
      answer === 'unable' ? await isAllowedInTime(checkLocationPermission) : answer === 'approved';
    if (!isApproved) return;
    if (latest.current.shouldWeRecommendNetwork) showWifiAlertPermissionGranted();
    else showNetworkAlert();
  }
  const allowLocationAction = (look: Partial<AlertAction>): AlertAction => ({
    text: 'Enable location sharing',
    style: 'destructive',
    ...look,
    async onPress({ closeModal }) {
      await allowLocation();
      closeModal();
    },
  });
  const connectAction = (look: Partial<AlertAction>): AlertAction => ({
    text: 'Connect to Wi-Fi',
    style: 'destructive',
    ...look,
    async onPress({ closeModal }) {
      try {
        await holdJoin(latest.current.connectToClosestNetwork());
      } catch {
        showFailedToConnectAlert();
      }
      closeModal();
    },
  });

  const onYellow = { color: yellow, textColor: 'black' };
  const onBlue = { color: borderBlue };

  const explain = (options: AlertConfig, help = <NetworkAlert />) =>
    custom(help, {
      id: newId(),
      title: "You're offline",
      icon: <NetworkWarning width={92} height={92} fill={yellow} stroke="black" />,
      showCross: true,
      ...options,
    });
  function showNetworkAlert({ onDismiss }: { onDismiss?: () => void } = {}) {
    const dismiss: AlertAction = {
      text: 'Dismiss',
      style: 'destructive',
      ...onYellow,
      onPress({ closeModal }) {
        closeModal();
        onDismiss?.();
      },
    };
    explain({ onCrossPress: onDismiss, actions: [dismiss] });
  }
  const showNetworkAlertPermissionRequired = () =>
    explain(
      { id: newId('permissions:'), actions: [allowLocationAction(onYellow), noThanks] },
      <NetworkAlert enableLocationServices />,
    );
  const showNetworkAlertPermissionGranted = () =>
    explain({ actions: [connectAction(onYellow), noThanks] });

  const showWifiAlertPermissionRequired = () =>
    alert(
      'Enable Location services to use in-store Wi-Fi',
      `To connect to ${latest.current.networkName} Wi-Fi, Savora needs Location enabled while using the app.`,
      { id: newId(), icon: <NetworkIconV2 />, actions: [allowLocationAction(onBlue), noThanks] },
    );
  const showWifiAlertPermissionGranted = () =>
    alert(
      'Connect to Store Wi-Fi',
      `Connect to ${latest.current.networkName} Wi-Fi. Tap to securely & freely checkout faster & easier.`,
      { id: newId(), icon: <NetworkIconV2 />, actions: [connectAction(onBlue), noThanks] },
    );
  const showFailedToConnectAlert = () =>
    alert(
      'Could not connect to Wi-Fi',
      'Please ask your server if they could share the latest Wi-Fi password.',
      {
        id: newId(),
        status: 'error',
        actions: [enterManually, { text: 'Cancel', style: 'ghost' }],
      },
    );
  const enterManually: AlertAction = {
    text: 'Enter Manually',
    style: 'destructive',
    ...onBlue,
    onPress({ closeModal }) {
      linking.openLink('App-prefs:WIFI').catch(() => {});
      closeModal();
    },
  };

  const explanations = {
    showNetworkAlert: () => showNetworkAlert(),
    showNetworkAlertPermissionRequired,
    showNetworkAlertPermissionGranted,
  };
  async function showNetworkFailureAlert() {
    const isLocationAllowed = await checkLocationPermission();
    const isWifiRecommended = latest.current.shouldWeRecommendNetwork;
    explanations[chooseFailureAlert({ isLocationAllowed, isWifiRecommended, isAndroid })]();
  }

  return {
    isOffline: !isConnected || !isInternetReachable,
    showError(failure: unknown, options?: AlertConfig) {
      if (SavoraError.fromUnknown(failure).type === 'no_connection') showNetworkFailureAlert();
      else withError(failure, options);
    },
    showNetworkAlert,
    showNetworkFailureAlert,
    async showNetworkHelpAlert() {
      const isLocationAllowed = await checkLocationPermission();
      explanations[chooseHelpAlert({ isLocationAllowed, isAndroid })]();
    },
    async showRecommendedNetworkAlert() {
      if (await checkLocationPermission()) showWifiAlertPermissionGranted();
      else showWifiAlertPermissionRequired();
    },
  };
}

/**
 * Closes the alerts about the network once the phone is in the restaurant's Wi-Fi. While the member
 * is joining it through one of them, that one sees to itself.
 */
function useWifiAlertsClosing(isConnected: boolean) {
  const { getOpenModals, closeModal } = useModal();
  const [joining, setJoining] = useState<Promise<void>>();
  const wasConnected = useRef(isConnected);

  useEffect(() => {
    if (joining) return;
    if (isConnected && !wasConnected.current)
      for (const { id } of getOpenModals()) if (id.startsWith(ALERT_ID)) closeModal(id);
    wasConnected.current = isConnected;
  }, [isConnected, joining, getOpenModals, closeModal]);

  return async (join: Promise<void>) => {
    setJoining(join);
    try {
      await join;
    } finally {
      setJoining(undefined);
    }
  };
}
