import { openKeyValueStore } from '../storage/keyValueStore';
import type { Device } from './device.types';

const kept = openKeyValueStore('device');

function once(key: string, make: () => string) {
  const found = kept.getString(key);
  if (found) return found;
  const made = make();
  kept.set(key, made);
  return made;
}

/** `crypto.randomUUID` is missing where a page comes from an address without a certificate. */
function randomHex(length: number) {
  const bytes = crypto.getRandomValues(new Uint8Array(length / 2));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

const platformName = process.env.EXPO_PUBLIC_PLATFORM_NAME === 'ios' ? 'ios' : 'android';

export const device: Device = {
  platformName,
  uniqueId: once('id', () => randomHex(32)),
  storeKey: once('storeKey', () => randomHex(16)),
  // A browser's store isn't encrypted.
  hasNewStoreKey: false,
  bundleId: process.env.EXPO_PUBLIC_BUNDLE_ID || 'com.savora.app',
  version: process.env.EXPO_PUBLIC_VERSION || '1.0.0',
  build: '1',
  osName: platformName,
  osVersion: '1',
  apiLevel: platformName === 'android' ? 34 : 0,
  brand: 'browser',
  manufacturer: 'browser',
  model: 'browser',
  name: 'Browser',
  isTablet: false,
  totalMemory: 4 * 1024 ** 3,
  countryCode: typeof navigator === 'undefined' ? 'US' : navigator.language.split('-')[1],
  pixelRatio: typeof devicePixelRatio === 'undefined' ? 2 : devicePixelRatio,
};
