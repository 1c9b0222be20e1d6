import { expect, test } from 'vitest';
import { telemetryCalls } from '@/platform/services/telemetry';
import { money } from '../money';
import { recordEvent, recordPaymentEvent } from './record';

const circle: Record<string, unknown> = {};
circle.self = circle;

test.each([
  [
    'functions are left out, dates are texts',
    { at: new Date(0), open: () => {} },
    { at: '1970-01-01T00:00:00.000Z' },
  ],
  ['money is a number', { total: money(12.5) }, { total: 12.5 }],
  ['what refers to itself is left out as a whole', circle, {}],
])('%s', (_, payload, sent) => {
  recordEvent('STRIPE-LOADED', payload);
  expect(telemetryCalls.at(-1)).toEqual(['analytics.logEvent', 'STRIPE-LOADED', sent]);
});

test('a payment leaves a trace under its own type', () => {
  recordPaymentEvent('bill-checkout', { total: money(20) });
  const trace = { type: 'bill-checkout', total: 20 };
  expect(telemetryCalls.at(-1)).toEqual(['crashes.addBreadcrumb', 'payment', trace]);
});
