import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { now, setClock } from '@/core/clock';
import { money } from '@/core/money';
import { transformTransaction } from '@/payment/history/historyRecords';
import { storeReview } from '@/platform/services/storeReview';
import {
  incrementReviewPromptCount,
  setCountry,
  setReviewPromptEnabled,
} from '@/store/settingsSlice';
import { store } from '@/store/store';
import { useRatingPrompt, wentWell } from './ratingPrompt';

test.each([
  ['a tip of 17 %', 'checkout', 100, 17, false, true],
  ['a tip of 16 %', 'checkout', 100, 16, false, false],
  ['a tip on a bill of nothing', 'checkout', 0, 5, false, false],
  ['a good tip after a problem', 'checkout', 100, 25, true, false],
  ['a payment that was resumed', 'checkout', 100, 25, undefined, false],
  ['an order without a tip', 'order', 0, 0, false, true],
] as const)('%s', (_, type, base, tip, issueEncountered, isAsked) => {
  const response = {
    ...transformTransaction({ id: 1 }),
    cardCharges: [{ type: 'server_tip', label: 'Tip', amount: tip }],
    ticket: {
      tipCalculationBase: money(base),
      taxes: [],
      combinedTaxAmount: money(0),
      serviceCharges: [],
    },
  };
  expect(wentWell({ type, response, issueEncountered })).toBe(isAsked);
});

const HOUR = 3_600_000;

beforeEach(() => void vi.useFakeTimers());

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  setClock();
});

const usual = {
  country: 'US',
  isEnabled: true,
  hoursSincePrompt: 49,
  isAvailable: true,
  request: async () => true,
};

test.each([
  ['two days after the last prompt', {}, true, 1],
  ['a day and a half after it', { hoursSincePrompt: 36 }, false, 0],
  ['in Canada', { country: 'CAN' }, false, 0],
  ['when the server has switched it off', { isEnabled: false }, false, 0],
  ['on a device without a store', { isAvailable: false }, false, 0],
  ['when the system holds its prompt back', { request: async () => false }, true, 0],
  ['when the request fails', { request: () => Promise.reject(new Error('No scene')) }, false, 0],
])('a payment is counted %s', async (_, given, wasAsked, prompts) => {
  const { country, isEnabled, hoursSincePrompt, isAvailable, request } = { ...usual, ...given };
  vi.spyOn(storeReview, 'isAvailable').mockResolvedValue(isAvailable);
  vi.spyOn(storeReview, 'request').mockImplementation(request);
  store.dispatch(setCountry(country));
  store.dispatch(setReviewPromptEnabled(isEnabled));
  store.dispatch(incrementReviewPromptCount(1));
  setClock(now() + hoursSincePrompt * HOUR);
  const before = store.getState().settings;

  const rating = useRatingPrompt().postPaymentRating();
  await vi.advanceTimersByTimeAsync(1000);

  expect(await rating).toBe(wasAsked);
  expect(store.getState().settings).toMatchObject({
    successfulPaymentCount: before.successfulPaymentCount + 1,
    reviewPromptCount: before.reviewPromptCount + prompts,
  });
});
