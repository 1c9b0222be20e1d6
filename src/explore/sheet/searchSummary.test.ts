import { expect, test } from 'vitest';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { countInView, summarizeFilters } from './searchSummary';

const tag = (name: string) => ({ id: 1, name, slug: name });

test.each<[SearchConfig, string]>([
  [{ filters: [tag('Thai')] }, 'Thai'],
  [{ filters: [tag('Thai')], cuisines: [tag('Asian')] }, 'Asian'],
  [{ filters: [tag('Thai'), tag('Sushi')] }, ''],
  [{ hasTakeout: true, hasDelivery: true }, 'Delivery, Takeout'],
  [{ hasTakeout: true, hasDelivery: true, isNew: true }, 'Delivery, + 2 more'],
  [{ cashBackPercent: 0.15, rating: 4.5 }, '15%+ Savora Cash Back, 4.5+ Stars'],
  [{ price: ['mid'] }, 'Price $25'],
  [{ price: ['mid', 'very_low', 'low'] }, 'Price $5 - $25'],
  [{ price: ['low', 'high'] }, 'Price $10, $50'],
  [{ price: [], hasPerks: true, hasBalance: true }, 'My Accounts, Rewards'],
])('%j reads "%s"', (config, summary) => {
  expect(summarizeFilters(config)).toBe(summary);
});

test.each<[number, number, SearchConfig, string]>([
  [3, 9, { cashBackPercent: 0.15, openAt: { day: 'MONDAY' } }, '3 locations in map view'],
  [3, 9, { cashBackPercent: 0.15 }, '3 locations in map view offer 15% today'],
  [1, 9, { cashBackPercent: 0.15 }, '1 location in map view offers 15% today'],
  [0, 9, { rating: 4 }, '9 locations outside map view'],
  [0, 0, { rating: 4 }, '0 locations in map view'],
])('%i of %i results in view, of %j, read "%s"', (count, listed, config, line) => {
  expect(countInView(count, listed, config)).toBe(line);
});
