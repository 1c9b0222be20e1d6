import { beforeEach, expect, test, vi } from 'vitest';
import { startSession } from '@/core/session';
import { largeStore } from '@/platform/storage/largeStore';
import { readCatalog, removeCatalog, saveCatalog } from './savedCatalog';

const indexOf = (name: string, length: number) =>
  Object.fromEntries(Array.from({ length }, (_, id) => [id, { id, name }]));

const catalogOf = (name: string) => ({
  locations: indexOf(name, 600),
  groups: indexOf(name, 3),
  posHelps: {},
  version: name,
});

const savedTexts = async () =>
  (await Promise.all((await largeStore.getAllKeys()).map(largeStore.getItem))).join();

/** Lets something happen when the second piece is about to be written. */
function atSecondPiece(happen: () => unknown) {
  const { setItem } = largeStore;
  vi.spyOn(largeStore, 'setItem')
    .mockImplementationOnce(setItem)
    .mockImplementationOnce(async (key, text) => {
      await happen();
      await setItem(key, text);
    });
}

beforeEach(async () => {
  vi.restoreAllMocks();
  await removeCatalog();
  await saveCatalog(catalogOf('former'));
});

test('a start in the middle of a save finds the former catalog; afterwards nothing is left of it', async () => {
  let found: unknown;
  atSecondPiece(async () => {
    found = await readCatalog();
  });
  await saveCatalog(catalogOf('new'));
  expect(found).toEqual(catalogOf('former'));
  expect(await readCatalog()).toEqual(catalogOf('new'));
  expect(await savedTexts()).not.toContain('former');
});

test('a save gives way to a newer one', async () => {
  let newer: Promise<void> | undefined;
  atSecondPiece(() => {
    newer = saveCatalog(catalogOf('newest'));
  });
  await saveCatalog(catalogOf('overtaken'));
  expect(await readCatalog()).toEqual(catalogOf('former'));
  await newer;
  expect(await readCatalog()).toEqual(catalogOf('newest'));
  expect(await savedTexts()).not.toContain('overtaken');
});

const fill = () => Promise.reject(new Error('full'));

test('a full storage keeps the former catalog, and nothing of the new one', async () => {
  atSecondPiece(fill);
  await saveCatalog(catalogOf('new'));
  expect(await readCatalog()).toEqual(catalogOf('former'));
  expect(await savedTexts()).not.toContain('new');
});

test.each([
  ['a wipe', () => void removeCatalog()],
  [
    'a full storage after a change of member',
    () => {
      startSession();
      return fill();
    },
  ],
])('%s in the middle of a save leaves nothing', async (_, happen) => {
  atSecondPiece(happen);
  await saveCatalog(catalogOf('new'));
  await vi.waitFor(async () => expect(await largeStore.getAllKeys()).toEqual([]));
});

test('only the index that has changed is written again', async () => {
  const changed = { ...(await readCatalog()), groups: indexOf('changed', 3) };
  const setItem = vi.spyOn(largeStore, 'setItem');
  await saveCatalog(changed);
  expect(setItem).toHaveBeenCalledTimes(2);
  expect(await readCatalog()).toEqual(changed);
});

test.each([
  ['gone', (key: string) => largeStore.removeItem(key)],
  ['cut off', (key: string) => largeStore.setItem(key, '{"ids":["1",')],
  ['of an earlier form', (key: string) => largeStore.setItem(key, '[["1",{"id":1}]]')],
  ['null', (key: string) => largeStore.setItem(key, 'null')],
])('with a piece that is %s there is no catalog', async (_, spoil) => {
  const [piece = ''] = await largeStore.getAllKeys();
  await spoil(piece);
  expect(await readCatalog()).toBeUndefined();
});

test('a catalog that an earlier version saved as one text is read', async () => {
  await largeStore.setItem('persist:reducer:brandCache', JSON.stringify(catalogOf('whole')));
  expect(await readCatalog()).toEqual(catalogOf('whole'));
});
