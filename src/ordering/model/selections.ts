import type { ModifierOption } from './orderMenu';

/** One chosen option of a modifier group. */
export type ModifierSelection = {
  option: ModifierOption;
  posId: string;
  /** The group that it was chosen in. */
  parentId: string;
  /** For each unit of the item. */
  quantity: number;
  /** The choices in the option's own groups. */
  modifiers?: GroupSelections;
};

/** By the option's id. One that isn't chosen has no entry. */
export type OptionSelections = Record<string, ModifierSelection>;

/** By the group's id. */
export type GroupSelections = Record<string, OptionSelections>;

/** By the portion's id. */
export type PortionSelections = Record<string, GroupSelections>;
