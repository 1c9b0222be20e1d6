import { afterInteractions, inTurn, newestGuard } from '@/core/async';
import { sessionGuard } from '@/core/session';
import { largeStore } from '@/platform/storage/largeStore';
import { type Column, fromColumn, toColumn } from './columns';

// As one text the catalog would hold the thread for half a second. So its indexes are saved in
// pieces, and a head names them. The head is written last: a save that is cut short leaves the
// former catalog whole.

const HEAD_KEY = 'persist:reducer:brandCache';
const PIECE_PREFIX = `${HEAD_KEY}:`;
const RECORDS_PER_PIECE = 250;

type Fields = Record<string, unknown>;
/** The keys of the pieces, by the name of their index. */
type Pieces = Record<string, string[]>;
type Piece = { ids: string[]; records: Column };

const isIndex = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** What lies in the storage. An index that is still the same isn't written again. */
let saved: { catalog: Fields; pieces: Pieces; isOwn: () => boolean } | undefined;
const oneByOne = inTurn();
const startSave = newestGuard();

/** Nothing when none is saved, or when a part of it can't be read. */
export async function readCatalog(): Promise<Fields | undefined> {
  try {
    const head: Fields & { pieces?: Pieces } = await read(HEAD_KEY);
    const { pieces = {}, ...catalog } = head;
    await Promise.all(
      Object.entries(pieces).map(async ([name, keys]) => {
        catalog[name] = await readIndex(keys);
      }),
    );
    saved = { catalog, pieces, isOwn: sessionGuard() };
    return catalog;
  } catch {
    return undefined;
  }
}

async function readIndex(keys: string[]): Promise<Fields> {
  const index: Fields = {};
  for (const { ids, records } of await Promise.all<Piece>(keys.map(read))) {
    const values = fromColumn(records, ids.length);
    ids.forEach((id, place) => {
      index[id] = values[place];
    });
  }
  return index;
}

async function read(key: string) {
  const text = await largeStore.getItem(key);
  if (text === undefined) throw new Error(`Nothing is saved as ${key}`);
  return JSON.parse(text);
}

/** Writes between other work. A save under way gives way to this one. */
export function saveCatalog(catalog: Fields): Promise<void> {
  const isLatest = startSave();
  // A storage that refuses even to remove is tried again with the next catalog.
  return oneByOne(() => write(catalog, isLatest).catch(giveUp)).catch(() => {});
}

/** When the storage is full, the member keeps the former catalog, but never another's. */
const giveUp = () =>
  saved?.isOwn() ? removePiecesBut(Object.values(saved.pieces).flat()) : remove();

export function removeCatalog(): Promise<void> {
  startSave();
  return oneByOne(remove).catch(() => {});
}

/** Resolves when all that was asked for so far is done. */
export const catalogSaved = () => oneByOne(async () => {});

async function write(catalog: Fields, isLatest: () => boolean) {
  const head: Fields = {};
  const pieces: Pieces = {};
  for (const [name, value] of Object.entries(catalog)) {
    const known = saved?.catalog[name] === value ? saved?.pieces[name] : undefined;
    if (isIndex(value)) pieces[name] = known ?? (await writeIndex(value, isLatest));
    else head[name] = value;
  }
  if (!isLatest()) return;
  await largeStore.setItem(HEAD_KEY, JSON.stringify({ ...head, pieces }));
  saved = { catalog, pieces, isOwn: sessionGuard() };
  await removePiecesBut(Object.values(pieces).flat());
}

async function writeIndex(index: Fields, isLatest: () => boolean): Promise<string[]> {
  const ids = Object.keys(index);
  const batch = Math.random().toString(36).slice(2);
  const keys: string[] = [];
  for (let first = 0; first < ids.length && isLatest(); first += RECORDS_PER_PIECE) {
    await new Promise<void>(afterInteractions);
    const own = ids.slice(first, first + RECORDS_PER_PIECE);
    const piece: Piece = { ids: own, records: toColumn(own.map((id) => index[id])) };
    const key = `${PIECE_PREFIX}${batch}:${first}`;
    await largeStore.setItem(key, JSON.stringify(piece));
    keys.push(key);
  }
  return keys;
}

async function remove() {
  saved = undefined;
  await largeStore.removeItem(HEAD_KEY);
  await removePiecesBut([]);
}

async function removePiecesBut(kept: string[]) {
  const keys = await largeStore.getAllKeys();
  const unused = keys.filter((key) => key.startsWith(PIECE_PREFIX) && !kept.includes(key));
  await Promise.all(unused.map(largeStore.removeItem));
}
