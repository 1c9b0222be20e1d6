import 'react-native-gesture-handler';
// Before anything else reads the configuration.
import '@/core/configOverrides';
// Before anything is drawn: it keeps the splash until the start-up hides it.
import '@/platform/system/splashScreen';
import { registerRootComponent } from 'expo';
import { I18nManager, LogBox } from 'react-native';
import { telemetry } from '@/platform/services/telemetry';
import { App } from './App';

I18nManager.allowRTL?.(false);
LogBox.ignoreAllLogs?.();

registerRootComponent(telemetry.crashes.wrap(App));
