import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { Platform } from 'react-native';
import type { SplashScreen } from './splashScreen.types';

// Without it the splash goes as soon as anything is drawn.
preventAutoHideAsync().catch(() => {});
// Android always fades: it knows no other option than the time that this takes.
setOptions(Platform.OS === 'ios' ? { fade: true, duration: 350 } : { duration: 0 });

export const splashScreen: SplashScreen = { hide };
