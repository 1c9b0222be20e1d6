import { now } from '@/core/clock';

/** Crashes the app, to try out what catches and reports a crash. */
export function ErrorGeneratorComponent(): never {
  throw new Error(`ErrorGeneratorComponent: ${now()}`);
}
