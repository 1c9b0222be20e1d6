import type { ComponentType } from 'react';

type Data = Record<string, unknown>;

type CrashReporterUser = Record<string, string | undefined>;

/** The outside services that learn how the app fares. */
export type Telemetry = {
  crashes: {
    /** A reporter that can't start leaves the app running without it. */
    start(settings: { dataSource?: string; environment?: string }): void;
    /** Puts the root component into the reporter's own wrapper. */
    wrap<Props extends Record<string, unknown>>(root: ComponentType<Props>): ComponentType<Props>;
    /** Times the screens of the navigation container, once it is ready. */
    watchNavigation(container: unknown): void;
    addBreadcrumb(category: string, data: Data): void;
    setUser(user: CrashReporterUser): void;
    reportError(error: unknown, level: 'error' | 'fatal'): void;
    reportMessage(message: string, context: Data): void;
  };
  analytics: {
    logEvent(name: string, payload: Data): void;
    /** Nobody without an id. */
    setUser(id: string | null, properties: CrashReporterUser): void;
  };
  marketing: {
    /** The link of the service's own push message, when that opened the app. */
    initialPushLink(): Promise<string | undefined>;
    changeUser(subscriberId: string): void;
    /** Forgets the member. The service goes on for whoever comes next. */
    wipeData(): void;
    /** Where the service's own messages reach this phone. */
    registerPushToken(token: string): void;
    /** Asks the service to look after the places that it has messages for. */
    startLocationSupport(): void;
    setLastKnownLocation(position: {
      latitude: number;
      longitude: number;
      altitude?: number | null;
      accuracy?: number | null;
      altitudeAccuracy?: number | null;
    }): void;
  };
  replay: {
    /** Empty while no replay runs. */
    getProperties(): Promise<Data>;
  };
};
