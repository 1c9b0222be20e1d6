import { recordEvent } from '@/core/events/record';
import { useLoading } from '@/core/hooks/useLoading';
import { sessionGuard } from '@/core/session';
import { startHeartbeat } from '@/domain/heartbeat';
import type { Gift } from '@/funds/cash/gift';
import { type MoneyAction, moveMoney } from '@/funds/runner/moveMoney';
import { useMoneyLock } from '@/funds/runner/useMoneyLock';
import { redeemGift, universalClaim } from './giftClaims';
import { groupGift, groupGiftPurchase } from './groupGifts';

/**
 * Giving and claiming, for a screen. A page makes one gift: a call that gives nothing was dropped,
 * and there is nothing to show then.
 */
export function useGifting() {
  const [loading, whileLoading] = useLoading();
  const lock = useMoneyLock(undefined);

  async function thenRefresh<Result>(call: () => Promise<Result>) {
    const isCurrent = sessionGuard();
    try {
      return await whileLoading(call);
    } finally {
      if (isCurrent()) startHeartbeat();
    }
  }

  const give = (toAction: () => MoneyAction<Gift>) =>
    lock.hold((page) =>
      thenRefresh(async () => {
        const made = await moveMoney(toAction(), page);
        if (made) {
          const { groupName: project, amount } = made.result;
          recordEvent('new_gift_credit_created_success', { project, amount: amount.value });
        }
        return made;
      }),
    );

  return {
    loading,
    /** A gift is under way or has been made: the page takes no other. */
    isLocked: lock.isTaken,
    createGift: (...gift: Parameters<typeof groupGift>) => give(() => groupGift(...gift)),
    purchaseGift: (...gift: Parameters<typeof groupGiftPurchase>) =>
      give(() => groupGiftPurchase(...gift)),
    redeemGift: (code: string) => thenRefresh(() => redeemGift(code)),
    universalClaim: (code: string) => thenRefresh(() => universalClaim(code)),
    /** Does nothing: a gift is taken back by `revokeGift`. */
    revertGift() {},
  };
}
