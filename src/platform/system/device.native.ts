import * as Application from 'expo-application';
import { getRandomValues, randomUUID } from 'expo-crypto';
import * as ExpoDevice from 'expo-device';
import { getLocales } from 'expo-localization';
import * as SecureStore from 'expo-secure-store';
import { PixelRatio, Platform } from 'react-native';
import type { Device } from './device.types';
import { makeStoreKey } from './storeKey';

// A push can wake the app on a locked iPhone, where by default the keychain refuses to be read.
const keychain = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };
/** Takes over when Android's keystore breaks for good: that gives nothing back, and takes nothing new. */
const spare = { ...keychain, keychainService: 'spare' };

/**
 * What fails passes for "not there": signing in anew is better than an app that never starts. But until
 * its first unlock an iPhone refuses everything. That start, which nobody sees, had better end: with new
 * values the member would be signed out.
 */
function attempt<Result>(action: () => Result): Result | undefined {
  try {
    return action();
  } catch (failure) {
    if (/User interaction is not allowed|No keychain is available/.test(String(failure)))
      throw failure;
    return undefined;
  }
}

function find(key: string) {
  const read = () => SecureStore.getItem(key);
  // A keystore that was only busy answers the second time.
  return attempt(() => SecureStore.getItem(key, spare)) ?? attempt(read) ?? attempt(read);
}

function keep(key: string, value: string) {
  const write = (options: SecureStore.SecureStoreOptions) => {
    SecureStore.setItem(key, value, options);
    return true;
  };
  // Where nothing can be kept, the value lasts until the app ends.
  attempt(() => write(keychain)) ?? attempt(() => write(spare));
  return value;
}

const randomBytes = (count: number) => getRandomValues(new Uint8Array(count));
const storeKey = find('store-key');

export const device: Device = {
  platformName: Platform.OS === 'ios' ? 'ios' : 'android',
  uniqueId: find('device-id') ?? keep('device-id', randomUUID()),
  storeKey: storeKey ?? keep('store-key', makeStoreKey(randomBytes)),
  hasNewStoreKey: !storeKey,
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
