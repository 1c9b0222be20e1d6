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

function hasSameItems(one: unknown[], other: unknown[]) {
  if (one.length !== other.length) return false;
  for (let index = 0; index < one.length; index += 1) if (one[index] !== other[index]) return false;
  return true;
}

type Known = {
  value?: { result: unknown };
  byRecord?: WeakMap<object, Known>;
  byValue?: Map<unknown, Known>;
};

/** Results by arguments. None outlives the snapshots, lists and records that it was made from. */
function remember<Args extends unknown[], Result>(make: (...args: Args) => Result) {
  const root: Known = {};
  return (...args: Args): Result => {
    let known = root;
    for (const arg of args) known = branch(known, arg);
    known.value ??= { result: make(...args) };
    return known.value.result as Result;
  };
}

function branch(known: Known, arg: unknown): Known {
  let branches: { get(key: unknown): Known | undefined; set(key: unknown, known: Known): unknown };
  if ((typeof arg === 'object' && arg !== null) || typeof arg === 'function') {
    known.byRecord ??= new WeakMap();
    branches = known.byRecord as typeof branches;
  } else {
    known.byValue ??= new Map();
    branches = known.byValue;
  }
  const found = branches.get(arg);
  if (found) return found;
  const made: Known = {};
  branches.set(arg, made);
  return made;
}

const emptyList: unknown[] = [];

/**
 * Gives the former list in place of one with the same records. It is found by its first record, so
 * that it lives no longer than that.
 */
export function listKeeper() {
  const former = new WeakMap<object, unknown[]>();
  return <Result>(result: Result): Result => {
    if (!Array.isArray(result)) return result;
    if (result.length === 0) return emptyList as Result;
    const known = former.get(result[0]);
    if (known && hasSameItems(known, result)) return known as Result;
    former.set(result[0], result);
    return result;
  };
}
