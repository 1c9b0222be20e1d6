import { numberOf, oneOf, recordOf, textOf } from '@/core/wire';
import {
  type AppleOptions,
  interruptionLevels,
  type PhoneNotification,
  type PushMessage,
} from '@/platform/services/push.types';

/** A notification as the backend describes it in a message's data, or as the service delivers it. */
type Description = {
  id?: unknown;
  title?: unknown;
  subtitle?: unknown;
  body?: unknown;
  /** Where the service puts the name of an Apple phone's sound. */
  sound?: unknown;
  ios?: Record<string, unknown>;
};

/**
 * What a message shows: the notification that its data describe, else its own. Its options for Android
 * are left out: there the app's own channel and icon decide.
 */
export function toNotification({
  notification,
  data = {},
}: PushMessage): PhoneNotification | undefined {
  const description: Description | undefined = describedIn(data.notifee) ?? notification;
  if (!description) return undefined;
  const { id, title, subtitle, body, sound, ios } = description;
  return {
    id: typeof id === 'string' ? id : undefined,
    title: textOf(title),
    subtitle: textOf(subtitle ?? ios?.subtitle),
    body: textOf(body),
    ios: ios || sound ? toAppleOptions({ sound, ...ios }) : undefined,
    data,
  };
}

/** The phone refuses the whole notification for one option of the wrong kind. */
function toAppleOptions(options: Record<string, unknown>): AppleOptions {
  const badge = numberOf(options.badgeCount ?? options.badge);
  return {
    sound: textOf(options.sound),
    badge: Number.isSafeInteger(badge) ? badge : undefined,
    interruptionLevel: oneOf(options.interruptionLevel, interruptionLevels),
  };
}

/** The service turns everything in a message's data into text. */
function describedIn(value: unknown): Description | undefined {
  if (typeof value !== 'string') return typeof value === 'object' ? recordOf(value) : undefined;
  try {
    return describedIn(JSON.parse(value));
  } catch {
    return undefined;
  }
}
