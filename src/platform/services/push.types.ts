export type PushPermission = 'granted' | 'denied' | 'undetermined';

type NotificationText = { title?: string; subtitle?: string; body?: string };

export const interruptionLevels = ['passive', 'active', 'timeSensitive', 'critical'] as const;

/** How an Apple phone announces a notification. */
export type AppleOptions = {
  /** "default", or the name of a file in the app. */
  sound?: string;
  /** The number on the app's icon. */
  badge?: number;
  interruptionLevel?: (typeof interruptionLevels)[number];
};

/** A notification on the phone's screen. Its data come along unseen. */
export type PhoneNotification = NotificationText & {
  /** It replaces the one that is shown under the same id. */
  id?: string;
  ios?: AppleOptions;
  data: Record<string, unknown>;
};

/** What the push service delivers. The values in its data are texts. */
export type PushMessage = { notification?: NotificationText; data?: Record<string, unknown> };

/** A notification that the member pressed, and whether the app or the system had shown it. */
export type NotificationPress = { notification: PhoneNotification; shownBy: 'app' | 'system' };

export type PushTokens = {
  /** The push service's own. */
  token: string;
  /** Apple's, on its phones. */
  apnsToken?: string;
};

/** Messages pushed to the phone, and notifications on its screen. */
export type Push = {
  permission(): Promise<PushPermission>;
  /** Asks the member, when the system still lets the app ask. */
  requestPermission(): Promise<PushPermission>;
  /** Opens the settings for the app's notifications; on Apple's phones those of the whole app. */
  openSettings(): Promise<void>;
  /** Android sorts notifications into channels. The result names the channel. */
  createChannel(id: string, name: string): Promise<string>;
  /** Calls the handler with each message that the system doesn't show by itself. */
  onMessage(handler: (message: PushMessage) => Promise<void>): void;
  show(notification: PhoneNotification, channel: string): Promise<void>;
  /** Calls the handler with each press, that which started the app included. */
  onPress(handler: (press: NotificationPress) => void): void;
  getTokens(): Promise<PushTokens>;
};
