import { afterInteractions, mapInPieces } from '@/core/async';
import { oncePerRecord } from '../cachedSelector';

/** Names a field, with "." between the names of nested ones: "location.city". */
export type KeyPath = string;

export type SearchResult<T> = {
  results: T[];
  /** The key paths that found something. */
  matches: KeyPath[];
};

/** A search ends with the first record beyond so many. */
const LIMIT = 100;

/** What is compared: letters, digits and underscores, without accents and case. */
export const santizeValue = (value: unknown): string =>
  String(value ?? '')
    .normalize('NFD')
    .replace(/\W/g, '')
    .toLowerCase();

/** The value at a key path. Where a list of records stands on the way, it is all of their values. */
function getKeyNode(record: unknown, names: string[], depth = 0): unknown {
  if (record === null || record === undefined) return [];
  const value = (record as Record<string, unknown>)[names[depth] ?? ''];
  if (typeof value !== 'object' || value === null) return value;
  if (!Array.isArray(value)) return getKeyNode(value, names, depth + 1);
  return typeof value[0] === 'object'
    ? value.flatMap((entry) => getKeyNode(entry, names, depth + 1))
    : value;
}

/** For one set of key paths. What is folded is kept, as new lists mostly hold the records of old ones. */
function createFolder(keyPaths: KeyPath[]) {
  const paths = keyPaths.map((keyPath) => keyPath.split('.'));
  // A folded query holds neither tabs nor blanks, so it is only found within a value.
  const fold = (value: unknown): string =>
    Array.isArray(value) ? value.map(fold).join(' ') : santizeValue(value);
  const foldRecord = oncePerRecord((record: object) =>
    paths.map((path) => fold(getKeyNode(record, path))).join('\t'),
  );
  const foldList = oncePerRecord((list: object[]) => list.map((record) => foldRecord(record)));
  return { foldRecord, foldList };
}

const folders = new Map<string, ReturnType<typeof createFolder>>();

function getFolder(keyPaths: KeyPath[]) {
  const key = keyPaths.join();
  const folder = folders.get(key) ?? createFolder(keyPaths);
  folders.set(key, folder);
  return folder;
}

/** Folds a long list ahead of its first search, bit by bit. */
export function prepareSearch(list: object[], keyPaths: KeyPath[]): void {
  const { foldRecord } = getFolder(keyPaths);
  afterInteractions(() => void mapInPieces(list, (record) => foldRecord(record)));
}

/** The records that hold the query at one of the key paths, in list order. */
export function keySearch<T extends object>(
  list: T[],
  query: string,
  keyPaths: KeyPath[],
  filter?: (record: T) => boolean,
): SearchResult<T> {
  const lines = getFolder(keyPaths).foldList(list);
  const wanted = santizeValue(query);
  const results: T[] = [];
  const matches = new Set<KeyPath>();
  for (const [position, record] of list.entries()) {
    const line = lines[position] as string;
    const found = line.indexOf(wanted);
    if (found < 0 || filter?.(record) === false) continue;
    results.push(record);
    matches.add(keyPaths[line.slice(0, found).split('\t').length - 1] as KeyPath);
    if (results.length > LIMIT) break;
  }
  return { results, matches: [...matches] };
}
