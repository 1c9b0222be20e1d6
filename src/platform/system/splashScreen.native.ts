import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { Platform } from 'react-native';
import type { SplashScreen } from './splashScreen.types';

// Without it the splash goes as soon as anything is drawn.
preventAutoHideAsync().catch(() => {});
setOptions(Platform.OS === 'ios' ? { fade: true, duration: 350 } : { fade: false });

export const splashScreen: SplashScreen = { hide };
