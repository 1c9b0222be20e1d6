import { openKeyValueStore } from './storage/keyValueStore';

/** What the phone answers for one subject. What isn't said is the browser's own. */
export type Script<Status> = {
  permission?: Status;
  /** What the member says when the system asks, after so many milliseconds. */
  reply?: { status: Status; delay?: number };
};

const isOnThisComputer = (origin: string) =>
  /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);

/**
 * Listens to the page around the app, which plays the phone. A test sends its messages from the
 * app's own page.
 */
export function onPageMessage<Content>(name: string, listener: (content: Content) => void) {
  if (typeof window === 'undefined') return;
  window.addEventListener('message', ({ source, origin, data }) => {
    if (source !== window.parent || !isOnThisComputer(origin)) return;
    if (data?.[name] !== undefined) listener(data[name]);
  });
}

/** On a phone the system's question covers the app, which then comes to the front again. */
function returnToApp() {
  if (typeof document !== 'undefined') document.dispatchEvent(new Event('visibilitychange'));
}

/** Has the phone answer in place of the browser, also after a reload. */
export function openScript<Status, More = object>(subject: string) {
  const kept = openKeyValueStore('phone');
  const read = (): Script<Status> & Partial<More> => JSON.parse(kept.getString(subject) ?? '{}');
  const write = (script: Script<Status> & Partial<More> = {}) =>
    kept.set(subject, JSON.stringify(script));
  onPageMessage(subject, write);
  return {
    read,
    write,
    async ask(browser: () => Promise<Status>): Promise<Status> {
      const { reply, ...script } = read();
      if (reply) {
        await new Promise((resolve) => setTimeout(resolve, reply.delay ?? 0));
        // The system asks no second time.
        write({ ...script, permission: reply.status } as Script<Status> & Partial<More>);
      }
      const status = read().permission ?? (await browser());
      returnToApp();
      return status;
    },
  };
}
