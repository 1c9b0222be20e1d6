import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { money } from '@/core/money';
import { stableHash } from '@/core/stableHashing';
import { chooseWelcomeBack, EXPOSURE_KEY } from './welcomeBackExperiment';
import { getHistory, recordView, takeOverFormerRelease } from './welcomeBackTrigger';

beforeEach(() => setClock(1000));
afterEach(() => {
  setClock();
  permanentMMKVInstance.clearAll();
});

test.each([
  ['', 5381],
  ['1', 177622],
  ['abc', 193485963],
  ['12345', 194116516],
  ['500000', 2030032118],
])('the hash of "%s"', (text, hash) => {
  expect(stableHash(text)).toBe(hash);
});

const five = [4.5, 4.5, 4.8, 5, 4.6];
const credit = (amount: number | string, transactionType = 'credit') => ({
  amount: money(amount),
  transactionType,
  brandName: 'Osteria Lucia',
});

test.each<[string, number, ReturnType<typeof credit>[], number[], string, string]>([
  ['all suit', 500000, [credit('12.50')], five, 'tripleWin', 'none'],
  ['all suit another member', 12345, [credit('12.50')], five, 'highlyRated', 'none'],
  [
    'few good restaurants',
    500000,
    [credit(5)],
    [4.5, 4.5, 4.5, 4.5, 4, 0],
    'creditBack',
    'insufficient_results',
  ],
  ['little earned', 500000, [credit(4.99)], [0, 0], 'tripleWin', 'no_rating_data'],
  [
    'the first entry is no credit',
    500000,
    [credit(9, ''), credit(2)],
    [],
    'tripleWin',
    'no_rating_data',
  ],
])('%s', (_, memberId, credits, ratings, variant, reason) => {
  const choice = chooseWelcomeBack({ memberId, credits, ratings, expirationDays: 0 });
  expect(choice.variant).toBe(variant);
  expect(choice.analytics).toMatchObject({
    earnedCashbackFirstRedemption: true,
    ratingFilterFallbackReason: reason,
  });
});

test('the sheet tells what was earned, where, and for how long it can be spent', () => {
  const facts = { memberId: 500000, credits: [credit('12.5')], ratings: [], expirationDays: 0 };
  expect(chooseWelcomeBack(facts).props).toEqual({
    amount: '$12.50',
    restaurantName: 'Osteria Lucia',
    expirationDays: 60,
  });
});

const HISTORY = 'welcome-back-modal-history';

test.each(['', '{', 'null', '3', '[]'])(
  'a history of "%s" is empty, and goes on afresh',
  (text) => {
    permanentMMKVInstance.set(HISTORY, text);
    expect(getHistory()).toEqual({});
    recordView('creditBack');
    setClock(2000);
    recordView('creditBack');
    expect(getHistory()).toEqual({
      credit_back: {
        view_count: 2,
        first_seen_at: 1000,
        last_seen_at: 2000,
        last_dismissal_type: null,
        cta_engaged: false,
      },
    });
  },
);

test('a device that has shown the former sheet takes no part', () => {
  takeOverFormerRelease();
  expect(getHistory()).toEqual({});

  permanentMMKVInstance.set('welcome-back-modal-shown', false);
  takeOverFormerRelease();
  expect(Object.keys(getHistory())).toEqual(['credit_back', 'highly_rated', 'triple_win']);
  expect(permanentMMKVInstance.getBoolean(EXPOSURE_KEY)).toBe(true);
  expect(permanentMMKVInstance.getBoolean('welcome-back-modal-shown')).toBeUndefined();
});
