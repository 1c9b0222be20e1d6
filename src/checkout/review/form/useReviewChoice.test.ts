import { expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { MemberOffer } from '@/domain/entities';
import { useReviewChoice } from './useReviewChoice';

const setters = { setOffer() {}, setIgnoreSavings() {}, setIgnoreBalance() {} };

test.each([
  ['that has just begun', { ignoreBalance: true }, {}],
  [
    'that goes on after a restart',
    { appliedOffer: { id: 7 } as MemberOffer, ignoreBalance: false },
    { reward: 7, usesBalance: true },
  ],
])('the form of a checkout %s shows what it pays by', (_, transaction, choice) => {
  const { latest } = renderHook(useReviewChoice, { ...setters, ...transaction });
  expect(latest().choice).toEqual(choice);
});
