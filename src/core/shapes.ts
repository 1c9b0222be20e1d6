// Checks of saved records, which an older version of the app may have written in another form. They
// copy nothing, since the whole catalog goes through them at each start.

/** Tells whether a value is a `T`. The compiler takes none that is wider or narrower than its field. */
export type Shape<T> = ((value: unknown) => value is T) & { exactly?: (value: T) => T };

export type Fields<T> = { [Name in keyof Required<T>]: Shape<T[Name]> };

export const text: Shape<string> = (value) => typeof value === 'string';
export const number: Shape<number> = (value) => typeof value === 'number';
export const flag: Shape<boolean> = (value) => typeof value === 'boolean';
export const anything: Shape<unknown> = (_): _ is unknown => true;

/** Plain JSON gives a date back as a text. */
export const savedDate: Shape<Date | string> = (value): value is Date | string => text(value);

export const choice =
  <const T>(...choices: T[]): Shape<T> =>
  (value): value is T =>
    choices.some((one) => one === value);

export const either =
  <One, Other>(one: Shape<One>, other: Shape<Other>): Shape<One | Other> =>
  (value) =>
    one(value) || other(value);

export const optional =
  <T>(shape: Shape<T>): Shape<T | undefined> =>
  (value) =>
    value === undefined || shape(value);

export const list =
  <T>(item: Shape<T>): Shape<T[]> =>
  (value) =>
    Array.isArray(value) && value.every(item);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records by their id or slug. */
export const index =
  <T>(entry: Shape<T>): Shape<Record<string, T>> =>
  (value): value is Record<string, T> =>
    isRecord(value) && Object.values(value).every(entry);

export function record<T>(fields: NoInfer<Fields<T>>): Shape<T> {
  const checks = Object.entries<(value: unknown) => boolean>(fields).map(([name, fits]) => ({
    name,
    fits,
  }));
  return (value): value is T => {
    if (!isRecord(value)) return false;
    for (const { name, fits } of checks) if (!fits(value[name])) return false;
    return true;
  };
}

/** Saved JSON text as the value that it holds. Nothing when it is damaged, or of another shape. */
export function readSaved<T>(json: string | undefined, shape: Shape<T>): T | undefined {
  try {
    const value = JSON.parse(json ?? '');
    return shape(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
