import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { tabBar } from './home';
import { DOWNTOWN } from './positions';
import { untilCatalogIsSaved } from './savedCatalog';

// One worker runs them in this order, on what would be the same phone.
test.describe.configure({ mode: 'serial' });
test.use({ geolocation: DOWNTOWN });

const traces = (page: Page) =>
  page.evaluate(async () => ({
    texts: Object.keys(localStorage).length + Object.keys(sessionStorage).length,
    databases: (await indexedDB.databases()).length,
    cookies: document.cookie,
    isOnline: navigator.onLine,
  }));

const FRESH = { texts: 0, databases: 0, cookies: '', isOnline: true };

test('a member leaves much on their phone', async ({ openAs, page }) => {
  await openAs('ana');
  await expect(tabBar(page)).toBeVisible();
  await untilCatalogIsSaved(page);
  await page.evaluate(() => {
    // biome-ignore lint/suspicious/noDocumentCookie: The other way to set one is a promise that some browsers lack.
    document.cookie = 'member=ana';
  });
  expect(await traces(page)).toMatchObject({ databases: 1, cookies: 'member=ana' });
});

test('the next test finds nothing of it, and loses the network', async ({ page, backend }) => {
  await page.goto(`${backend.url}/_control/events`);
  expect(await traces(page)).toEqual(FRESH);
  await page.context().setOffline(true);
});

test('the one after that is connected again', async ({ page, backend }) => {
  await page.goto(`${backend.url}/_control/events`);
  expect(await traces(page)).toEqual(FRESH);
});
