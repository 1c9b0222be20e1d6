/*
 * Polls the page's IndexedDB until the saved catalog head carries a lastUpdatedAt that doesn't
 * begin with 0; a missing record reads as an empty text, which doesn't match and is polled again.
 */
import { expect, type Page } from '@playwright/test';

/** The catalog is saved between other work, and its head last. */
export const untilCatalogIsSaved = (page: Page) =>
  expect.poll(() => savedHead(page), { timeout: 60_000 }).toMatch(/"lastUpdatedAt":[1-9]/);

const savedHead = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        const opening = indexedDB.open('large');
        opening.onsuccess = () => {
          const texts = opening.result.transaction('texts').objectStore('texts');
          const head = texts.get('persist:reducer:brandCache');
          head.onsuccess = () => resolve(head.result ?? '');
        };
      }),
  );
