import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { defaultMMKVInstance as storage } from '@/core/keyValueStores';
import { transformTicket } from '../bill/transformTicket';
import { checkoutSession } from './checkoutSession';

const ticket = transformTicket({
  id: 7,
  name: null,
  ticket_code: 417,
  sub_total: 40,
  bill_total: 43.55,
  bill_amount_due: 43.55,
  bill_amount: 43.55,
  bill_house_account_amount: 38.55,
  bill_card_amount: 5,
  percent_back_rate: null,
  line_items: [{ name: null, remote_id: null, modifiers: [{ name: 'Rare', price: '0.50' }] }],
  service_charges: [{ type: 'gratuity', label: 'Gratuity', disclaimer: null, amount: 5, due: 5 }],
  delivery: { delivery_fee: 3, drop_off_eta: '2026-03-04T18:30:00Z' },
});
const config = { locationId: 5, selectedOfferId: null, ticket };

afterEach(() => {
  storage.clearAll();
  setClock();
});

test('a checkout comes back with its money and dates, and without its connection', () => {
  const key = checkoutSession.save({ ...config, posConnectionSlug: 'bar' });
  expect(key).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(checkoutSession.getActiveKey()).toBe(key);
  expect(checkoutSession.load(key)).toEqual({
    config,
    currentPage: 'Review',
    savedAt: expect.any(Number),
  });
});

test('it is kept for four hours', () => {
  setClock(0);
  const key = checkoutSession.save(config);
  setClock(14_400_000);
  expect(checkoutSession.load(key)).toBeDefined();
  setClock(14_400_001);
  expect(checkoutSession.load(key)).toBeUndefined();
  expect(storage.getAllKeys()).toEqual([]);
});

test.each([
  ['a name that is null', '"id":7', '"id":7,"name":null', 0],
  ['an unknown charge', '"gratuity"', '"cover"', 0],
  ['a line without modifiers', ',"modifiers":[]', '', 0],
  ['money that is a plain number', '{"__type":"currency","value":40}', '40', 0],
  ['a text that is no JSON', '{', '', 2],
])('%s restores nothing', (_, sound, spoiled, keysLeft) => {
  const key = checkoutSession.save(config);
  const name = `checkout_config_${key}`;
  storage.set(name, storage.getString(name)?.replace(sound, spoiled) ?? '');
  expect(checkoutSession.load(key)).toBeUndefined();
  expect(storage.getAllKeys()).toHaveLength(keysLeft);
});

test('clearing one session leaves the active one, and clearing all leaves other features', () => {
  storage.set('other', 'kept');
  const [first = '', second = '', third] = [1, 2, 3].map(() => checkoutSession.save(config));
  checkoutSession.savePage(second, 'Gratuity');
  checkoutSession.clear(first);
  expect(checkoutSession.load(first)).toBeUndefined();
  expect(checkoutSession.getActiveKey()).toBe(third);

  checkoutSession.clearAll();
  expect(storage.getAllKeys()).toEqual(['other']);
});
