type Named = { name?: string };

/** By character code, so capital letters come before small ones. What has no name comes last. */
export function byName({ name: one }: Named, { name: other }: Named): number {
  if (one === other) return 0;
  if (one === undefined) return 1;
  if (other === undefined) return -1;
  return one < other ? -1 : 1;
}
