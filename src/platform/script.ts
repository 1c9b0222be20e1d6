import { onPageMessage } from './framingPage';
import { openKeyValueStore } from './storage/keyValueStore';

/** What the phone answers for one subject. What isn't said is the browser's own. */
export type Script<Status> = {
  permission?: Status;
  /** What the member says when the system asks, after so many milliseconds. */
  reply?: { status: Status; delay?: number };
};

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
      const { reply } = read();
      if (reply) {
        await new Promise((resolve) => setTimeout(resolve, reply.delay ?? 0));
        // The system asks no second time.
        write({ ...read(), reply: undefined, permission: reply.status });
      }
      const status = read().permission ?? (await browser());
      returnToApp();
      return status;
    },
  };
}
