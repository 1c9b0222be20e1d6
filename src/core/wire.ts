// Readers of what the server sends. A wire type tells what should come; these check what did, since
// converted records are drawn and saved. Null, and a value of another kind, read as absent.
import { DateTime } from 'luxon';
import { type Money, money } from './money';

type Absent = null | undefined;

/** A number counts as its digits: a postal code comes either way. */
export function textOf(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
}

/** A number, or a decimal text such as "9.99". */
export function numberOf(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

export const flagOf = (value: unknown): boolean => value === true;

export function moneyOf(value: unknown): Money | undefined {
  const amount = numberOf(value);
  return amount === undefined ? undefined : money(amount);
}

/** A moment in ISO 8601. */
export function dateOf(value: unknown): Date | undefined {
  if (typeof value !== 'string') return undefined;
  const date = DateTime.fromISO(value);
  return date.isValid ? date.toJSDate() : undefined;
}

export const oneOf = <Choice>(value: unknown, choices: readonly Choice[]): Choice | undefined =>
  choices.find((choice) => choice === value);

/** For a part whose presence counts. One that is only read through needs no more than `?.`. */
export const recordOf = <Part extends object>(value: Part | Absent): Part | undefined =>
  value && typeof value === 'object' && !Array.isArray(value) ? value : undefined;

/** Throws for what a record can't do without, such as a price: no default may stand in for it. */
export function required<Value>(value: Value | Absent): Value {
  if (value === undefined || value === null) throw new Error('The reply lacks a required value');
  return value;
}

/** The record's own id, which is required. */
export const idOf = (value: unknown): number => required(numberOf(value));

type Convert<Item, Entry> = (item: Item) => Entry | undefined;

/** An absent list is empty. An item that can't be converted, or gives nothing, is left out. */
export function listOf<Item, Entry>(
  list: readonly Item[] | Absent,
  convert: Convert<Item, Entry>,
): Entry[] {
  if (!Array.isArray(list)) return [];
  // A list that grows by pushes keeps room for sixteen more, which counts for tens of thousands.
  const entries = list.map((item) => entryOf(item, convert));
  return entries.every(isPresent) ? entries : entries.filter(isPresent);
}

const isPresent = <Entry>(entry: Entry | undefined): entry is Entry => entry !== undefined;

/** For the list that a read is about: without it the read has failed, and what was known stays. */
export const requiredListOf = <Item, Entry>(
  list: readonly Item[] | Absent,
  convert: Convert<Item, Entry>,
): Entry[] => listOf(required(Array.isArray(list) ? list : undefined), convert);

/** A record that the reply can do without: absent when it can't be converted. */
export function entryOf<Item, Entry>(
  item: Item | Absent,
  convert: Convert<Item, Entry>,
): Entry | undefined {
  if (item === undefined || item === null) return undefined;
  try {
    return convert(item);
  } catch {
    return undefined;
  }
}
