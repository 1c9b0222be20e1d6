import type { SplashScreen } from './splashScreen.types';

/** A browser shows none. */
export const splashScreen: SplashScreen = { hide() {} };
