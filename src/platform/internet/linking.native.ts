import { addEventListener, getInitialURL, openURL } from 'expo-linking';
import type { Linking } from './linking.types';

export const linking: Linking = {
  async openLink(address) {
    await openURL(address);
  },
  initial: async () => (await getInitialURL()) ?? undefined,
  subscribe(listener) {
    const subscription = addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
