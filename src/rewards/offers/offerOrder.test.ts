import { expect, test } from 'vitest';
import { sortByExpiry, sortLimitedTimeFirst } from './offerOrder';

test('offers that end first come first, and equals keep their order', () => {
  const offers = [
    { id: 'never' },
    { id: 'June, by its end', endAt: '2026-06-01T00:00:00Z' },
    { id: 'May', expiresAt: new Date('2026-05-01'), endAt: '2026-12-01T00:00:00Z' },
    { id: 'never either' },
    { id: 'May, restored', expiresAt: '2026-05-01T00:00:00Z' },
  ];
  expect(sortByExpiry(offers).map(({ id }) => id)).toEqual([
    'May',
    'May, restored',
    'June, by its end',
    'never',
    'never either',
  ]);
  expect(offers[0]?.id).toBe('never');
});

test('offers for a limited time come first', () => {
  const offers = [undefined, 'limited_time', 'plain', 'limited_time'].map(
    (offerDesignTreatment, id) => ({ id, offerDesignTreatment }),
  );
  expect(sortLimitedTimeFirst(offers).map(({ id }) => id)).toEqual([1, 3, 0, 2]);
});
