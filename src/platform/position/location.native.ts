import { openSettings } from 'expo-linking';
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { LocationFailure, LocationPermission, LocationService } from './location.types';

const TIMEOUT = 15_000;

function permissionOf(response: LocationPermissionResponse): LocationPermission {
  const { granted, canAskAgain, android, ios } = response;
  if (!granted) return canAskAgain ? 'denied' : 'blocked';
  return android?.accuracy === 'coarse' || ios?.accuracy === 'reduced' ? 'limited' : 'granted';
}

async function failureOf(error: unknown): Promise<LocationFailure> {
  const { granted } = await getForegroundPermissionsAsync();
  if (!granted) return 'denied';
  const { code } = error as { code?: string };
  return /UNAVAILABLE|UNSATISFIED|DISABLED|UNKNOWN/.test(code ?? '') ? 'unavailable' : 'other';
}

export const location: LocationService = {
  async requestFix() {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<{ failure: LocationFailure }>((resolve) => {
      timer = setTimeout(() => resolve({ failure: 'other' }), TIMEOUT);
    });
    const position = getCurrentPositionAsync({
      accuracy: Accuracy.High,
      mayShowUserSettingsDialog: false,
    });
    try {
      return await Promise.race([position.then(({ coords }) => ({ fix: coords })), timeout]);
    } catch (error) {
      return { failure: await failureOf(error) };
    } finally {
      clearTimeout(timer);
    }
  },
  permission: async () => permissionOf(await getForegroundPermissionsAsync()),
  requestPermission: async () => permissionOf(await requestForegroundPermissionsAsync()),
  openSettings,
};
