import type { Telemetry } from './telemetry.types';

const LENGTH = 500;

/** The latest calls, for tests: the service, a dot, its operation, then what it was given. */
export const telemetryCalls: [operation: string, ...given: unknown[]][] = [];

const record =
  (operation: string) =>
  (...given: unknown[]) => {
    telemetryCalls.push([operation, ...given]);
    if (telemetryCalls.length > LENGTH) telemetryCalls.shift();
  };

export const telemetry: Telemetry = {
  crashes: {
    start: record('crashes.start'),
    wrap: (root) => root,
    watchNavigation: () => {},
    addBreadcrumb: record('crashes.addBreadcrumb'),
    setUser: record('crashes.setUser'),
    reportError: record('crashes.reportError'),
    reportMessage: record('crashes.reportMessage'),
  },
  analytics: {
    logEvent: record('analytics.logEvent'),
    setUser: record('analytics.setUser'),
  },
  marketing: {
    initialPushLink: async () => undefined,
    changeUser: record('marketing.changeUser'),
    wipeData: record('marketing.wipeData'),
    registerPushToken: record('marketing.registerPushToken'),
    startLocationSupport: record('marketing.startLocationSupport'),
    setLastKnownLocation: record('marketing.setLastKnownLocation'),
  },
  replay: { getProperties: async () => ({}) },
};
