// Hands the cuisine categories their icons.
import '@/ui/icons/food';
import { onlineManager } from '@tanstack/react-query';
import { followTimeZone } from '@/core/clock';
import { config } from '@/core/config';
import { network } from '@/platform/internet/network';
import { telemetry } from '@/platform/services/telemetry';
import { appState } from '@/platform/system/appState';

// What runs for the whole process, whether or not anything is drawn.
onlineManager.setEventListener((setOnline) =>
  network.subscribe(({ isConnected }) => setOnline(isConnected === true)),
);
// Before anything is drawn, so that nobody hears of a return earlier.
appState.subscribe((status) => status === 'active' && followTimeZone());
telemetry.crashes.start({ dataSource: config.SENTRY_DSN, environment: config.ENV_NAME });
