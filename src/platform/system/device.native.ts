import * as Application from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as ExpoDevice from 'expo-device';
import { getLocales } from 'expo-localization';
import * as SecureStore from 'expo-secure-store';
import { PixelRatio, Platform } from 'react-native';
import type { Device } from './device.types';

// A push can wake the app on a locked iPhone, where by default the keychain refuses to be read.
const keychain = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

function once(key: string, make: () => string) {
  const found = SecureStore.getItem(key);
  if (found) return found;
  const made = make();
  SecureStore.setItem(key, made, keychain);
  return made;
}

export const device: Device = {
  platformName: Platform.OS === 'ios' ? 'ios' : 'android',
  uniqueId: once('device-id', randomUUID),
  storeKey: once('store-key', () => randomUUID().replaceAll('-', '').slice(0, 16)),
  bundleId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '0.0.0',
  build: Application.nativeBuildVersion ?? '0',
  osName: ExpoDevice.osName ?? Platform.OS,
  osVersion: ExpoDevice.osVersion ?? '',
  apiLevel: Platform.OS === 'android' ? Platform.Version : 0,
  brand: ExpoDevice.brand ?? '',
  manufacturer: ExpoDevice.manufacturer ?? '',
  model: ExpoDevice.modelName ?? '',
  name: ExpoDevice.deviceName ?? '',
  isTablet: ExpoDevice.deviceType === ExpoDevice.DeviceType.TABLET,
  totalMemory: ExpoDevice.totalMemory ?? 0,
  countryCode: getLocales()[0]?.regionCode ?? undefined,
  pixelRatio: PixelRatio.get(),
};
