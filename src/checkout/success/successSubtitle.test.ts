import { Settings } from 'luxon';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { successSubtitle } from './successSubtitle';

const NEW_YORK = 'America/New_York';

beforeAll(() => {
  Settings.defaultZone = NEW_YORK;
  setClock('2026-03-02T18:40:00-05:00');
});

afterAll(() => {
  Settings.defaultZone = 'system';
  setClock();
});

test.each([
  ['later today', '2026-03-03T00:05:00Z', NEW_YORK, 'Ready in 25 Minutes • 07:05 PM'],
  [
    'in the order’s zone',
    '2026-03-03T00:05:00Z',
    'America/Denver',
    'Ready in 25 Minutes • 05:05 PM',
  ],
  ['earlier today', '2026-03-02T23:35:00Z', NEW_YORK, 'Ready in 0 Minutes • 06:35 PM'],
  ['after midnight', '2026-03-03T05:05:00Z', NEW_YORK, 'Tomorrow'],
  ['at no known time', undefined, NEW_YORK, 'Tomorrow'],
])('a pickup %s', (_, pickupTimeISO, timezone, text) => {
  const order = { type: 'order', pickupTimeISO, timezone, pickupLabel: 'Tomorrow' } as const;
  expect(successSubtitle(order)).toEqual({ text });
});

test.each([
  [
    '2026-03-03T00:05:00Z',
    { text: 'Your order will be delivered between:', stressed: '7:00 PM - 7:20 PM' },
  ],
  ['soon', { text: 'Your order will be with your soon!' }],
])('a delivery at "%s"', (estimatedDropOffTime, subtitle) => {
  const delivery = { status: '', deliveryLabel: '', deliveryCharge: 0, estimatedDropOffTime };
  expect(successSubtitle({ type: 'order', delivery })).toEqual(subtitle);
});
