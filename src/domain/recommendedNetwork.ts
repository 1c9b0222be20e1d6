import { wait } from '@/core/async';
import { logIssue } from '@/core/events/record';
import type { NetworkState } from '@/platform/internet/network.types';
import { joinNetwork } from '@/platform/internet/wifi';
import { device } from '@/platform/system/device';
import { cachedSelector } from './cachedSelector';
import { useNetInfo } from './networkMonitor';
import { usePreciseProximity } from './position/devicePosition';
import { findClosestLocation } from './position/distanceOrder';
import { selectAllLocations, useSelector } from './selectors';

type Wifi = { ssid?: string | null; password?: string | null };

/** Miles: the member is inside the restaurant. */
const WIFI_RANGE = 0.01;

type Surroundings = {
  network: Pick<NetworkState, 'type' | 'details'>;
  wifi?: Wifi | null;
  /** To the closest restaurant, in miles. */
  distance?: number;
  isAndroid: boolean;
};

/** Whether the Wi-Fi of the closest restaurant is one to offer. Android doesn't let apps join it. */
export function judgeNetwork({ network, wifi, distance, isAndroid }: Surroundings) {
  const isInNetworkRange = distance !== undefined && distance <= WIFI_RANGE;
  const isClosestLocationWifiConfigured = Boolean(wifi?.ssid && wifi.password);
  const isConnectedToRecommendedNetwork =
    network.type === 'wifi' && (network.details?.ssid ?? undefined) === (wifi?.ssid ?? undefined);
  return {
    isInNetworkRange,
    isClosestLocationWifiConfigured,
    isConnectedToRecommendedNetwork,
    shouldWeRecommendNetwork:
      isInNetworkRange &&
      isClosestLocationWifiConfigured &&
      !isConnectedToRecommendedNetwork &&
      !isAndroid,
  };
}

/** Time for the phone to get its address from the network. */
const SETTLING = 2000;

async function connect(wifi?: Wifi | null): Promise<void> {
  if (!wifi?.ssid || !wifi.password) {
    logIssue('Could not connect to network, missing ssid or password');
    return;
  }
  try {
    await joinNetwork(wifi.ssid, wifi.password);
    await wait(SETTLING);
  } catch (error) {
    logIssue(`Could not connect to network ${wifi.ssid}`, { error });
    throw error;
  }
}

const selectClosestLocation = cachedSelector(
  [({ geolocation }) => geolocation.position, selectAllLocations],
  (position, locations) => findClosestLocation(position, locations),
);

/** The Wi-Fi of the restaurant that the member is in, or closest to. */
export function useRecommendedNetwork() {
  const network = useNetInfo();
  const closestLocation = useSelector(selectClosestLocation);
  const distance = usePreciseProximity(closestLocation?.location);
  const judged = judgeNetwork({
    network,
    wifi: closestLocation?.wifi,
    distance,
    isAndroid: device.platformName === 'android',
  });
  return {
    ...judged,
    closestLocation,
    /** Its name for the member, who may not be in the restaurant. */
    networkName: (judged.isInNetworkRange && closestLocation?.brandName) || 'store',
    connectToClosestNetwork: () => connect(closestLocation?.wifi),
  };
}
