/** What is known about the device and the installed app. It doesn't change while the app runs. */
export type Device = {
  /** The name that the backend knows the system by. A browser passes for the phone it stands in for. */
  platformName: 'android' | 'ios';
  /** Made once at random and kept for as long as the app is installed. */
  uniqueId: string;
  /** Keeps the encrypted store closed to other apps; 16 characters. */
  storeKey: string;
  /** What the encrypted store held until this start, if anything, can't be read any more. */
  hasNewStoreKey: boolean;
  bundleId: string;
  /** The marketing version, such as "1.4.0". */
  version: string;
  build: string;
  osName: string;
  osVersion: string;
  /** The system's number for its version on Android (23 is Marshmallow); 0 elsewhere. */
  apiLevel: number;
  brand: string;
  manufacturer: string;
  model: string;
  name: string;
  isTablet: boolean;
  totalMemory: number;
  /** The two-letter country of the device's settings. */
  countryCode: string | undefined;
  pixelRatio: number;
};
