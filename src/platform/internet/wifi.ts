import type { JoinNetwork } from './wifi.types';

/** No page can join a network: the member is led to the system settings. */
export const joinNetwork: JoinNetwork = async () => {
  throw new Error('This device joins networks in its settings only');
};
