import { test as base, type Page } from '@playwright/test';
import { transformUser } from '@/domain/member/userRecord';
import type { Fault, ReceivedRequest } from '../backend/control';
import type { Member } from '../backend/data/members';
import { type RunningBackend, startBackend } from '../backend/server';

export { expect } from '@playwright/test';

/** Steers the backend of the test, and tells what the app asked of it. */
function createControl(url: string) {
  const ask = async (method: string, path: string, body?: unknown) => {
    const reply = await fetch(`${url}/_control${path}`, { method, body: JSON.stringify(body) });
    return reply.json();
  };
  return {
    url,
    reset: () => ask('POST', '/reset'),
    state: (): Promise<{ members: Record<string, Member> }> => ask('GET', '/state'),
    /** Changes what the patch names. */
    change: (patch: object) => ask('PATCH', '/state', patch),
    fail: (fault: Fault) => ask('POST', '/faults', fault),
    mend: () => ask('DELETE', '/faults'),
    requests: (path: string): Promise<ReceivedRequest[]> => ask('GET', `/requests?path=${path}`),
    /** What the app has logged so far. It sends its events every few seconds. */
    events: (): Promise<object[]> => ask('GET', '/events'),
  };
}

export type BackendControl = ReturnType<typeof createControl>;

type Fixtures = {
  backend: BackendControl;
  /** Opens the app as on a phone on which this member of the backend has signed in before. */
  openAs: (member: string, path?: string) => Promise<void>;
  /** Opens the app on a phone that has never seen it. */
  open: (path?: string) => Promise<void>;
};

export const test = base.extend<Fixtures, { server: RunningBackend }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: a fixture's first argument is read by its names.
    async ({}, use) => {
      // Another build than the one in dist/web, for whoever works beside others.
      const server = await startBackend({ port: 0, appFolder: process.env.APP_FOLDER });
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  async backend({ server }, use) {
    const control = createControl(server.url);
    await control.reset();
    await use(control);
  },
  async page({ page, permissions }, use) {
    await page.addInitScript({ path: 'scripts/phoneEngine.mjs' });
    // The headless shell calls notifications "denied", whatever it has been told to allow.
    await page.addInitScript(
      (value) => Object.defineProperty(Notification, 'permission', { value, configurable: true }),
      permissions?.includes('notifications') ? 'granted' : 'default',
    );
    await use(page);
  },
  async open({ page, backend }, use) {
    await use(async (path = '') => void (await page.goto(`${backend.url}/app/${path}`)));
  },
  async openAs({ page, backend, open }, use) {
    await use(async (name, path) => {
      const member = (await backend.state()).members[name];
      if (!member) throw new Error(`The backend has no member "${name}"`);
      await keep(page, 'redux:member/persist:reducer:user', transformUser(member.user));
      await open(path);
    });
  },
});

/** Puts a record into the page's storage once, before the app starts for the first time. */
export const keep = (page: Page, key: string, record: object) =>
  page.addInitScript(
    ([name, text]) => {
      if (sessionStorage.getItem(`kept:${name}`)) return;
      sessionStorage.setItem(`kept:${name}`, 'yes');
      localStorage.setItem(name, text);
    },
    [key, `s${JSON.stringify(record)}`] as const,
  );
