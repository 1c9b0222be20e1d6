// The register's own reading of an order. It shares no arithmetic with the app's prices.
import type { DateTime } from 'luxon';
import type {
  CategoryRecord,
  MenuItemRecord,
  MenuRecord,
  PricedRecord,
} from '@/ordering/model/menuFeed';
import type { MenuItemSubmission, ModifierSubmission } from '@/ordering/order/orderPayload';
import type { Line } from '../data/bills';
import { groups } from '../data/ordering/modifierGroups';
import { cents } from './ledger';
import { Refused } from './Refused';

const itemsOf = (category: CategoryRecord): MenuItemRecord[] => [
  ...(category.menu_items ?? []),
  ...(category.categories ?? []).flatMap(itemsOf),
];

function onMenu<Entry>(entry: Entry | undefined): Entry {
  if (entry) return entry;
  throw new Refused(422, [
    'Not on the menu',
    'Something in your order is no longer offered.',
    'online_ordering_invalid_item',
  ]);
}

/** The time is the one that the order is for, in the location's zone. */
export function toBillLines(
  menus: MenuRecord[],
  selections: MenuItemSubmission[],
  time: DateTime,
): Line[] {
  const items = menus.flatMap(({ categories }) => categories.flatMap(itemsOf));
  return selections.map(({ item: { pos_id }, quantity, modifiers }) => {
    const item = onMenu(items.find((one) => one.pos_id === pos_id));
    return {
      name: item.name,
      cents: cents(rulePrice(item, 0, modifiers, time) ?? item.price),
      quantity,
      modifiers: toModifierLines(modifiers, time),
    };
  });
}

function toModifierLines(entries: ModifierSubmission[], time: DateTime): Line[] {
  return entries.map(({ item, optionGroup, quantity, modifiers }, index) => {
    const group = onMenu(Object.values(groups).find((one) => one.pos_id === optionGroup.pos_id));
    const option = onMenu(
      Object.values(group.modifier_options).find((one) => one.pos_id === item.pos_id),
    );
    const before = entries.slice(0, index).filter((one) => one.optionGroup.pos_id === group.pos_id);
    const byGroup = option.pricing_strategy === 'GROUP_PRICE';
    return {
      name: option.name,
      cents: cents(byGroup ? rulePrice(group, before.length, entries, time) : option.price),
      quantity,
      modifiers: toModifierLines(modifiers, time),
    };
  });
}

/** The dollars for one unit, after so many others. Its size stands among the entries. */
function rulePrice(
  { pricing_rules: rules }: PricedRecord,
  before: number,
  entries: ModifierSubmission[],
  time: DateTime,
): number | undefined {
  const timed = rules?.time_specific_pricing_rules[0];
  if (timed) {
    const [day, clock] = [time.toFormat('cccc').toUpperCase(), time.toFormat('HH:mm')];
    const isOn = timed.schedule.some(
      ({ days, time_ranges }) =>
        days.includes(day) && time_ranges.some(({ start, end }) => start <= clock && clock < end),
    );
    return isOn ? timed.time_specific_price : timed.base_price;
  }
  const size = entries.find((one) => one.optionGroup.pos_id === rules?.size_specific_pricing_guid);
  const prices = rules?.size_sequence_pricing_rules.find(
    ({ size_guid }) => size_guid === (size?.item.pos_id ?? null),
  )?.sequence_prices;
  return (prices?.[before] ?? prices?.at(-1))?.price;
}
