import type { ModifierGroup, ModifierGroups } from '../orderMenu';

/** The groups that an item, a portion or an option names. One that the menu lacks is left out. */
export const resolveGroups = (
  { modifiers: ids }: { modifiers: string[] },
  groups: ModifierGroups,
): ModifierGroup[] => ids.flatMap((id) => groups[id] ?? []);
