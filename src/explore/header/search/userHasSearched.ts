import { permanentMMKVInstance, useStoredBoolean } from '@/core/keyValueStores';

/** Whether a search was ever applied on this device. */
export const useUserHasSearched = () =>
  useStoredBoolean(permanentMMKVInstance, 'USER_HAS_SEARCHED');
