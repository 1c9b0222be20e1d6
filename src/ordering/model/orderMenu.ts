// A location's menus for ordering. Ids are those of its point of sale, prices are dollars.
import type { OrderSchedule, OrderScheduleOverride } from '@/domain/catalog/orderSchedule';
import type { TimeRange } from '@/store/records/wallet';

export type OrderMode = 'pickup' | 'delivery';

/** Only false hides a thing in a mode. */
export type Visibility = Partial<Record<OrderMode, boolean>>;

/** The units left, "OUT_OF_STOCK", "LOW_STOCK" or another word. */
type ItemAvailability = number | string;

/** By the item's id. */
export type StockMap = Record<string, ItemAvailability>;

export type MenuSchedule = { days: string[]; timeRanges: TimeRange[] };

export type PricingRules = {
  /** The modifier group whose options are the sizes. */
  sizeSpecificPricingId?: string;
  timeSpecificPricingRules: {
    basePrice?: number;
    timeSpecificPrice?: number;
    schedule: MenuSchedule[];
  }[];
  sizeSequencePricingRules: {
    /** An option of the size group. */
    sizeId?: string;
    sizeName?: string;
    sequencePrices: { sequence?: number; price?: number }[];
  }[];
};

type Priced = {
  /** "BASE_PRICE", "SEQUENCE_PRICE", "SIZE_PRICE", "SIZE_SEQUENCE_PRICE", "TIME_SPECIFIC_PRICE". */
  pricingStrategy?: string;
  pricingRules?: PricingRules;
};

/** What a member can pick: an item, or an option for one. */
export type Orderable = Priced & {
  posId: string;
  name: string;
  description?: string;
  price: number;
  contentAdvisories: { containsAlcohol: boolean };
  /** The ids of its modifier groups. */
  modifiers: string[];
  visibility?: Visibility;
};

export type ModifierOption = Orderable & {
  image?: string;
  /** The item whose stock it draws on. */
  menuItemPosId?: string;
  allowsDuplicates: boolean;
  /** 1 when it is chosen from the start, else 0. */
  defaultQuantity: number;
};

export type ModifierGroup = Priced & {
  posId: string;
  name: string;
  modifierOptions: ModifierOption[];
  /** "REQUIRED" when the group must be completed. */
  requiredMode?: string;
  minSelections: number;
  maxSelections?: number;
  isMultiSelect: boolean;
  /** The ids of the options that are chosen from the start. */
  defaultOptions: string[];
  visibility?: Visibility;
};

/** By the group's id. */
export type ModifierGroups = Record<string, ModifierGroup>;

/** A part of an item with choices of its own, such as the half of a pizza. */
export type Portion = { posId: string; name: string; modifiers: string[] };

export type OrderMenuItem = Orderable & {
  categoryId: string;
  image?: { uri: string };
  availability?: ItemAvailability;
  /** The stock, where it is counted. */
  maxQuantity?: number;
  portions: Portion[];
};

export type OrderCategory = {
  posId: string;
  name: string;
  /** False for a sub-category, which follows its parent in the list. */
  isRootCategory: boolean;
  items: OrderMenuItem[];
  visibility?: Visibility;
};

export type MenuAvailability = { alwaysAvailable: boolean; schedule?: MenuSchedule[] };

/** A menu as far as it doesn't depend on the time. */
export type SerializedMenu = {
  posId: string;
  name: string;
  categories: OrderCategory[];
  /** All groups of the location: its menus share them. */
  modifiers: ModifierGroups;
  itemAvailability: StockMap;
  visibility: Visibility;
  availability: MenuAvailability;
};

export type OrderMenu = SerializedMenu & {
  /** Whether it is served at the pickup time. */
  isAvailable: boolean;
};

export type OrderHours = { schedule?: OrderSchedule[]; overrides?: OrderScheduleOverride[] };

export type OrderMenuData<Menu = OrderMenu> = {
  /** All that hold an item. */
  menus: Menu[];
  pickUpMenus: Menu[];
  deliveryMenus: Menu[];
  hours: OrderHours;
  timezone?: string;
  /** Minutes. */
  prepTime?: number;
};
