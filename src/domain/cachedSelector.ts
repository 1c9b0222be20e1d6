import type { RootState } from '@/store/store';

type Selector = (state: RootState) => unknown;
type Results<Selectors extends Selector[]> = {
  [Index in keyof Selectors]: ReturnType<Selectors[Index]>;
};

/**
 * A selector that works only when one of its inputs has changed. When it then finds the very
 * records of its former list, it gives that list again.
 */
export function cachedSelector<Inputs extends Selector[], Result>(
  inputs: [...Inputs],
  compute: (...values: Results<Inputs>) => Result,
): (state: RootState) => Result {
  const keepList = listKeeper();
  const fromValues = remember((...values: Results<Inputs>) => keepList(compute(...values)));
  return remember((state: RootState) =>
    fromValues(...(inputs.map((input) => input(state)) as Results<Inputs>)),
  );
}

/** Makes a record's other form once, and anew only when something else that goes into it differs. */
export function oncePerRecord<Source extends object, Parts extends unknown[], Result>(
  make: (source: Source, ...parts: Parts) => Result,
) {
  const made = new WeakMap<Source, { parts: Parts; result: Result }>();
  return (source: Source, ...parts: Parts): Result => {
    const known = made.get(source);
    if (known && hasSameItems(known.parts, parts)) return known.result;
    const result = make(source, ...parts);
    made.set(source, { parts, result });
    return result;
  };
}

/** Makes each record's other form once, for as long as the function itself is kept. */
export function once<Source, Result>(make: (source: Source) => Result) {
  const made = new Map<Source, Result>();
  return (source: Source): Result => {
    let result = made.get(source);
    if (result === undefined) {
      result = make(source);
      made.set(source, result);
    }
    return result;
  };
}

export function hasSameItems(one: unknown[], other: unknown[]) {
  if (one === other) return true;
  if (one.length !== other.length) return false;
  for (let index = 0; index < one.length; index += 1) if (one[index] !== other[index]) return false;
  return true;
}

type Known = {
  value?: { result: unknown };
  byRecord?: WeakMap<object, Known>;
  /** Only the latest one: nothing else would ever let go of the others. */
  byValue?: { value: unknown; known: Known };
};

/** Results by arguments. None outlives the snapshots, lists and records that it was made from. */
function remember<Args extends unknown[], Result>(make: (...args: Args) => Result) {
  const root: Known = {};
  return (...args: Args): Result => {
    let known = root;
    for (const arg of args) known = isRecord(arg) ? byRecord(known, arg) : byValue(known, arg);
    known.value ??= { result: make(...args) };
    return known.value.result as Result;
  };
}

const isRecord = (arg: unknown): arg is object =>
  (typeof arg === 'object' && arg !== null) || typeof arg === 'function';

function byRecord(known: Known, arg: object): Known {
  known.byRecord ??= new WeakMap();
  let next = known.byRecord.get(arg);
  if (!next) {
    next = {};
    known.byRecord.set(arg, next);
  }
  return next;
}

function byValue(known: Known, value: unknown): Known {
  if (!known.byValue || !Object.is(known.byValue.value, value))
    known.byValue = { value, known: {} };
  return known.byValue.known;
}

const emptyList: unknown[] = [];

/**
 * Gives the former list in place of one with the same records. It is found by its first record, so
 * that it lives no longer than that. Of lists of numbers or texts, only the latest is kept.
 */
export function listKeeper() {
  const former = new WeakMap<object, unknown[]>();
  let formerValues: unknown[] | undefined;
  return <Result>(result: Result): Result => {
    if (!Array.isArray(result)) return result;
    if (result.length === 0) return emptyList as Result;
    const [first] = result;
    const known = isRecord(first) ? former.get(first) : formerValues;
    if (known && hasSameItems(known, result)) return known as Result;
    if (isRecord(first)) former.set(first, result);
    else formerValues = result;
    return result;
  };
}
