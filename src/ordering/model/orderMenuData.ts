/*
 * Turns a location's feed into its menus in two stages. convertFeed does the part that holds at
 * any time: it serializes menus and stock, derives the lists for pickup and delivery, and reads
 * the hours. orderMenuAt then finds which menus are served at the pickup time and has them marked.
 * The conversion and both marking steps go through oncePerRecord, so objects stay identical until
 * something in them changes.
 */
import { type DateTime, IANAZone } from 'luxon';
import { numberOf, requiredListOf, textOf } from '@/core/wire';
import { oncePerRecord } from '@/domain/cachedSelector';
import {
  transformOrderSchedule,
  transformOrderScheduleOverride,
} from '@/domain/catalog/orderSchedule';
import type { OrderMenuFeed } from './menuFeed';
import { getVisibleMenus } from './menuVisibility';
import { menuIsAvailable } from './orderingHours';
import type { OrderMenu, OrderMenuData, SerializedMenu } from './orderMenu';
import { serializeMenus, serializeStock } from './serializeMenus';

/** All that doesn't depend on the time. Throws for a feed that can't be ordered from. */
export const convertFeed = oncePerRecord((feed: OrderMenuFeed): OrderMenuData<SerializedMenu> => {
  const { config } = feed;
  const stock = serializeStock(feed.availability);
  // One filled category is enough to keep a menu, and its empty ones stay in this list.
  const menus = serializeMenus(config.menus, config.modifiers, stock).filter(({ categories }) =>
    categories.some(({ items }) => items.length > 0),
  );
  // A zone that luxon doesn't know leaves the timezone undefined; the rest still converts.
  const zone = textOf(config.time_zone) ?? '';
  return {
    menus,
    pickUpMenus: getVisibleMenus(menus, 'pickup'),
    deliveryMenus: getVisibleMenus(menus, 'delivery'),
    hours: {
      schedule: requiredListOf(feed.schedules, transformOrderSchedule),
      overrides: requiredListOf(feed.overrides, transformOrderScheduleOverride),
    },
    timezone: IANAZone.isValidZone(zone) ? zone : undefined,
    prepTime: numberOf(feed.takeout_prep_time),
  };
});

/** The feed for a pickup time. It is the same object for as long as the same menus are served. */
export function orderMenuAt(
  feed: OrderMenuFeed,
  pickupDate: DateTime,
  pickupAvailable: boolean,
): OrderMenuData {
  const data = convertFeed(feed);
  const served = data.menus.filter((menu) => pickupAvailable && menuIsAvailable(pickupDate, menu));
  // The ids are passed as separate strings, which compare by value. An array would be a new object
  // on each call.
  return withServed(data, ...served.map(({ posId }) => posId));
}

const withServed = oncePerRecord((data: OrderMenuData<SerializedMenu>, ...servedIds: string[]) => {
  // Goes by id, because the lists for the modes hold copies of the menus, not the same objects.
  const mark = (menu: SerializedMenu) => withAvailability(menu, servedIds.includes(menu.posId));
  return {
    ...data,
    menus: data.menus.map(mark),
    pickUpMenus: data.pickUpMenus.map(mark),
    deliveryMenus: data.deliveryMenus.map(mark),
  };
});

const withAvailability = oncePerRecord(
  (menu: SerializedMenu, isAvailable: boolean): OrderMenu => ({ ...menu, isAvailable }),
);
