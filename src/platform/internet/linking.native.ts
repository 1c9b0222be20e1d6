import { addEventListener, clearInitialURL, getLinkingURL, openURL } from 'expo-linking';
import type { Linking } from './linking.types';

export const linking: Linking = {
  async openLink(address) {
    await openURL(address);
  },
  async initial() {
    // Each link that came before anything listened, such as that of a pressed marketing push on an
    // iPhone. React Native's own answer would stay the same after a restart of the app, and on Android it
    // would be a link that the app has followed long ago.
    const link = getLinkingURL();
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
