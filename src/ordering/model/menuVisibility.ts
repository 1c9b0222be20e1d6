import type {
  ModifierGroups,
  ModifierOption,
  Orderable,
  OrderCategory,
  OrderMenuItem,
  OrderMode,
  Portion,
  SerializedMenu,
  Visibility,
} from './orderMenu';

const isShown = ({ visibility }: { visibility?: Visibility }, mode: OrderMode) =>
  visibility?.[mode] !== false;

/** Alcohol isn't delivered. */
const isOffered = (thing: Orderable, mode: OrderMode) =>
  isShown(thing, mode) && !(mode === 'delivery' && thing.contentAdvisories.containsAlcohol);

/** Copies of the menus that hold only what can be ordered in the mode. */
export const getVisibleMenus = <Menu extends SerializedMenu>(
  menus: Menu[],
  mode: OrderMode,
): Menu[] =>
  menus
    .filter((menu) => isShown(menu, mode))
    .map((menu) => ({
      ...menu,
      categories: getVisibleCategories(menu.categories, mode, menu.modifiers),
    }))
    .filter(({ categories }) => categories.length > 0);

const getVisibleCategories = (
  categories: OrderCategory[],
  mode: OrderMode,
  groups: ModifierGroups,
) =>
  removeDuplicateItems(
    categories
      .filter((category) => isShown(category, mode))
      .map((category) => ({ ...category, items: getVisibleItems(category.items, mode, groups) }))
      .filter(({ items }) => items.length > 0),
  );

/** An item stands only in the first category that lists it. A category emptied by this stays. */
function removeDuplicateItems(categories: OrderCategory[]): OrderCategory[] {
  const seen = new Set<string>();
  const isFirst = ({ posId }: OrderMenuItem) => !seen.has(posId) && seen.add(posId);
  return categories.map((category) => ({ ...category, items: category.items.filter(isFirst) }));
}

/** An item goes when it has choices left, but not one that it requires. */
const getVisibleItems = (items: OrderMenuItem[], mode: OrderMode, groups: ModifierGroups) =>
  items
    .filter((item) => isOffered(item, mode))
    .flatMap((item) => {
      const modifiers = getVisibleModifiers(item.modifiers, mode, groups);
      const lacksRequired = getRequiredModifiers(item.modifiers, groups).some(
        (id) => !modifiers.includes(id),
      );
      if (lacksRequired && modifiers.length > 0) return [];
      return { ...item, modifiers, portions: getVisiblePortions(item.portions, mode, groups) };
    });

const getVisiblePortions = (portions: Portion[], mode: OrderMode, groups: ModifierGroups) =>
  portions
    .map((portion) => ({
      ...portion,
      modifiers: getVisibleModifiers(portion.modifiers, mode, groups),
    }))
    .filter(({ modifiers }) => modifiers.length > 0);

const getRequiredModifiers = (ids: string[], groups: ModifierGroups) =>
  ids.filter((id) => groups[id]?.requiredMode === 'REQUIRED');

/** The options only decide whether a group stays. One that stays keeps them all. */
const getVisibleModifiers = (ids: string[], mode: OrderMode, groups: ModifierGroups) =>
  ids.filter((id) => {
    const group = groups[id];
    if (!group || !isShown(group, mode)) return false;
    return getVisibleModifierOptions(group.modifierOptions, mode).length > 0;
  });

const getVisibleModifierOptions = (options: ModifierOption[], mode: OrderMode) =>
  options.filter((option) => isOffered(option, mode));
