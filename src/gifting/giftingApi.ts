import { useLoading } from '@/core/hooks/useLoading';
import type { Money } from '@/core/money';
import { sessionGuard } from '@/core/session';
import { startHeartbeat } from '@/domain/heartbeat';
import { useMoneyLock } from '@/funds/runner/useMoneyLock';
import { redeemGift, universalClaim } from './giftClaims';
import { createGift, purchaseGift } from './groupGifts';

/**
 * Giving and claiming, for a screen. A page makes one gift: a call that gives nothing was dropped,
 * and there is nothing to show then.
 */
export function useGifting() {
  const [loading, whileLoading] = useLoading();
  const lock = useMoneyLock();

  async function thenRefresh<Result>(call: () => Promise<Result>) {
    const isCurrent = sessionGuard();
    try {
      return await whileLoading(call);
    } finally {
      if (isCurrent()) startHeartbeat();
    }
  }

  return {
    loading,
    /** A gift is under way or has been made: the page takes no other. */
    isLocked: lock.isTaken,
    createGift: (accountId: number, name: string, message: string, amount: Money | number) =>
      lock.hold((page) => thenRefresh(() => createGift(accountId, name, message, amount, page))),
    purchaseGift: (
      cardId: number,
      groupId: number,
      optionId: number,
      name: string,
      message: string,
    ) =>
      lock.hold((page) =>
        thenRefresh(() => purchaseGift(cardId, groupId, optionId, name, message, page)),
      ),
    redeemGift: (code: string) => thenRefresh(() => redeemGift(code)),
    universalClaim: (code: string) => thenRefresh(() => universalClaim(code)),
    /** Does nothing: a gift is taken back by `revokeGift`. */
    revertGift() {},
  };
}
