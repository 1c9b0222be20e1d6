import { beforeEach, expect, test } from 'vitest';
import { noteServerTime } from '@/core/api/serverTime';
import { setClock } from '@/core/clock';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { beginAttempt, findAttempt, findAttempts } from './attempts';
import { giftPlace } from './giftPlace';

const STORE_KEY = 'MONEY_ATTEMPTS';
const HOUR = 3_600_000;
const onDevice = () => permanentMMKVInstance.getString(STORE_KEY);

/** As the first version of the app has saved it. */
const gift = (age: number) => ({
  subject: 'gift/cash/aunt may/2500',
  beganAt: Date.now() - age,
  endedAt: Date.now() - age,
  trace: { kind: 'gift', place: 'cash/aunt may', amounts: [2500] },
  knownIds: [],
});

beforeEach(() => permanentMMKVInstance.clearAll());

test('a gift that an earlier version has saved is found, and its recipient’s name goes', () => {
  permanentMMKVInstance.set(STORE_KEY, JSON.stringify([gift(HOUR)]));
  expect(findAttempt(`gift/${giftPlace('cash', 'Aunt May ')}/2500`)).toBeDefined();
  expect(onDevice()).not.toContain('may');
});

test('a damaged attempt costs none of the others', () => {
  permanentMMKVInstance.set(STORE_KEY, JSON.stringify([{ ...gift(HOUR), beganAt: null }, gift(0)]));
  expect(findAttempts()).toHaveLength(1);
});

test('after four hours nothing of it stays on the device', () => {
  permanentMMKVInstance.set(STORE_KEY, JSON.stringify([gift(4 * HOUR + 1000)]));
  expect([findAttempts(), onDevice()]).toEqual([[], undefined]);
});

test('what was sent again just now stays, though the first time is long ago and the phone’s clock is set ahead', () => {
  noteServerTime(new Date().toUTCString());
  beginAttempt({ subject: 'cash', key: 'key', notBefore: Date.now() - 5 * HOUR, knownIds: [] });
  setClock(Date.now() + 5 * HOUR);
  expect(findAttempt('cash')).toBeDefined();
  setClock();
});
