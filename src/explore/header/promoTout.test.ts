import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import type { PromoTile } from '@/gifting/promoTiles';
import type { Promo } from '@/home/news/useOpenPromo';
import { chooseTout, toutSubtitle } from './promoTout';

const ending = (endDate: string) => ({ id: 1, slug: '', subtitle: '', endDate });
const purchase = (end: string): Promo => ({ ...ending(end), type: 'purchase', title: 'purchase' });
const gifting = (end: string): Promo => ({ ...ending(end), type: 'gifting', title: 'gifting' });
const note = (own: Partial<PromoTile>): PromoTile => ({
  ...ending('2026-05-31'),
  type: 'informational',
  title: 'note',
  ...own,
});

beforeEach(() => setClock('2026-05-10T23:59'));
afterEach(() => setClock());

const notes = [note({ title: 'for the news' }), note({ showAsMapHeader: true })];

test.each([
  [
    'the one that ends first, also tonight',
    [purchase('2026-05-12'), gifting('2026-05-10')],
    'gifting: Shop Now',
  ],
  [
    'on the same day the first in line',
    [purchase('2026-05-12'), gifting('2026-05-12')],
    'purchase: Shop Now',
  ],
  ['none that has ended or has no end', [purchase('2026-05-09'), gifting('')], 'note: Learn More'],
])('the banner shows %s', (_, campaigns, expected) => {
  const tout = chooseTout(campaigns, notes);
  expect(`${tout?.tileInfo.title}: ${tout?.ctaLabel}`).toBe(expected);
});

test.each([
  [gifting(''), 'Ends in 3 days • Go'],
  [note({ showCountDown: true }), 'Ends in 3 days • Go'],
  [note({ showCountDown: false }), 'Go'],
])('its second line, case %#', (promo, expected) =>
  expect(toutSubtitle(promo, 'ENDS IN 3 DAYS', 'Go')).toBe(expected),
);
