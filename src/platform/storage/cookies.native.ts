import { type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Cookies } from './cookies.types';

type Networking = TurboModule & { clearCookies(done: (cleared: boolean) => void): void };

export const cookies: Cookies = {
  clearAll: () =>
    new Promise((resolve) =>
      TurboModuleRegistry.getEnforcing<Networking>('Networking').clearCookies(() => resolve()),
    ),
};
