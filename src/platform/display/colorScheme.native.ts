import { setStyle } from 'expo-navigation-bar';
import { Appearance, Platform } from 'react-native';
import type { ColorScheme } from './colorScheme.types';

const known = (scheme: unknown) => (scheme === 'light' || scheme === 'dark' ? scheme : undefined);

export const colorScheme: ColorScheme = {
  get: () => known(Appearance.getColorScheme()),
  subscribe(listener) {
    const subscription = Appearance.addChangeListener((change) =>
      listener(known(change.colorScheme)),
    );
    return () => subscription.remove();
  },
  impose: (scheme) => Appearance.setColorScheme(scheme ?? 'unspecified'),
  matchButtons(scheme) {
    // React Native does it once, when the window opens.
    if (Platform.OS === 'android') setStyle(scheme === 'dark' ? 'light' : 'dark');
  },
};
