// These throw for a menu without its times, a group without its options or half a set of pricing
// rules: with such a part left out, a member would order what the kitchen can't make at that price.
import { formatTextWithParentheses } from '@/core/text';
import { flagOf, listOf, numberOf, recordOf, required, requiredListOf, textOf } from '@/core/wire';
import { toTimeRange } from '@/domain/hours/schedule';
import type {
  CategoryRecord,
  MenuConfigRecord,
  MenuItemRecord,
  MenuRecord,
  MenuScheduleRecord,
  ModifierGroupRecord,
  ModifierOptionRecord,
  OrderableRecord,
  OrderMenuFeed,
  PricedRecord,
  PricingRulesRecord,
} from './menuFeed';
import type {
  MenuSchedule,
  ModifierGroup,
  ModifierGroups,
  ModifierOption,
  Orderable,
  OrderCategory,
  OrderMenuItem,
  PricingRules,
  SerializedMenu,
  StockMap,
  Visibility,
} from './orderMenu';
import { stockIdOf } from './stock';

export const serializeStock = (record: OrderMenuFeed['availability']): StockMap =>
  Object.fromEntries(
    Object.entries(recordOf(record) ?? {}).filter(([, left]) => textOf(left) !== undefined),
  );

export function serializeMenus(
  records: MenuRecord[],
  modifierRecords: MenuConfigRecord['modifiers'],
  stock: StockMap,
): SerializedMenu[] {
  const modifiers = serializeModifiers(modifierRecords, stock);
  return requiredListOf(records, identified).map((menu) => serializeMenu(menu, modifiers, stock));
}

function serializeMenu(
  record: MenuRecord,
  modifiers: ModifierGroups,
  stock: StockMap,
): SerializedMenu {
  const { always_available, schedule } = required(recordOf(record.availability));
  return {
    ...namesOf(record),
    modifiers,
    categories: serializeCategories(record.categories, stock),
    itemAvailability: stock,
    visibility: serializeVisibility(record.visibility_level),
    availability: {
      alwaysAvailable: flagOf(always_available),
      schedule: schedule ? listOf(schedule, toMenuSchedule) : undefined,
    },
  };
}

const serializeVisibility = (modes: MenuRecord['visibility_level']): Visibility =>
  Array.isArray(modes)
    ? { pickup: modes.includes('takeout'), delivery: modes.includes('delivery') }
    : { pickup: true, delivery: true };

/** Each category is followed by its sub-categories. */
function serializeCategories(
  records: CategoryRecord['categories'],
  stock: StockMap,
  isRootCategory = true,
): OrderCategory[] {
  return listOf(records, identified).flatMap((record) => {
    const names = namesOf(record);
    const items = listOf(record.menu_items, orderable)
      // Restaurants draw lines in their menus with items such as "-----".
      .filter(({ name }) => /[a-z0-9]/i.test(textOf(name) ?? ''))
      .map((item) => toItem(item, names.posId, stock));
    return [
      { ...names, isRootCategory, items },
      ...serializeCategories(record.categories, stock, false),
    ];
  });
}

function toItem(record: MenuItemRecord, categoryId: string, stock: StockMap): OrderMenuItem {
  const item = toOrderable(record);
  const availability = stock[item.posId];
  const uri = textOf(record.image);
  return {
    ...item,
    name: formatTextWithParentheses(item.name),
    categoryId,
    image: uri ? { uri } : undefined,
    availability,
    maxQuantity: typeof availability === 'number' ? availability : undefined,
    portions: listOf(record.portions, (portion) => ({
      ...namesOf(portion),
      modifiers: listOf(portion.modifiers, textOf),
    })),
  };
}

function serializeModifiers(records: MenuConfigRecord['modifiers'], stock: StockMap) {
  const groups = listOf(Object.values(records ?? {}), identified).map((record) =>
    toGroup(record, stock),
  );
  return Object.fromEntries(groups.map((group) => [group.posId, group]));
}

function toGroup(record: ModifierGroupRecord, stock: StockMap): ModifierGroup {
  const records = Object.values(required(record.modifier_options));
  const modifierOptions = listOf(records, orderable).map((option) => toOption(option, stock));
  return {
    ...namesOf(record),
    ...pricingOf(record),
    modifierOptions,
    requiredMode: textOf(record.required_mode),
    minSelections: numberOf(record.min_selections) ?? 0,
    maxSelections: numberOf(record.max_selections),
    isMultiSelect: flagOf(record.is_multi_select),
    defaultOptions: modifierOptions
      .filter(({ defaultQuantity }) => defaultQuantity > 0)
      .map(({ posId }) => posId),
  };
}

function toOption(record: ModifierOptionRecord, stock: StockMap): ModifierOption {
  const option = toOrderable(record);
  const itemId = stockIdOf(option);
  return {
    ...option,
    image: textOf(record.image),
    menuItemPosId: itemId !== undefined && itemId in stock ? itemId : undefined,
    allowsDuplicates: flagOf(record.allows_duplicates),
    defaultQuantity: numberOf(record.default_quantity) ? 1 : 0,
  };
}

const toOrderable = (record: OrderableRecord): Orderable => ({
  ...namesOf(record),
  ...pricingOf(record),
  description: textOf(record.description),
  price: numberOf(record.price) ?? 0,
  modifiers: listOf(record.modifiers, textOf),
  contentAdvisories: {
    containsAlcohol: record.content_advisories?.alcohol?.contains_alcohol === 'YES',
  },
});

const pricingOf = ({ pricing_strategy, pricing_rules }: PricedRecord) => ({
  pricingStrategy: textOf(pricing_strategy),
  pricingRules: pricing_rules ? serializePricingRules(pricing_rules) : undefined,
});

const serializePricingRules = (record: PricingRulesRecord): PricingRules => ({
  sizeSpecificPricingId: textOf(record.size_specific_pricing_guid),
  timeSpecificPricingRules: requiredListOf(record.time_specific_pricing_rules, (rule) => ({
    basePrice: numberOf(rule.base_price),
    timeSpecificPrice: numberOf(rule.time_specific_price),
    schedule: listOf(rule.schedule, toMenuSchedule),
  })),
  sizeSequencePricingRules: requiredListOf(record.size_sequence_pricing_rules, (rule) => ({
    sizeId: textOf(rule.size_guid),
    sizeName: textOf(rule.size_name),
    sequencePrices: listOf(rule.sequence_prices, ({ sequence, price }) => ({
      sequence: numberOf(sequence),
      price: numberOf(price),
    })),
  })),
});

const toMenuSchedule = (record: MenuScheduleRecord): MenuSchedule => ({
  days: listOf(record.days, textOf),
  timeRanges: listOf(record.time_ranges, toTimeRange),
});

type Named = { pos_id: string; name: string };

const namesOf = ({ pos_id, name }: Named) => ({
  posId: required(textOf(pos_id)),
  name: textOf(name) ?? '',
});

/** No order can name what has no id. */
const identified = <Entry extends Named>(record: Entry) =>
  textOf(record.pos_id) === undefined ? undefined : record;

/** A missing price is 0, but one that can't be read must not show as free. */
const orderable = <Entry extends OrderableRecord>(record: Entry) =>
  numberOf(record.price ?? 0) === undefined ? undefined : identified(record);
