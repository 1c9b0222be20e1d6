import { useLoading } from '@/core/hooks/useLoading';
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
    createGift: (...gift: Parameters<typeof createGift>) =>
      lock.hold(() => thenRefresh(() => createGift(...gift))),
    purchaseGift: (...gift: Parameters<typeof purchaseGift>) =>
      lock.hold(() => thenRefresh(() => purchaseGift(...gift))),
    redeemGift: (code: string) => thenRefresh(() => redeemGift(code)),
    universalClaim: (code: string) => thenRefresh(() => universalClaim(code)),
    /** Does nothing: a gift is taken back by `revokeGift`. */
    revertGift() {},
  };
}
