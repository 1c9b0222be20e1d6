/**
 * Turns a list into a map by a field of the mapped records. What maps to nothing is left out. The walk
 * runs backwards: of two records with one key, the one nearer the start of the list stays.
 */
export function buildEntityIndex<
  Key extends string,
  Item,
  Entity extends Record<Key, string | number>,
>(
  key: Key,
  list: readonly Item[] | null | undefined,
  convert: (item: Item) => Entity | null | undefined,
  index: Record<string, Entity> = {},
): Record<string, Entity> {
  if (!list) return {};
  for (let position = list.length - 1; position >= 0; position--) {
    const entity = convert(list[position] as Item);
    if (entity) index[entity[key] as string] = entity;
  }
  return index;
}
