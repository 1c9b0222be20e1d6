/*
 * Describes the menu data as a point of sale sends it, in snake_case and with nulls, and unpacks a
 * reply into that shape. Menus hold categories, and these hold items and further categories;
 * modifier groups lie beside the menus, and items and portions refer to them by id. fetchMenu
 * passes a reply through unpackFeed before convertFeed turns it into the camelCase types of
 * orderMenu.
 */
import type {
  OrderScheduleOverrideRecord,
  OrderScheduleRecord,
} from '@/domain/catalog/orderSchedule';
import type { TimeRange } from '@/store/records/wallet';
import type { StockMap } from './orderMenu';

export type MenuScheduleRecord = { days: string[]; time_ranges: TimeRange[] };

export type PricingRulesRecord = {
  size_specific_pricing_guid?: string | null;
  time_specific_pricing_rules: {
    /**
     * Charged while none of the rules has an active schedule; priceAt then takes it from the first
     * rule.
     */
    base_price: number;
    time_specific_price: number;
    schedule: MenuScheduleRecord[];
  }[];
  size_sequence_pricing_rules: {
    size_guid: string | null;
    size_name: string | null;
    /**
     * Once converted, the list is read by position: sequenceSum charges each unit past its end at
     * the last price.
     */
    sequence_prices: { sequence: number; price: number }[];
  }[];
};

export type PricedRecord = { pricing_strategy: string; pricing_rules?: PricingRulesRecord | null };

export type OrderableRecord = PricedRecord & {
  pos_id: string;
  name: string;
  description: string | null;
  price?: number | null;
  image?: string | null;
  modifiers?: string[] | null;
  /** "YES" marks alcohol. */
  content_advisories: { alcohol: { contains_alcohol: string | null } };
};

export type MenuItemRecord = OrderableRecord & {
  portions?: { pos_id: string; name: string; modifiers: string[] }[] | null;
};

/** In an id with a point, the second part names the item whose stock the option draws on. */
export type ModifierOptionRecord = OrderableRecord & {
  allows_duplicates?: boolean | null;
  /**
   * Says only whether the option is chosen from the start: a 2 becomes 1 in the converted option.
   */
  default_quantity?: number | null;
};

export type ModifierGroupRecord = PricedRecord & {
  pos_id: string;
  name: string;
  /** Its keys mean nothing. */
  modifier_options: Record<string, ModifierOptionRecord>;
  required_mode: string;
  min_selections: number;
  max_selections: number | null;
  is_multi_select: boolean;
};

export type CategoryRecord = {
  pos_id: string;
  name: string;
  menu_items?: MenuItemRecord[] | null;
  /**
   * May nest to any depth. The converted list is flat, with each sub-category after its parent.
   */
  categories?: CategoryRecord[] | null;
};

export type MenuRecord = {
  pos_id: string;
  name: string;
  categories: CategoryRecord[];
  /** "takeout" and "delivery" count. Absent: both. */
  visibility_level?: string[] | null;
  availability: { always_available: boolean; schedule?: MenuScheduleRecord[] | null };
};

export type MenuConfigRecord = {
  menus: MenuRecord[];
  /** Its keys mean nothing. */
  modifiers?: Record<string, ModifierGroupRecord>;
  time_zone: string;
};

/** What a location's point of sale tells about ordering there. */
export type OrderMenuFeed = {
  config: MenuConfigRecord;
  availability?: StockMap | null;
  schedules: OrderScheduleRecord[];
  overrides: OrderScheduleOverrideRecord[];
  takeout_prep_time: number;
};

/** Two parts of the feed may come as JSON text. */
export type OrderMenuReply = Omit<OrderMenuFeed, 'config' | 'availability'> & {
  config: OrderMenuFeed['config'] | string;
  availability?: OrderMenuFeed['availability'] | string;
};

/**
 * Text that isn't valid JSON throws here, so fetchMenu rejects.
 */
const parsed = <Part>(part: Part | string): Part =>
  typeof part === 'string' ? JSON.parse(part) : part;

/**
 * Blank or null availability becomes undefined first, since JSON.parse throws on blank text. The
 * feed then simply has no stock.
 */
export const unpackFeed = (reply: OrderMenuReply): OrderMenuFeed => ({
  ...reply,
  config: parsed(reply.config),
  availability: parsed(reply.availability || undefined),
});
