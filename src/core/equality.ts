import { isMoney } from './money';

type Plain = Record<string, unknown>;

function isPlain(value: unknown): value is Plain {
  if (value === null || typeof value !== 'object') return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/**
 * The next value, in which every part that equals the former one is the former one itself: what is
 * drawn from it isn't drawn again. Not for catalog records, which lead to each other.
 */
export function keepEqualParts<T>(former: unknown, next: T): T {
  if (Object.is(former, next)) return next;
  if (isMoney(former) && isMoney(next))
    return former.intValue === next.intValue ? (former as T) : next;
  if (former instanceof Date && next instanceof Date)
    return former.getTime() === next.getTime() ? (former as T) : next;
  if (Array.isArray(former) && Array.isArray(next)) {
    const shared = next.map((value, index) => keepEqualParts(former[index], value));
    const same = former.length === shared.length && shared.every((value, i) => value === former[i]);
    return (same ? former : shared) as T;
  }
  if (isPlain(former) && isPlain(next)) {
    const keys = Object.keys(next);
    const shared: Plain = {};
    for (const key of keys) shared[key] = keepEqualParts(former[key], next[key]);
    const same =
      Object.keys(former).length === keys.length &&
      keys.every((key) => key in former && Object.is(shared[key], former[key]));
    return (same ? former : shared) as T;
  }
  return next;
}

export const deepEqual = (one: unknown, other: unknown): boolean =>
  Object.is(keepEqualParts(one, other), one);
