// For tests: modifier groups, and what a member has chosen in them. Each id is the name.
import { DateTime } from 'luxon';
import { required } from '@/core/wire';
import type { ModifierGroup, ModifierOption } from './orderMenu';
import type { PriceTerms } from './pricing/optionPrices';
import type { GroupSelections, OptionSelections } from './selections';

export const sampleOption = (name: string, more: Partial<ModifierOption> = {}): ModifierOption => ({
  posId: name,
  name,
  price: 0,
  modifiers: [],
  contentAdvisories: { containsAlcohol: false },
  allowsDuplicates: false,
  defaultQuantity: 0,
  ...more,
});

export const sampleGroup = (
  name: string,
  modifierOptions: ModifierOption[],
  more: Partial<ModifierGroup> = {},
): ModifierGroup => ({
  posId: name,
  name,
  modifierOptions,
  minSelections: 0,
  isMultiSelect: true,
  defaultOptions: modifierOptions.filter((one) => one.defaultQuantity).map(({ posId }) => posId),
  ...more,
});

/** So many of each option. They all carry the nested choices. */
export const picks = (
  group: ModifierGroup,
  quantities: Record<string, number>,
  modifiers?: GroupSelections,
): OptionSelections =>
  Object.fromEntries(
    Object.entries(quantities).map(([posId, quantity]) => {
      const option = required(group.modifierOptions.find((one) => one.posId === posId));
      return [posId, { option, posId, parentId: group.posId, quantity, modifiers }];
    }),
  );

/** A Monday at noon. */
export const termsWith = (...groups: ModifierGroup[]): PriceTerms => ({
  orderTime: DateTime.fromISO('2025-01-06T12:00', { zone: 'America/New_York' }),
  groups: Object.fromEntries(groups.map((group) => [group.posId, group])),
});
