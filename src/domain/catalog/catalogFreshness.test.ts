import { expect, test } from 'vitest';
import { device } from '@/platform/system/device';
import type { RawBrandGroup } from '@/store/records/catalog';
import type { RootState } from '@/store/store';
import { catalogFreshness } from './catalogFreshness';

const HOUR = 3_600_000;
const time = 1000 * HOUR;
const groups = { 1: {} as RawBrandGroup };
const built = { groups, lastUpdatedAt: time - HOUR, version: device.version, country: 'US' };

type Case = Partial<RootState['brands']> & {
  settings?: string;
  invalidated?: number;
  forceStale?: boolean;
};

test.each<[string, Case, string[]]>([
  ['an hour old', {}, []],
  ['two hours old, to the millisecond', { lastUpdatedAt: time - 2 * HOUR }, []],
  ['older than that', { lastUpdatedAt: time - 2 * HOUR - 1 }, ['isOld', 'isStale']],
  ['built while the clock was ahead', { lastUpdatedAt: time + HOUR }, ['isOld', 'isStale']],
  ['never built', { groups: {}, lastUpdatedAt: 0 }, ['isOld', 'isStale']],
  ['empty', { groups: {} }, ['isStale']],
  ['built by an older app', { version: '0.9.12' }, ['isStale']],
  ['built by an unknown app', { version: undefined }, ['isStale']],
  ['older than a move', { settings: 'CAN' }, ['hasMoved', 'isStale']],
  ['still that of another country', { country: 'CAN' }, ['isStale']],
  ['asked for', { forceStale: true }, ['isForced', 'isStale']],
  ['called back after it was built', { invalidated: time - 1 }, ['isForced', 'isStale']],
  ['called back before it was built', { invalidated: time - 2 * HOUR }, []],
  ['to be called back later', { invalidated: time + 1 }, []],
])(
  'a catalog that is %s',
  (_, { settings = 'US', invalidated, forceStale, ...brands }, expected) => {
    const facts = {
      brands: { ...built, ...brands },
      wallet: { cacheInvalidateAt: invalidated },
      settings: { country: settings },
      user: { country: 'US' },
    };
    const answer = Object.entries(catalogFreshness(facts, time, forceStale));
    expect(answer.filter(([, holds]) => holds).map(([name]) => name)).toEqual(expected);
  },
);
