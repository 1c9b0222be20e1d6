// The entry of the walk's own builds: the app as it ships, and a guide beside it.
import '@/app/entry';
import { telemetry } from '@/platform/services/telemetry';
import { type Guide, guide } from './guide';

declare global {
  var walkGuide: Guide | undefined;
}

globalThis.walkGuide = guide;

// What the app would tell the crash reporter goes to the error log, which fails the walk.
telemetry.crashes.reportError = (error) => console.error(error);
telemetry.crashes.reportMessage = (message, context) => console.error(message, context);
