import type { ModifierGroups } from './orderMenu';

/**
 * Mirrors the modifier groups of the order that is under way; only that order writes it. Reading a
 * menu leaves it alone, since it may be another location's. Rules take a menu's own `modifiers`.
 */
export const MENU_MODIFIER_REGISTRY: { current?: ModifierGroups } = {};
