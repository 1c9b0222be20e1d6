import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { config } from '@/core/config';
import { deepEqual } from '@/core/equality';
import { useRefState } from '@/core/hooks/useRefState';
import { defaultMMKVInstance, useStoredBoolean } from '@/core/keyValueStores';
import { REGION_BLOCKING_KEY, setVPNDetectedFlag } from '@/core/regionBlocking';
import { network } from '@/platform/internet/network';
import type { NetworkState } from '@/platform/internet/network.types';
import { startHeartbeat } from './heartbeat';

type NetInfo = NetworkState & {
  /** Finds out the state anew. */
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

export function NetInfoProvider({ children }: { children?: ReactNode }) {
  const [state, setState, latest] = useRefState(unknown);
  const [regionBlockingDetected] = useStoredBoolean(defaultMMKVInstance, REGION_BLOCKING_KEY);

  useEffect(() => {
    network.configure({ address: `${config.BACKEND_ENDPOINT}/health`, isReachable });
    network.refresh();
    return network.subscribe((next) => {
      const held = latest.current;
      if (!deepEqual(held, next)) setState(next);
      followNetwork(held, next);
    });
  }, [latest, setState]);

  const value = useMemo(
    () => ({ ...state, refresh: network.refresh, regionBlockingDetected }),
    [state, regionBlockingDetected],
  );
  return <NetInfoContext value={value}>{children}</NetInfoContext>;
}

/** The backend refuses a network because of its region with a status of its own. */
function isReachable(status: number): boolean {
  setVPNDetectedFlag(status === 403);
  return status === 200 || status === 204;
}

let isConnected: boolean | null = null;

/** The phone itself says that it has no connection. */
export const isOffline = () => isConnected === false;

/** Whether the phone has a connection, once it has said so. */
export async function findConnection(): Promise<boolean | null> {
  let stop = () => {};
  const { isConnected: found } = await new Promise<NetworkState>((resolve) => {
    stop = network.subscribe(resolve);
  });
  stop();
  return found;
}

/** What a report of the network sets off, besides being shown. */
export function followNetwork(held: NetworkState, next: NetworkState): void {
  isConnected = next.isConnected;
  if (held.isInternetReachable === false && next.isInternetReachable === true) startHeartbeat();
}
