// What is saved is declared once, by its shape: the type follows from it, and what comes back is checked
// by it, since an older version of the app may have written another form. The checks copy nothing: the
// whole catalog goes through them at each start.
//
//   export const tag = record({ id: number, color: optional(text) });
//   export interface Tag extends TypeOf<typeof tag> {}

/** Tells whether a value is a `T`. */
export type Shape<T> = (value: unknown) => value is T;

export type Fields = Record<string, Shape<unknown>>;

/** The type of the values that have a shape. */
export type TypeOf<Known> = Known extends Shape<infer T> ? T : never;

/** The type of the records with these fields. A field that may be undefined may be missing. */
export type RecordOf<Known> = Merged<
  {
    [Name in keyof Known as undefined extends TypeOf<Known[Name]> ? never : Name]: TypeOf<
      Known[Name]
    >;
  } & {
    [Name in keyof Known as undefined extends TypeOf<Known[Name]> ? Name : never]?: TypeOf<
      Known[Name]
    >;
  }
>;

type Merged<Both> = { [Name in keyof Both]: Both[Name] };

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

export const pair =
  <One, Other>(one: Shape<One>, other: Shape<Other>): Shape<[One, Other]> =>
  (value): value is [One, Other] =>
    Array.isArray(value) && value.length === 2 && one(value[0]) && other(value[1]);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records by their id or slug. */
export const index =
  <T>(entry: Shape<T>): Shape<Record<string, T>> =>
  (value): value is Record<string, T> =>
    isRecord(value) && Object.values(value).every(entry);

export function record<Known extends Fields>(fields: Known): Shape<RecordOf<Known>> {
  const checks = Object.entries(fields).map(([name, fits]) => ({ name, fits }));
  return (value): value is RecordOf<Known> => {
    if (!isRecord(value)) return false;
    for (const { name, fits } of checks) if (!fits(value[name])) return false;
    return true;
  };
}

/** The same fields, each of which may be missing. */
export const partial = <Known extends Fields>(fields: Known) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, shape]) => [name, optional(shape)]),
  ) as unknown as { [Name in keyof Known]: Shape<TypeOf<Known[Name]> | undefined> };

/** Saved JSON text as the value that it holds. Nothing when it is damaged, or of another shape. */
export function readSaved<T>(json: string | undefined, shape: Shape<T>): T | undefined {
  try {
    const value = JSON.parse(json ?? '');
    return shape(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
