import { expect, test } from 'vitest';
import { transformDiscoveryResponse } from './feed/homeFeed';
import { chooseRails } from './railOrder';

const choose = (...rails: [name: string, type?: string][]) =>
  chooseRails(transformDiscoveryResponse(rails.map(([name, type = 'tags']) => ({ name, type }))));

test('what is new comes first, then the member’s own places, once', () => {
  const { featured, others } = choose(
    ['Recommended'],
    ['For you', 'for_you'],
    ['MY SPOTS'],
    ['Also for you', 'for_you'],
    ['Burgers'],
    ['New on Savora'],
    ['Accounts', 'house_accounts'],
  );
  expect(featured.name).toBe('For you');
  expect(others.map(({ config }) => config.name)).toEqual([
    'New on Savora',
    'MY SPOTS',
    'Recommended',
    'Burgers',
  ]);
});

test('a feed without a featured rail gets one', () => {
  expect(choose().featured.id).toBe('Featured-for_you-fallback');
});

test('rails of one name have keys of their own, which other rails don’t change', () => {
  const keys = choose(['Burgers'], ['Burgers']).others.map(({ key }) => key);
  expect(new Set(keys).size).toBe(2);
  const later = choose(['Pizza'], ['Burgers'], ['Burgers']).others.map(({ key }) => key);
  expect(later.slice(1)).toEqual(keys);
});
