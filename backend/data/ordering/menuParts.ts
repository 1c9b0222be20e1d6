// Builds the records of a menu. Each id is the name as a slug.
import type {
  CategoryRecord,
  MenuItemRecord,
  MenuScheduleRecord,
  ModifierGroupRecord,
  ModifierOptionRecord,
  PricedRecord,
  PricingRulesRecord,
} from '@/ordering/model/menuFeed';
import type { PictureKind } from '../../pictures';
import { slugOf } from '../city';

export const idOf = (name: string) => slugOf(name).replace(/^-|-$/g, '');

export const option = (
  name: string,
  price: number | null = null,
  more: Partial<ModifierOptionRecord> = {},
): ModifierOptionRecord => ({
  pos_id: idOf(name),
  name,
  description: null,
  price,
  pricing_strategy: 'BASE_PRICE',
  content_advisories: { alcohol: { contains_alcohol: null } },
  ...more,
});

export type Dish = [name: string, price: number, description: string, picture?: PictureKind];

/** Its picture is a path on the CDN, until the feed gives it a host. */
export const item = (
  [name, price, description, picture]: Dish,
  more: Partial<MenuItemRecord> = {},
): MenuItemRecord => ({
  ...option(name, price),
  description,
  image: picture ? `${picture}/${idOf(name)}.jpg` : null,
  ...more,
});

export const category = (
  name: string,
  menu_items: MenuItemRecord[],
  categories: CategoryRecord[] = [],
): CategoryRecord => ({ pos_id: idOf(name), name, menu_items, categories });

/** Points of sale hand out lists as records with numbers for keys. */
export const numbered = <Entry>(entries: Entry[]): Record<string, Entry> =>
  Object.fromEntries(entries.map((entry, index) => [index + 1, entry]));

export const group = (
  name: string,
  [least, most]: [number, number | null],
  options: ModifierOptionRecord[],
  more: Partial<ModifierGroupRecord> = {},
): ModifierGroupRecord => ({
  pos_id: idOf(name),
  name,
  modifier_options: numbered(options),
  required_mode: least > 0 ? 'REQUIRED' : 'OPTIONAL',
  min_selections: least,
  max_selections: most,
  is_multi_select: most !== 1,
  pricing_strategy: 'NONE',
  ...more,
});

export const asks = (...groups: ModifierGroupRecord[]) => ({
  modifiers: groups.map(({ pos_id }) => pos_id),
});

export const alcohol = { content_advisories: { alcohol: { contains_alcohol: 'YES' } } };

export const pricedBy = (strategy: string, rules: Partial<PricingRulesRecord>): PricedRecord => ({
  pricing_strategy: strategy,
  pricing_rules: { time_specific_pricing_rules: [], size_sequence_pricing_rules: [], ...rules },
});

/** What the first, the second and each further one costs, for one size or for any. */
export const sequence = (prices: number[], size?: string) => ({
  size_guid: size ? idOf(size) : null,
  size_name: size ?? null,
  sequence_prices: prices.map((price, index) => ({ sequence: index + 1, price })),
});

export const on = (days: readonly string[], start: string, end: string): MenuScheduleRecord[] => [
  { days: [...days], time_ranges: [{ start, end }] },
];
