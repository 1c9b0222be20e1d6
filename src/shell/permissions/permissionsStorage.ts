import { defaultMMKVInstance } from '@/core/keyValueStores';
import { REQUESTED_LOCATION_AT } from '@/domain/position/locationPermission';

export const permissionsStorage = defaultMMKVInstance;

/** Each holds a time as an ISO 8601 text. A sign-out forgets them. */
export const PermissionsStorageKeys = {
  PROMPT_LAST_SHOWN_AT: 'permissions.prompt-last-shown-at',
  REQUESTED_LOCATION_AT,
  REQUESTED_NOTIFICATIONS_AT: 'permissions.requested-notifications-at',
};
