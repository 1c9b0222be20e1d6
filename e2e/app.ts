import { type BrowserContext, test as base, type Locator, type Page } from '@playwright/test';
import { transformUser } from '@/domain/member/userRecord';
import { type BackendControl, controlOf } from '../backend/controlClient';
import { type RunningBackend, startBackend } from '../backend/server';

export { expect } from '@playwright/test';
export type { BackendControl };

type Fixtures = {
  backend: BackendControl;
  /** Opens the app as on a phone on which this member of the backend has signed in before. */
  openAs: (member: string, path?: string) => Promise<void>;
  /** Opens the app on a phone that has never seen it. */
  open: (path?: string) => Promise<void>;
};

export const test = base.extend<Fixtures, { appFolder?: string; server: RunningBackend }>({
  // Another build than the one in dist/web.
  appFolder: [undefined, { scope: 'worker', option: true }],
  server: [
    async ({ appFolder }, use) => {
      const server = await startBackend({
        port: 0,
        appFolder,
        plainPictures: !process.env.PICTURES,
      });
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  async backend({ server }, use) {
    const control = controlOf(server.url);
    await control.reset();
    await use(control);
  },
  async context({ context, server }, use) {
    let isChanged = false;
    for (const change of LASTING_CHANGES) {
      const make = context[change].bind(context) as (...given: unknown[]) => Promise<void>;
      context[change] = (...given: unknown[]) => {
        isChanged = true;
        return make(...given);
      };
    }
    await use(context);
    if (isChanged) await context.close();
    else await wipe(context, server.url);
  },
  async page({ page, permissions }, use) {
    waitForSpinners(page);
    await page.addInitScript({ path: 'scripts/phoneEngine.mjs' });
    // A development build looks for its bundler, and reloads the page when there is none.
    await page.routeWebSocket(/./, () => {});
    // The headless shell calls notifications "denied", whatever it has been told to allow.
    await page.addInitScript(
      (value) => Object.defineProperty(Notification, 'permission', { value, configurable: true }),
      permissions?.includes('notifications') ? 'granted' : 'default',
    );
    await use(page);
    // A request that the test answers itself may still be under way, and is no fault.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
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

let waitsForSpinners = false;

/** A button takes no press while its spinner shows. A member sees that, and a test that doesn't "force" waits too. */
function waitForSpinners(page: Page) {
  if (waitsForSpinners) return;
  waitsForSpinners = true;
  const locators: Locator = Object.getPrototypeOf(page.locator('*'));
  for (const name of ['click', 'tap'] as const) {
    const press = locators[name];
    locators[name] = function (this: Locator, options) {
      const isIdle = this.page().locator(':not([aria-busy="true"])');
      return press.call(options?.force ? this : this.and(isIdle), options);
    };
  }
}

/** What a test does to its phone in these ways would outlast it, so the next test gets another phone. */
const LASTING_CHANGES = [
  'clearPermissions',
  'grantPermissions',
  'setExtraHTTPHeaders',
  'setGeolocation',
  'setOffline',
] as const;

/** Ends the app, which would go on asking the next test's backend, and takes away all that it has saved. */
async function wipe(context: BrowserContext, origin: string) {
  const [page, ...others] = context.pages();
  await Promise.all(others.map((other) => other.close()));
  if (!page) return;
  await page.goto('about:blank');
  const session = await context.newCDPSession(page);
  await session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await session.detach();
}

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
