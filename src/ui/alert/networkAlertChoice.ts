import { wait } from '@/core/async';

/** The alerts that explain a lost connection. */
type NetworkAlertName =
  'showNetworkAlert' | 'showNetworkAlertPermissionRequired' | 'showNetworkAlertPermissionGranted';

type Facts = {
  isLocationAllowed: boolean;
  /** The member stands in a restaurant whose Wi-Fi the phone can join. */
  isWifiRecommended: boolean;
  isAndroid: boolean;
};

/** After a request that failed for want of a connection. */
export function chooseFailureAlert(facts: Facts): NetworkAlertName {
  const { isLocationAllowed, isWifiRecommended, isAndroid } = facts;
  if (isWifiRecommended)
    return isLocationAllowed
      ? 'showNetworkAlertPermissionGranted'
      : 'showNetworkAlertPermissionRequired';
  return chooseHelpAlert({ isLocationAllowed, isAndroid });
}

/** When the member asks for help. */
export const chooseHelpAlert = (facts: Omit<Facts, 'isWifiRecommended'>): NetworkAlertName =>
  facts.isLocationAllowed || facts.isAndroid
    ? 'showNetworkAlert'
    : 'showNetworkAlertPermissionRequired';

const CHECKS = 32;

/** The member is in the system settings: waits until they have allowed the location there. */
export async function isAllowedInTime(checkPermission: () => Promise<boolean>): Promise<boolean> {
  for (let check = 0; check < CHECKS; check += 1) {
    await wait(1000);
    if (await checkPermission()) return true;
  }
  return false;
}
