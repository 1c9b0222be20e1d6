// Hands the cuisine categories their icons.
import '@/ui/icons/food';
import { onlineManager } from '@tanstack/react-query';
import { config } from '@/core/config';
import { network } from '@/platform/internet/network';
import { telemetry } from '@/platform/services/telemetry';

// What runs for the whole process, whether or not anything is drawn.
onlineManager.setEventListener((setOnline) =>
  network.subscribe(({ isConnected }) => setOnline(isConnected === true)),
);
telemetry.crashes.start({ dataSource: config.SENTRY_DSN, environment: config.ENV_NAME });
