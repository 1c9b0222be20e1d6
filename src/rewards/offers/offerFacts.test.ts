import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { expiryNotice } from './offerFacts';

afterEach(() => setClock());

test.each([
  ['today', '03-10', false, 'Expires today', true],
  ['in six days', '03-16', false, 'Expires in 6 days', true],
  ['in seven days', '03-17', false, 'Use by 03/17/26', false],
  ['soon, and still to be claimed', '03-13', true, 'Claim by 03/13/26', false],
])('an offer that ends %s', (_, day, mustClaim, text, isUrgent) => {
  setClock('2026-03-10T12:00:00');
  expect(expiryNotice(new Date(`2026-${day}T12:00:00Z`), mustClaim)).toEqual({ text, isUrgent });
});
