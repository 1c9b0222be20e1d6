import { onPageMessage } from '../framingPage';
import { openScript } from '../script';
import type {
  NotificationPress,
  PhoneNotification,
  Push,
  PushMessage,
  PushPermission,
} from './push.types';

const script = openScript<PushPermission>('notifications');

/** For tests: what the phone answers from now on, or the browser itself again. */
export const answerNotifications = script.write;

/** The notifications on the screen, the latest one last. */
export const shownNotifications: PhoneNotification[] = [];

/** How often each operation has been called, for tests. */
export const pushCalls = { openSettings: 0 };

const messageHandlers: ((message: PushMessage) => Promise<void>)[] = [];
const pressHandlers: ((press: NotificationPress) => void)[] = [];

/** Plays the push service. */
export function deliver(message: PushMessage) {
  for (const handler of messageHandlers) handler(message);
}

/** Plays the member. */
export function press(notification: PhoneNotification, shownBy: 'app' | 'system' = 'app') {
  for (const handler of pressHandlers) handler({ notification, shownBy });
}

onPageMessage<PhoneNotification>('press', (notification) => press(notification));

const browserPermission = async (): Promise<PushPermission> => {
  if (typeof Notification === 'undefined') return 'denied';
  return Notification.permission === 'default' ? 'undetermined' : Notification.permission;
};

function showInBrowser(notification: PhoneNotification) {
  const { id, title = '', body } = notification;
  new Notification(title, { body, tag: id }).onclick = () => {
    window.focus();
    press(notification);
  };
}

export const push: Push = {
  permission: async () => script.read().permission ?? browserPermission(),
  requestPermission: () =>
    script.ask(async () => {
      if ((await browserPermission()) === 'undetermined') await Notification.requestPermission();
      return browserPermission();
    }),
  async openSettings() {
    // A page can't open the browser's settings.
    pushCalls.openSettings += 1;
  },
  createChannel: async (id) => id,
  onMessage(handler) {
    messageHandlers.push(handler);
    // The service keeps a message until the app listens.
    if (messageHandlers.length === 1) onPageMessage('push', deliver);
  },
  async show(notification) {
    shownNotifications.push(notification);
    if (typeof window === 'undefined' || (await push.permission()) !== 'granted') return;
    if (window.parent !== window) window.parent.postMessage({ notification }, '*');
    else if ((await browserPermission()) === 'granted') showInBrowser(notification);
  },
  onPress: (handler) => void pressHandlers.push(handler),
  getTokens: async () => ({ token: 'browser-push-token' }),
};
