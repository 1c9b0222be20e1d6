import { requireNativeModule } from 'expo';
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import type { Cookies } from './cookies.types';

type Networking = TurboModule & { clearCookies(done: (cleared: boolean) => void): void };

/** Our own, in `modules/web-pages`. */
type WebPages = { forgetAll(): Promise<void> };

export const cookies: Cookies = {
  async clearAll() {
    // On an iPhone these are the cookies of the app's own requests only.
    await new Promise<void>((resolve) =>
      TurboModuleRegistry.getEnforcing<Networking>('Networking').clearCookies(() => resolve()),
    );
    await requireNativeModule<WebPages>('WebPages').forgetAll();
  },
};
