import { afterInteractions } from '@/core/async';

/** Names a field, with "." between the names of nested ones: "location.city". */
export type KeyPath = string;

export type SearchResult<T> = {
  results: T[];
  /** The key paths that found something. */
  matches: KeyPath[];
};

type Filter<T> = (record: T) => boolean;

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

/**
 * A list as it is searched: one text with a line for each record, since many short texts take longer
 * to look through. In a line a tab stands between key paths and a blank between the values of one,
 * and as a folded query holds neither, it is only found within a value.
 */
type Index = {
  text: string;
  lineEnds: number[];
  last?: { query: string; filter?: unknown; result: SearchResult<object> };
};

/** All that has been folded for some key paths. New lists mostly hold the records of old ones. */
type Folds = {
  names: string[][];
  lines: WeakMap<object, string>;
  indexes: WeakMap<object[], Index>;
};

const foldsByKeyPaths = new Map<string, Folds>();

function getFolds(keyPaths: KeyPath[]): Folds {
  const key = keyPaths.join();
  let folds = foldsByKeyPaths.get(key);
  if (!folds) {
    const names = keyPaths.map((keyPath) => keyPath.split('.'));
    folds = { names, lines: new WeakMap(), indexes: new WeakMap() };
    foldsByKeyPaths.set(key, folds);
  }
  return folds;
}

function foldRecords({ names, lines }: Folds, records: object[]): string[] {
  // Cities and brands return in record after record.
  const known = new Map<unknown, string>();
  const fold = (value: unknown): string => {
    if (Array.isArray(value)) return value.map(fold).join(' ');
    const text = known.get(value) ?? santizeValue(value);
    known.set(value, text);
    return text;
  };
  return records.map((record) => {
    let line = lines.get(record);
    if (line === undefined) {
      line = `${names.map((path) => fold(getKeyNode(record, path))).join('\t')}\n`;
      lines.set(record, line);
    }
    return line;
  });
}

function getIndex(folds: Folds, list: object[]): Index {
  const known = folds.indexes.get(list);
  if (known) return known;
  const lines = foldRecords(folds, list);
  let length = 0;
  const lineEnds = lines.map((line) => {
    length += line.length;
    return length;
  });
  const index = { text: lines.join(''), lineEnds };
  folds.indexes.set(list, index);
  return index;
}

const PIECE = 1000;

/** Folds a long list ahead of its first search, bit by bit. Gives the function that stops it. */
export function prepareSearch(list: object[], keyPaths: KeyPath[]): () => void {
  const folds = getFolds(keyPaths);
  let start = 0;
  const foldNext = () => {
    foldRecords(folds, list.slice(start, start + PIECE));
    start += PIECE;
    if (start < list.length) afterInteractions(foldNext);
  };
  if (list.length > PIECE) afterInteractions(foldNext);
  return () => {
    start = list.length;
  };
}

/** From the most common letter in names and addresses to the rarest. */
const LETTERS = 'eaionrtslcudhmgpbykfvw0123456789_xjqz';

/** `indexOf` for a long text: it stops only at the rarest letter of what is wanted. */
function findText(text: string, wanted: string, start: number): number {
  const ranks = [...wanted].map((letter) => LETTERS.indexOf(letter));
  const offset = Math.max(0, ranks.indexOf(Math.max(...ranks)));
  const clue = wanted.slice(offset, offset + 6);
  let found = text.indexOf(clue, start + offset);
  while (found >= 0 && !text.startsWith(wanted, found - offset))
    found = text.indexOf(clue, found + 1);
  return found < 0 ? found : found - offset;
}

/** The records that hold the query at one of the key paths, in list order. */
export function keySearch<T extends object>(
  list: T[],
  query: string,
  keyPaths: KeyPath[],
  filter?: Filter<T>,
): SearchResult<T> {
  const index = getIndex(getFolds(keyPaths), list);
  const { text, lineEnds, last } = index;
  if (last?.query === query && last.filter === filter) return last.result as SearchResult<T>;

  const wanted = santizeValue(query);
  const results: T[] = [];
  const matches = new Set<KeyPath>();
  let position = 0;
  let lineStart = 0;
  let found = findText(text, wanted, 0);
  while (found >= 0 && found < text.length && results.length <= LIMIT) {
    let lineEnd = lineEnds[position] as number;
    while (lineEnd <= found) {
      lineStart = lineEnd;
      position += 1;
      lineEnd = lineEnds[position] as number;
    }
    const record = list[position] as T;
    if (!filter || filter(record)) {
      results.push(record);
      const keyPathsBefore = text.slice(lineStart, found).split('\t').length - 1;
      matches.add(keyPaths[keyPathsBefore] as KeyPath);
    }
    found = findText(text, wanted, lineEnd);
  }

  const result = { results, matches: [...matches] };
  index.last = { query, filter, result };
  return result;
}
