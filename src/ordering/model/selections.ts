import type { ModifierOption } from './orderMenu';

/** One chosen option of a modifier group. */
export type ModifierSelection = {
  option: ModifierOption;
  posId: string;
  /** The group that it was chosen in. */
  parentId: string;
  /** For each unit of the item. */
  quantity: number;
  /** The choices in the option's own groups, or the size of a size-priced option. */
  modifiers?: GroupSelections | SizeSelectionIndex;
};

/** By the option's id. One that isn't chosen has no entry. */
export type OptionSelections = Record<string, ModifierSelection>;

/** By the group's id. */
export type GroupSelections = Record<string, OptionSelections>;

/** By the portion's id. */
export type PortionSelections = Record<string, GroupSelections>;

/** How a size-priced option keeps its size: by the size's id, a record that holds that size alone. */
export type SizeSelectionIndex = Record<string, OptionSelections>;
