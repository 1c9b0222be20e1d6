import { DateTime } from 'luxon';
import { oncePerRecord } from '@/domain/cachedSelector';
import type { BasketLine } from '../model/basketLine';
import type { OrderMenuFeed } from '../model/menuFeed';
import {
  menuIsAvailable,
  orderingIsAvailable,
  orderingIsAvailableNow,
} from '../model/orderingHours';
import type { OrderHours, OrderMenu } from '../model/orderMenu';
import { convertFeed, orderMenuAt } from '../model/orderMenuData';

const noHours: OrderHours = {};
const noMenus: OrderMenu[] = [];

// In minutes.
const USUAL_PREP_TIME = 30;
const COURIER_PICKUP_TIME = 10;
const USUAL_RIDE = 20;

type MenuChoices = {
  isDelivery: boolean;
  requestedPickupDate?: Date;
  deliverySupported: boolean;
};

/** What the location offers for the order's mode and time. */
export function selectOffering(
  feed: OrderMenuFeed | undefined,
  { isDelivery, requestedPickupDate: requested, deliverySupported }: MenuChoices,
  time: number,
) {
  // Once it has passed, the order is sent as "as soon as possible", and that is what it then says.
  const requestedPickupDate = requested && requested.getTime() > time ? requested : undefined;
  const { timezone, prepTime, hours = noHours } = feed ? convertFeed(feed) : {};
  const timeZone = timezone ?? 'America/New_York';
  const timeEstimation = prepTime ?? USUAL_PREP_TIME;
  const pickupDate = requestedPickupDate ?? new Date(time);
  const zonedPickupDate = DateTime.fromJSDate(pickupDate, { zone: timeZone });
  const pickupAvailable = orderingIsAvailable(zonedPickupDate, hours);

  const data = feed && orderMenuAt(feed, zonedPickupDate, pickupAvailable);
  const menus = (isDelivery ? data?.deliveryMenus : data?.pickUpMenus) ?? noMenus;
  const courierComes = DateTime.fromMillis(time, { zone: timeZone }).plus({
    minutes: timeEstimation + COURIER_PICKUP_TIME,
  });

  return {
    timeZone,
    prepTime,
    /** The minutes that the kitchen needs. */
    timeEstimation,
    openingHours: hours,
    requestedPickupDate,
    pickupDate,
    zonedPickupDate,
    pickupAvailable,
    pickupLabel: requestedPickupDate
      ? `Scheduled • ${zonedPickupDate.toFormat("EEEE, MMM d 'at' hh:mm a ZZZZ")}`
      : 'ASAP',
    menus,
    availableMenus: servedFirst(menus),
    deliveryAvailable:
      deliverySupported &&
      Boolean(data?.deliveryMenus.length) &&
      orderingIsAvailableNow(timeZone, hours, time) &&
      orderingIsAvailable(courierComes, hours),
  };
}

const servedFirst = oncePerRecord((menus: OrderMenu[]) => [
  ...menus.filter(({ isAvailable }) => isAvailable),
  ...menus.filter(({ isAvailable }) => !isAvailable),
]);

export const selectCurrentMenu = (menus: OrderMenu[], chosenId: string | undefined) =>
  menus.find(({ posId }) => posId === chosenId) ?? menus.find(({ isAvailable }) => isAvailable);

export function findMenuItem(
  menus: OrderMenu[],
  menuId: string,
  categoryId: string,
  itemId: string,
) {
  const menu = menus.find(({ posId }) => posId === menuId);
  const category = menu?.categories.find(({ posId }) => posId === categoryId);
  return { menu, category, item: category?.items.find(({ posId }) => posId === itemId) };
}

/** The lines of those menus that aren't served at the moment. */
export const selectPrunedItems = (menus: OrderMenu[], items: BasketLine[], moment: DateTime) =>
  items.filter(({ menuId }) =>
    menus.some((menu) => menu.posId === menuId && !menuIsAvailable(moment, menu)),
  );

type Delivery = { isInRange: boolean; dropOffETA?: Date; timeEstimation: number };

export function etaLabel({ isInRange, dropOffETA, timeEstimation }: Delivery, time: number) {
  if (!isInRange) return 'Out of range';
  if (!dropOffETA) return `Drop-off ETA ${timeEstimation + USUAL_RIDE}+ min`;
  return `Drop-off ETA ${Math.max(0, Math.floor((dropOffETA.getTime() - time) / 60_000))} min`;
}
