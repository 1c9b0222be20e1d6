import { describe, expect, test } from 'vitest';
import { opensOnMap, type TabFeatures, tabButtons, tabNames, tabOf } from './tabPlan';

const savora = ['discovery', 'offers', 'gifting'];
const vyn = ['gifting'];

const features = (on: string[]) =>
  Object.fromEntries(
    ['discovery', 'offers', 'gifting', 'mapAsDefaultTab', 'newExploreScreen'].map((name) => [
      name,
      { active: on.includes(name) },
    ]),
  ) as TabFeatures;

test.each([
  ['all usual functions', savora, 'Discovery Rewards Gifting Explore ExploreSearch'],
  ['the New Zealand scheme', vyn, 'Wallet Gifting History Explore ExploreSearch'],
  ['no gifts', ['discovery', 'offers'], 'Discovery Rewards History Explore ExploreSearch'],
  ['nothing extra', [], 'Wallet History Explore ExploreSearch'],
])('tabs with %s', (_, on, tabs) => {
  expect(tabNames(features(on)).join(' ')).toBe(tabs);
});

test.each([
  ['a member in the US', 'US', savora, 'Explore Search PAY Gifting Rewards'],
  [
    'the map comes first where the app opens on it',
    'US',
    [...savora, 'mapAsDefaultTab'],
    'Search Explore PAY Gifting Rewards',
  ],
  [
    'the new home screen stays first',
    'US',
    [...savora, 'mapAsDefaultTab', 'newExploreScreen'],
    'Explore Search PAY Gifting Rewards',
  ],
  ['a member in New Zealand', 'NZL', vyn, 'Wallet Explore PAY Gifting History'],
  ['a country that is not known yet', undefined, savora, 'Explore Search PAY Gifting Rewards'],
  ['no gifts', 'US', ['discovery', 'offers'], 'Explore Search PAY Rewards History'],
])('buttons: %s', (_, country, on, row) => {
  const { leading, trailing } = tabButtons(features(on), country);
  const labels = (buttons: typeof leading) =>
    buttons.map(({ label, routeName }) => label ?? routeName);
  expect([...labels(leading), 'PAY', ...labels(trailing)].join(' ')).toBe(row);
});

describe('where a button leads', () => {
  test('the map opens over the screens in New Zealand alone', () => {
    const mapButton = (country: string) => tabButtons(features(vyn), country).leading[1];
    expect(mapButton('NZL')).toMatchObject({ routeName: 'Explore', opensMap: true });
    expect(mapButton('AUS')).toMatchObject({ routeName: 'Explore', opensMap: false });
  });

  test.each([
    ['the wallet has a tab of its own', 'Wallet', vyn, 'Wallet'],
    ['the wallet stands beside the discovery home', 'Wallet', savora, 'Discovery'],
    [
      'the wallet is the home where the discovery screen is switched off',
      'Discovery',
      [],
      'Wallet',
    ],
  ] as const)('%s', (_, routeName, on, tab) => {
    expect(tabOf(routeName, tabNames(features([...on])))).toBe(tab);
  });
});

test('the app opens on the map only without the new home screen', () => {
  expect(opensOnMap(features(['mapAsDefaultTab']))).toBe(true);
  expect(opensOnMap(features(['mapAsDefaultTab', 'newExploreScreen']))).toBe(false);
});
