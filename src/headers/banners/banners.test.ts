import { expect, test } from 'vitest';
import type { Location } from '@/domain/entities';
import type { OpenTabTransaction } from '@/payment/history/openTabTransaction';
import type { TabStatus, Transaction } from '@/store/records/transaction';
import { chooseBanner, describeOpenTabs } from './openTabBanner';
import { orderSubtext, orderTitle } from './orderBanner';

const noHolds = 'stripe_error_no_holds';
const overLimit = 'stripe_error_pending_holds';

const tab = (status: TabStatus, locationId = 1, errors: OpenTabTransaction['errors'] = []) =>
  ({ id: locationId * 10, status, locationId, errors }) as OpenTabTransaction;

test.each<[string, number, TabStatus[], number, boolean, ReturnType<typeof chooseBanner>]>([
  ['an order', 1, [], 0, false, 'orders'],
  ['an order and an open tab', 1, ['open'], 1, true, 'orders'],
  ['an order and a declined card', 1, ['open', noHolds], 0, false, 'open tabs'],
  ['a declined card where tabs aren’t shown', 0, [noHolds], 0, false, undefined],
  ['an open tab', 0, ['open'], 0, true, 'open tabs'],
  ['a tab that is being settled', 0, ['closed', 'settling'], 0, true, undefined],
  ['one bar around', 0, [], 1, true, 'open tabs'],
  ['two bars around', 0, [], 2, true, undefined],
])('%s', (_, orderCount, statuses, nearbyCount, showOpenTabs, banner) => {
  const tabs = statuses.map((status) => tab(status));
  expect(chooseBanner({ orderCount, tabs, nearbyCount, showOpenTabs })).toBe(banner);
});

const location = (id: number, name: string) =>
  ({ id, name, getBrand: () => ({ name: 'Brand' }) }) as Location;
const known: Record<number, Location> = { 1: location(1, 'Bar One'), 2: location(2, '') };

type Expected = [title?: string, subtitle?: string, leadsTo?: string, canDismiss?: boolean];

test.each<[string, OpenTabTransaction[], number | undefined, Expected]>([
  [
    'a declined card',
    [tab('open'), tab(noHolds, 9)],
    2,
    ["Your card's been declined", 'Update payment method', 'new card'],
  ],
  [
    'a card over its limit comes first',
    [tab(noHolds), tab(overLimit)],
    2,
    ['Card limit reached', 'Close your tab with your server', 'details'],
  ],
  [
    'the server’s own words',
    [tab(overLimit, 1, [{ headline: 'No more' }])],
    2,
    ['No more', 'Close your tab with your server', 'details'],
  ],
  ['an open tab', [tab('open')], undefined, ['Your tab is open at Bar One', undefined, 'details']],
  [
    'an open tab right here',
    [tab('open')],
    1,
    ['Your tab is open at Bar One', undefined, 'details'],
  ],
  ['an open tab, and another bar', [tab('open')], 2, ['At Brand?', 'Open a tab', 'new tab', true]],
  ['an open tab at a place that is gone', [tab('open', 9)], undefined, []],
  [
    'two open tabs at places that are gone',
    [tab('open', 8), tab('open', 9)],
    undefined,
    ['Multiple tabs open', undefined, 'history'],
  ],
  [
    'two open tabs, and another bar',
    [tab('open'), tab('open', 3)],
    2,
    ['Multiple tabs open', 'Open a tab', 'history'],
  ],
  ['only a bar', [tab('closed')], 1, ['At Bar One?', 'Open a tab', 'new tab', true]],
  ['nothing', [], undefined, []],
])('%s', (_, tabs, nearbyId, [title, subtitle, leadsTo, canDismiss = false]) => {
  const describe = (isDismissed: boolean) =>
    describeOpenTabs({
      tabs,
      nearby: nearbyId === undefined ? undefined : known[nearbyId],
      isDismissed,
      findLocation: (id) => known[id],
    });
  const banner = describe(false);
  expect([banner?.title, banner?.subtitle, banner?.leadsTo.to]).toEqual([title, subtitle, leadsTo]);
  expect(banner?.dismissibleId !== undefined).toBe(canDismiss);
  // What was turned down leaves the banner that would stand there without it.
  expect(describe(true)?.dismissibleId).toBeUndefined();
});

const now = Date.parse('2026-03-02T12:00:00Z');
const steps = [
  { label: 'Placed', finished: true },
  { label: 'Preparing', finished: true },
  { label: 'Delivered', finished: false },
];
const pickup = {
  title: 'Osteria Lucia',
  locationLabel: 'Soho',
  order: { status: steps },
} as Transaction;
const delivery = (estimatedDropOffTime?: string) =>
  ({
    ...pickup,
    delivery: { status: 'sent', deliveryLabel: 'On its way', estimatedDropOffTime },
  }) as Transaction;

test.each<[string, Transaction[], string, string]>([
  ['to pick up', [pickup], 'Your Osteria Lucia order is in the works', 'Soho'],
  ['in 90 seconds', [delivery('2026-03-02T12:01:30Z')], 'Preparing', 'On its way • 1 mins'],
  ['in 30 seconds', [delivery('2026-03-02T12:00:30Z')], 'Preparing', 'Arriving soon'],
  ['late', [delivery('2026-03-02T11:00:00Z')], 'Preparing', 'Arriving soon'],
  ['some time', [delivery()], 'Preparing', 'On its way'],
  ['two of one restaurant', [pickup, pickup], '2 Active orders', 'Osteria Lucia'],
  ['of two', [pickup, { ...pickup, title: 'Ember' }], '2 Active orders', 'Osteria Lucia, Ember'],
])('an order %s', (_, orders, title, subtext) => {
  expect([orderTitle(orders, false), orderSubtext(orders, now)]).toEqual([title, subtext]);
  expect(orderTitle(orders, true)).toBe('Multiple active orders');
});
