import { type Configuration, config } from './config';
import { encryptedMMKVInstance } from './keyValueStores';
import { clearClientCache } from './queryCache';

const KEY = 'config.overrides';

export function patchEnvOverrides(overrides: Configuration): void {
  for (const [name, value] of Object.entries(overrides)) config[name] = value;
}

/** Replaces all overrides. Those left out stay in force until the app starts again. */
export function updateEnvOverrides(overrides: Configuration): void {
  encryptedMMKVInstance.set(KEY, JSON.stringify(overrides));
  patchEnvOverrides(overrides);
  clearClientCache();
}

export function syncEnvConfig(): void {
  try {
    const overrides = JSON.parse(encryptedMMKVInstance.getString(KEY) ?? '{}');
    if (overrides && typeof overrides === 'object') patchEnvOverrides(overrides);
  } catch {
    // Unreadable overrides leave the build's own settings in force.
  }
}

syncEnvConfig();
