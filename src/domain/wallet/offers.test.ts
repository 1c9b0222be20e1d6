import { DateTime } from 'luxon';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { noteServerTime } from '@/core/api/serverTime';
import { setClock } from '@/core/clock';
import type { Offer } from '@/store/records/wallet';
import { setupStore, store, syncStore } from '@/store/store';
import { disableOffer, dismissOffer } from '@/store/walletSlice';
import { hasStarted, offerIsValid, validateItemOffer, validateLimitedDayOffer } from './offers';

const appStore = store;
const offer = (more: Partial<Offer> = {}) => ({ id: 1, type: 'onboarding', ...more }) as Offer;

beforeEach(() => {
  setClock('2025-06-10T12:00');
  syncStore(setupStore());
});

afterEach(() => {
  setClock();
  syncStore(appStore);
});

test.each([
  ['without an end', undefined, true],
  ['that ended this morning', '2025-06-10T08:00', true],
  ['that ended yesterday', '2025-06-09T23:59', false],
])('an offer %s is valid: %s', (_, end, isValid) => {
  expect(offerIsValid(offer({ expiresAt: end && new Date(end) })).isValid).toBe(isValid);
  expect(offerIsValid(offer({ expiresAt: end })).isValid).toBe(isValid);
});

test('a dismissed offer is valid, and news to the member once it is announced again', () => {
  store.dispatch(dismissOffer(offer()));
  store.dispatch(dismissOffer(offer({ id: 2, notifyCount: 2 })));
  expect(offerIsValid(offer())).toMatchObject({ offerDismissed: true, isValid: true });
  expect(offerIsValid(offer({ id: 2, notifyCount: 2 })).offerDismissed).toBe(true);
  expect(offerIsValid(offer({ id: 2, notifyCount: 3 })).offerDismissed).toBe(false);
});

test('a disabled offer is not valid', () => {
  store.dispatch(disableOffer(1));
  expect(offerIsValid(offer()).isValid).toBe(false);
});

test('limited hours have an hour of grace', () => {
  const limited = {
    redeemableHours: [{ day: 'TUESDAY', timeRanges: [{ start: '18:00', end: '21:00' }] }],
  };
  const at = (time: string) => DateTime.fromISO(`2025-06-10T${time}`);
  expect(validateLimitedDayOffer(limited, at('21:30'))).toBe(true);
  expect(validateLimitedDayOffer(limited, at('21:30'), false)).toBe(false);
  expect(validateLimitedDayOffer(limited, at('22:00'))).toBe(false);
  expect(validateLimitedDayOffer({ redeemableHours: [] }, at('03:00'), false)).toBe(true);
});

test('an offer for a dish needs the dish on the bill', () => {
  const dish = offer({ type: 'item_offer' });
  expect(validateItemOffer(dish, [{ offerId: 2 }, { offerId: 1 }])).toBe(true);
  expect(validateItemOffer(dish)).toBe(false);
  expect(validateItemOffer(offer())).toBe(true);
});

test('on a phone whose clock is slow, an offer has started once it is claimed', () => {
  setClock('2025-06-10T12:00Z');
  noteServerTime('Tue, 10 Jun 2025 12:10:00 GMT');
  expect(hasStarted({ validFrom: '2025-06-10T12:09:59Z' })).toBe(true);
  expect(hasStarted({ validFrom: '2025-06-11T00:00:00Z' })).toBe(false);
});
