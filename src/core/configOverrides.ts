import { type Configuration, config } from './config';
import { encryptedMMKVInstance } from './keyValueStores';
import { clearClientCache } from './queryCache';
import { index, readSaved, text } from './shapes';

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
  // Unreadable overrides leave the build's own settings in force.
  patchEnvOverrides(readSaved(encryptedMMKVInstance.getString(KEY), index(text)) ?? {});
}

syncEnvConfig();
