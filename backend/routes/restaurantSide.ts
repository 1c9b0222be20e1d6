import { Hono } from 'hono';
import editions from '@/platform/editions.json';
import { nextStepOf } from '../books/orderSteps';
import { billsAt, placeOf, portionOf } from '../books/register';
import type { Bill } from '../data/bills';
import type { Place } from '../data/city';
import type { Member } from '../data/members';
import { externalIdOf, isKnownRegister, kindOf } from '../data/paymentSetups';
import type { Scan, Tab } from '../data/tabs';
import type { Backend } from '../state';

const toRegister = (place: Place) => ({
  locationId: place.record.id,
  name: place.record.name,
  kind: kindOf(place),
  keepsTabs: Boolean(place.record.open_tab),
  country: place.record.address.country_code,
  latitude: place.record.address.latitude,
  longitude: place.record.address.longitude,
});

/** Amounts are cents. */
function toCheck(place: Place, bill: Bill) {
  const { id, number, table, name, tips = 0 } = bill;
  const { billTotal, due } = portionOf(bill);
  const { domain, scheme } = editions.savora.production;
  return {
    id,
    number,
    table,
    name,
    total: billTotal,
    due,
    tips,
    /** What the code on the printed bill holds. */
    code: `https://app.${domain}/checkout/?location=${externalIdOf(place)}&ticket=${number}`,
    link: `${scheme}://pay?l=${place.record.id}&ticket=${number}`,
  };
}

/** What a member waits for the staff to do. */
function waitingOf(backend: Backend, { user, tabs, scans, ledger }: Member) {
  const member = user.first_name;
  const about = (bill: Tab | Scan) => ({
    member,
    restaurant: placeOf(backend, bill.locationId).record.name,
    total: portionOf(bill).billTotal,
  });
  return {
    tabs: tabs
      .filter(({ status }) => status !== 'settled')
      .map((tab) => ({ ...about(tab), code: tab.number, status: tab.status })),
    // Only the newest code can still be on the member's screen.
    scans: scans
      .slice(0, 1)
      .filter(({ status }) => status !== 'settled')
      .map((scan) => ({ ...about(scan), guid: scan.guid, status: scan.status })),
    orders: ledger.history.flatMap((entry) => {
      const next = nextStepOf(entry);
      if (!next) return [];
      return {
        id: entry.id,
        member,
        restaurant: entry.location_label,
        isDelivery: Boolean(entry.delivery_request),
        step: entry.order?.status?.findLast(({ finished }) => finished)?.label,
        nextStep: next.label,
      };
    }),
  };
}

export type Register = ReturnType<typeof toRegister>;
export type Check = ReturnType<typeof toCheck>;
export type Waiting = ReturnType<typeof waitingOf>;

/** What the staff see. What they do is in `staff.ts`. */
export const restaurantSideRoutes = (backend: Backend) =>
  new Hono()
    .get('/registers', (c) =>
      c.json([...backend.restaurants.places.values()].filter(isKnownRegister).map(toRegister)),
    )
    .get('/registers/:locationId', (c) =>
      c.json(toRegister(placeOf(backend, c.req.param('locationId')))),
    )
    .get('/registers/:locationId/bills', (c) => {
      const place = placeOf(backend, c.req.param('locationId'));
      return c.json(billsAt(backend, place).map((bill) => toCheck(place, bill)));
    })
    .get('/waiting', (c) => {
      const all = Object.values(backend.state.members).map((one) => waitingOf(backend, one));
      return c.json({
        scans: all.flatMap(({ scans }) => scans),
        tabs: all.flatMap(({ tabs }) => tabs),
        orders: all.flatMap(({ orders }) => orders),
      } satisfies Waiting);
    });
