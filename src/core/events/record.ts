import { telemetry } from '@/platform/services/telemetry';
import { afterInteractions } from '../async';

type Data = Record<string, unknown>;

/** What the services can take: no functions, dates as texts. */
function plainCopy(value: Data): Data {
  try {
    return JSON.parse(JSON.stringify(value));
  } catch {
    return {};
  }
}

/** Tells Firebase Analytics. Nothing that goes wrong there reaches the caller. */
export function recordEvent(name: string, payload: Data = {}): void {
  try {
    telemetry.analytics.logEvent(name, plainCopy(payload));
  } catch {}
}

/** Leaves a trace of a screen or a modal for the crash reporter, once the thread has time for it. */
export const recordNavigationEvent = (type: string, data: Data = {}) =>
  afterInteractions(() =>
    telemetry.crashes.addBreadcrumb(`${type}-navigation`, plainCopy({ type, ...data })),
  );

export const recordPaymentEvent = (type: string, data: Data = {}) =>
  telemetry.crashes.addBreadcrumb('payment', plainCopy({ type, ...data }));

/** Reports what went wrong without ending in an error. */
export const logIssue = (message: string, context: Data = {}) =>
  telemetry.crashes.reportMessage(message, context);
