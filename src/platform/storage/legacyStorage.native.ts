import AsyncStorage from '@react-native-async-storage/async-storage';
import type { LegacyStorage } from './legacyStorage.types';

export const legacyStorage: LegacyStorage = {
  getItem: async (key) => (await AsyncStorage.getItem(key)) ?? undefined,
  getAllKeys: () => AsyncStorage.getAllKeys(),
  clear: () => AsyncStorage.clear(),
  removeMany: (keys) => AsyncStorage.multiRemove(keys),
};
