import Braze from '@braze/react-native-sdk';
import {
  getAnalytics,
  logEvent,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import * as Sentry from '@sentry/react-native';
import { safeAddress } from '../internet/safeAddress';
import type { Telemetry } from './telemetry.types';

const navigation = Sentry.reactNavigationIntegration({ enableTimeToInitialDisplay: true });
const tracing = Sentry.reactNativeTracingIntegration({
  shouldCreateSpanForRequest: (address) => address === safeAddress(address),
});

// The SDK on iOS would record each request once more, past our filter and with its query, which can
// hold a password. It is handed these options as they are.
const withoutNativeRequests = { enableNetworkBreadcrumbs: false, enableNetworkTracking: false };

export const telemetry: Telemetry = {
  crashes: {
    start({ dataSource, environment }) {
      try {
        Sentry.init({
          dsn: dataSource,
          environment,
          integrations: [navigation, tracing],
          ...withoutNativeRequests,
          // Else each request, also one to a booking service, would carry headers of the reporter's own.
          tracePropagationTargets: [],
          beforeBreadcrumb(trace) {
            const address = trace.data?.url;
            return typeof address === 'string'
              ? { ...trace, data: { ...trace.data, url: safeAddress(address) } }
              : trace;
          },
          tracesSampleRate: 0.5,
          // In seconds.
          appHangTimeoutInterval: 5,
        });
      } catch {}
    },
    wrap: (root) => Sentry.wrap(root),
    watchNavigation: (container) => navigation.registerNavigationContainer(container),
    addBreadcrumb: (category, data) => Sentry.addBreadcrumb({ category, data, level: 'info' }),
    setUser: (user) => Sentry.setUser(user),
    reportError: (error, level) => void Sentry.captureException(error, { level }),
    reportMessage: (message, context) => void Sentry.captureMessage(message, context),
  },
  analytics: {
    // The service refuses names with anything but letters, digits and underscores.
    logEvent: (name, payload) => logEvent(getAnalytics(), name.replace(/\W/g, '_'), payload),
    setUser(id, properties) {
      const known = Object.entries(properties).map(([name, value]) => [name, value ?? null]);
      setUserId(getAnalytics(), id).catch(() => {});
      setUserProperties(getAnalytics(), Object.fromEntries(known)).catch(() => {});
    },
  },
  marketing: {
    initialPushLink: () =>
      new Promise((resolve) => {
        Braze.getInitialPushPayload((payload) => resolve(payload?.url ?? undefined));
      }),
    changeUser: (subscriberId) => Braze.changeUser(subscriberId),
    wipeData() {
      Braze.wipeData();
      Braze.enableSDK();
    },
    registerPushToken: (token) => Braze.registerPushToken(token),
    startLocationSupport: () => Braze.requestLocationInitialization(),
    setLastKnownLocation: ({ latitude, longitude, altitude, accuracy, altitudeAccuracy }) =>
      Braze.setLastKnownLocation(latitude, longitude, altitude, accuracy, altitudeAccuracy),
  },
  replay: { getProperties: async () => ({}) },
};
