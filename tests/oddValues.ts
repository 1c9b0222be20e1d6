// Spoils replies and saved state for the checks that no odd value crashes the app.

/** A field of some JSON, named alike in all records of a list: "offers.*.name". */
type Field = { name: string; path: string[]; kind: string };

/** Stands inside each odd record, so that it can be told wherever it ends up. */
const MARK = 'spoiled';

export const oddValues = [null, 7, 'odd', true, { [MARK]: {} }, [{ [MARK]: {} }]];

function kindOf(value: unknown): string {
  if (value === null || value === undefined) return 'absent';
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' ? 'record' : typeof value;
}

/** Every field at every depth, each before its own fields. */
export function fieldsOf(value: unknown): Field[] {
  const fields: Field[] = [];
  function gather(owner: unknown, path: string[], prefix: string) {
    if (typeof owner !== 'object' || owner === null) return;
    for (const [key, part] of Object.entries(owner)) {
      const name = prefix + (/^\d+$/.test(key) ? '*' : key);
      const field = { name, path: [...path, key], kind: kindOf(part) };
      fields.push(field);
      gather(part, field.path, `${name}.`);
    }
  }
  gather(value, [], '');
  return fields;
}

/** A copy in which the value at the path is another. */
export function replaced(value: unknown, [key, ...rest]: string[], other: unknown): unknown {
  if (key === undefined) return other;
  const copy = Object.assign(Array.isArray(value) ? [] : {}, value);
  Reflect.set(copy, key, replaced(Reflect.get(copy, key), rest, other));
  return copy;
}

/** One copy for each field and each value of another kind. Fields that were tried before are passed over. */
export function* spoilings(value: unknown, tried = new Set<string>()) {
  for (const { name, path, kind } of fieldsOf(value)) {
    if (tried.has(`${name} ${kind}`)) continue;
    tried.add(`${name} ${kind}`);
    for (const odd of oddValues)
      if (kindOf(odd) !== kind) yield { field: name, odd, spoiled: replaced(value, path, odd) };
  }
}

/** Some ids come as numbers or as texts, and go back to the server as they came. */
const isId = ({ name, kind }: Field) =>
  /(\.id|Id)$/.test(name) && ['number', 'string'].includes(kind);

/** Finds what a screen would stumble over, by what the same fields hold when all is well. */
export function faultFinder(soundValues: unknown[]) {
  const kinds = new Map<string, Set<string>>();
  for (const { name, kind } of soundValues.flatMap((value) => fieldsOf({ value })))
    if (kind !== 'absent') kinds.set(name, (kinds.get(name) ?? new Set()).add(kind));

  return (value: unknown): string | undefined => {
    const text = JSON.stringify({ value }, (_, part) => (Number.isNaN(part) ? 'NaN' : part));
    const debris = new RegExp(`${MARK}|\\[object |NaN|undefined|Invalid Date`).exec(text);
    if (debris) return text.slice(Math.max(0, debris.index - 30), debris.index + 15);
    const changed = fieldsOf({ value }).find(
      (field) =>
        field.kind !== 'absent' && !isId(field) && kinds.get(field.name)?.has(field.kind) === false,
    );
    return changed && `${changed.name} is a ${changed.kind}`;
  };
}
