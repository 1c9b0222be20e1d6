import type { JoinNetwork } from './wifi.types';

/** Without a library for it no device can join here: the member is led to the system settings. */
export const joinNetwork: JoinNetwork = async () => {
  throw new Error('This device joins networks in its settings only');
};
