// Many records of one kind, turned on their side for saving: a field's name stands once, before its
// values in all the records. The catalog's text is a quarter as long that way, and quicker to read.
import { isRecord } from '@/core/shapes';

export type Column =
  /** Each value stands once, and is picked by its place. A pick without a value is an absent field. */
  | { kind: 'picked'; picks: number[]; count: number; values: Column }
  | { kind: 'records'; fields: Record<string, Column> }
  | { kind: 'lists'; lengths: number[]; items: Column }
  /** What all the texts begin with stands once: that is most of a picture's address. */
  | { kind: 'texts'; start: string; rests: string[] }
  | { kind: 'plain'; values: unknown[] };

export function toColumn(values: unknown[]): Column {
  if (values.length === 0) return { kind: 'plain', values };
  const distinct = new Set(values);
  const hasAbsent = distinct.delete(undefined);
  if (hasAbsent || distinct.size <= values.length / 2) {
    const places = new Map([...distinct].map((value, place) => [value, place]));
    const picks = values.map((value) => places.get(value) ?? places.size);
    return { kind: 'picked', picks, count: places.size, values: toColumn([...distinct]) };
  }
  if (values.every(isRecord)) {
    const names = new Set<string>();
    for (const record of values) for (const name in record) names.add(name);
    const fields = [...names].map((name) => [name, toColumn(values.map((record) => record[name]))]);
    return { kind: 'records', fields: Object.fromEntries(fields) };
  }
  if (values.every(Array.isArray)) {
    const lengths = values.map(({ length }) => length);
    return { kind: 'lists', lengths, items: toColumn(values.flat()) };
  }
  if (values.every((value) => typeof value === 'string')) {
    const start = values.reduce(commonStart);
    return { kind: 'texts', start, rests: values.map((text) => text.slice(start.length)) };
  }
  return { kind: 'plain', values };
}

function commonStart(one: string, other: string): string {
  if (other.startsWith(one)) return one;
  let length = 0;
  while (one[length] === other[length]) length += 1;
  return one.slice(0, length);
}

/** The values again, of which there were so many. A damaged column throws, or gives odd values. */
export function fromColumn(column: Column, count: number): unknown[] {
  switch (column.kind) {
    case 'picked': {
      const values = fromColumn(column.values, column.count);
      return column.picks.map((place) => values[place]);
    }
    case 'records':
      return recordsOf(column.fields, count);
    case 'lists': {
      const total = column.lengths.reduce((sum, length) => sum + length, 0);
      const items = fromColumn(column.items, total);
      let end = 0;
      return column.lengths.map((length) => {
        end += length;
        return items.slice(end - length, end);
      });
    }
    case 'texts':
      return column.start ? column.rests.map((rest) => column.start + rest) : column.rests;
    case 'plain':
      return column.values;
  }
}

function recordsOf(fields: Record<string, Column>, count: number) {
  // These copies have all their fields from the start: adding them one by one takes far longer.
  const records: Record<string, unknown>[] = [];
  while (records.length < count) records.push({ ...fields });
  for (const [name, column] of Object.entries(fields)) {
    const values = fromColumn(column, count);
    records.forEach((record, place) => {
      record[name] = values[place];
    });
  }
  return records;
}
