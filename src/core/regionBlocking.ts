import { defaultMMKVInstance } from './keyValueStores';

/** Whether the backend refuses the member's network because of where it is. */
export const REGION_BLOCKING_KEY = 'vpn-detected';

export function setVPNDetectedFlag(detected: boolean): void {
  if (defaultMMKVInstance.getBoolean(REGION_BLOCKING_KEY) === detected) return;
  defaultMMKVInstance.set(REGION_BLOCKING_KEY, detected);
}
