import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { Platform } from 'react-native';
import type { Brightness } from './brightness.types';

export const brightness: Brightness = {
  get: getBrightnessAsync,
  set: setBrightnessAsync,
  async restore(formerLevel) {
    // On Android any level would stay on the app's window, deaf to the system's slider and sensor.
    if (Platform.OS === 'android') await restoreSystemBrightnessAsync();
    else if (formerLevel !== undefined) await setBrightnessAsync(formerLevel);
  },
};
