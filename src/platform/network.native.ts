import { addEventListener, configure, refresh } from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import { type Network, type NetworkState, PROBE_INTERVAL } from './network.types';

const listeners = new Map<(state: NetworkState) => void, () => void>();

const listen = (listener: (state: NetworkState) => void) =>
  listeners.set(
    listener,
    addEventListener((state) => listener(state as NetworkState)),
  );

export const network: Network = {
  probes: Platform.OS !== 'ios',
  configure({ address, isReachable }) {
    configure({
      useNativeReachability: !network.probes,
      reachabilityUrl: address,
      reachabilityLongTimeout: PROBE_INTERVAL.reachable,
      reachabilityShortTimeout: PROBE_INTERVAL.unreachable,
      reachabilityTest: async ({ status }) => isReachable(status),
    });
    // The library forgets its listeners when it is configured.
    for (const listener of listeners.keys()) listen(listener);
  },
  async refresh() {
    await refresh();
  },
  subscribe(listener) {
    listen(listener);
    return () => {
      listeners.get(listener)?.();
      listeners.delete(listener);
    };
  },
};
