import type { ModifierGroup, ModifierGroups } from '../orderMenu';
import type { OptionSelections } from '../selections';
import { resolveGroups } from './resolveGroups';

export const isRequired = (group: ModifierGroup) => group.requiredMode === 'REQUIRED';

const lacksChoices = (group: ModifierGroup, count: number) =>
  isRequired(group) && count < group.minSelections;

/** Whether enough is chosen, also in the groups of the chosen options. The maximum isn't checked. */
export function isModifierValid(
  group: ModifierGroup,
  selections: OptionSelections | undefined,
  groups: ModifierGroups,
): boolean {
  const units = Object.values(selections ?? {}).reduce((all, { quantity }) => all + quantity, 0);
  return !lacksChoices(group, units) && !findInvalidNested(group, selections, groups);
}

/** The group to point the member at: one directly below a chosen option, else this one. */
export function findInvalidModifier(
  group: ModifierGroup,
  selections: OptionSelections | undefined,
  groups: ModifierGroups,
): ModifierGroup | undefined {
  const nested = findInvalidNested(group, selections, groups);
  if (nested) return nested;
  return lacksChoices(group, Object.keys(selections ?? {}).length) ? group : undefined;
}

function findInvalidNested(
  group: ModifierGroup,
  selections: OptionSelections | undefined,
  groups: ModifierGroups,
): ModifierGroup | undefined {
  for (const option of group.modifierOptions) {
    const chosen = selections?.[option.posId];
    if (!chosen) continue;
    const invalid = resolveGroups(option, groups).find(
      (nested) => !isModifierValid(nested, chosen.modifiers?.[nested.posId], groups),
    );
    if (invalid) return invalid;
  }
  return undefined;
}
