import {
  addEventListener,
  clearInitialURL,
  getInitialURL,
  getLinkingURL,
  openURL,
} from 'expo-linking';
import type { Linking } from './linking.types';

export const linking: Linking = {
  async openLink(address) {
    await openURL(address);
  },
  async initial() {
    // A pressed marketing push opens its link once an iPhone has started the app: that isn't the link
    // that started it, and it mostly comes before anything listens.
    const link = (await getInitialURL()) ?? getLinkingURL();
    clearInitialURL();
    return link ?? undefined;
  },
  subscribe(listener) {
    const subscription = addEventListener('url', ({ url }) => {
      clearInitialURL();
      listener(url);
    });
    return () => subscription.remove();
  },
};
