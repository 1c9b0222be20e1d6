import { expect, test } from 'vitest';
import { renderHook } from '@/core/hooks/renderHook';
import type { MemberOffer } from '@/domain/entities';
import { useReviewChoice } from './useReviewChoice';

test('a checkout that goes on after a restart has its reward and balance confirmed anew', () => {
  const { latest } = renderHook(useReviewChoice, {
    appliedOffer: { id: 7 } as MemberOffer,
    setOffer() {},
    setIgnoreSavings() {},
    setIgnoreBalance() {},
  });
  expect(latest().choice).toEqual({});
});
