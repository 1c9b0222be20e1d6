import {
  addEventListener,
  configure,
  type NetInfoState,
  refresh,
} from '@react-native-community/netinfo';
import { watchBackend } from './backendWatch';
import type { Network, NetworkState } from './network.types';

let latest: NetInfoState | undefined;

function detailsOf({ type, details }: NetInfoState): NetworkState['details'] {
  if (type === 'wifi') return { ssid: details.ssid };
  return type === 'cellular' ? { cellularGeneration: details.cellularGeneration } : null;
}

const { check, ...backend } = watchBackend(
  () =>
    latest && { type: latest.type, isConnected: latest.isConnected, details: detailsOf(latest) },
);

// The library would ask the backend too, and then let Android's own opinion hold over the answer.
configure({
  shouldFetchWiFiSSID: true,
  useNativeReachability: false,
  reachabilityShouldRun: () => false,
});
addEventListener((state) => {
  // Android's word before it has looked. It calls a lost connection "none".
  if (state.type === 'unknown') return;
  latest = state;
  check();
});

export const network: Network = {
  ...backend,
  async refresh() {
    await refresh();
  },
};
