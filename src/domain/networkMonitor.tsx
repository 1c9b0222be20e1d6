import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo } from 'react';
import { config } from '@/core/config';
import { deepEqual } from '@/core/equality';
import { defaultMMKVInstance, useStoredBoolean } from '@/core/keyValueStores';
import { REGION_BLOCKING_KEY, setVPNDetectedFlag } from '@/core/regionBlocking';
import { useRefState } from '@/core/useRefState';
import { network } from '@/platform/network';
import type { NetworkState } from '@/platform/network.types';
import { startHeartbeat } from './heartbeat';

type NetInfo = NetworkState & {
  refresh: () => Promise<void>;
  /** Absent until the backend has been asked for the first time. */
  regionBlockingDetected?: boolean;
};

const unknown: NetworkState = {
  type: 'unknown',
  isConnected: null,
  isInternetReachable: null,
  details: null,
};

export const NetInfoContext = createContext<NetInfo>({ ...unknown, refresh: async () => {} });
export const useNetInfo = () => useContext(NetInfoContext);

/** Keeps the network's state, and starts a heartbeat as soon as the backend can be reached again. */
export function NetInfoProvider({ children }: { children?: ReactNode }) {
  const [state, setState, latest] = useRefState(unknown);
  const regionBlockingDetected = useStoredBoolean(defaultMMKVInstance, REGION_BLOCKING_KEY);

  const hold = useCallback(
    (next: NetworkState) => {
      if (!deepEqual(latest.current, next)) setState(next);
      if (next.isConnected) askOnceForRegion();
    },
    [latest, setState],
  );
  const refresh = useCallback(async () => hold(await network.refresh()), [hold]);

  useEffect(() => {
    network.configure({ address: healthAddress(), isReachable });
    refresh();
    return network.subscribe((next) => {
      const isBack =
        latest.current.isInternetReachable === false && next.isInternetReachable === true;
      hold(next);
      if (isBack) startHeartbeat();
    });
  }, [hold, refresh, latest]);

  const value = useMemo(
    () => ({ ...state, refresh, regionBlockingDetected }),
    [state, refresh, regionBlockingDetected],
  );
  return <NetInfoContext value={value}>{children}</NetInfoContext>;
}

const healthAddress = () => `${config.BACKEND_ENDPOINT}/health`;

/** The backend refuses a network because of its region with a status of its own. */
export function isReachable(status: number): boolean {
  setVPNDetectedFlag(status === 403);
  return status === 200 || status === 204;
}

/**
 * Where the system itself judges the network, nobody else finds out about the region: without this
 * a first start without a network, or one behind a VPN, would never get past "no connection".
 */
async function askOnceForRegion(): Promise<void> {
  if (network.probes || defaultMMKVInstance.getBoolean(REGION_BLOCKING_KEY) === false) return;
  try {
    isReachable((await fetch(healthAddress(), { method: 'HEAD' })).status);
  } catch {
    // The next report asks again.
  }
}
