import { afterAll, beforeAll, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { readDateEntry } from './dateEntry';

beforeAll(() => setClock('2026-03-10T23:00:00'));
afterAll(() => setClock());

const wrongFormat = (order: string) => ({ error: `Date must be entered as ${order}` });

test.each([
  ['month first in the US', '12/31/1990', 'US', { value: '1990-12-31' }],
  ['day first elsewhere', '31/12/1990', 'NZL', { value: '1990-12-31' }],
  ['the order of another country', '12/31/1990', 'NZL', wrongFormat('DD/MM/YYYY')],
  ['a day that its month lacks', '04/31/1990', 'US', wrongFormat('MM/DD/YYYY')],
  ['today', '03/10/2026', 'US', { value: '2026-03-10' }],
  ['tomorrow', '03/11/2026', 'US', { error: 'Birthday cannot be in the future' }],
  ['emptied', '', 'US', { value: '' }],
])('%s', (_, text, country, outcome) => {
  expect(readDateEntry({ text, country, disableFutureDates: true })).toEqual(outcome);
});
