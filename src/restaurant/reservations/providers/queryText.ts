type Value = string | number | undefined;

/** A query in the order given, percent-encoded. Absent values are left out. */
export const queryText = (values: Record<string, Value>): string =>
  Object.entries(values)
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
    .join('&');
