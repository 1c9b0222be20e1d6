import { isUnanswered, SavoraError } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { useLoading } from '@/core/hooks/useLoading';
import { sessionGuard } from '@/core/session';
import { startHeartbeat } from '@/domain/heartbeat';
import { updateHistoryInBackground } from '@/payment/history/useHistory';
import { sendBrandedGift, shareGift, textGift } from './deliverGift';
import type { SharedGift } from './giftText';

/** After a reply that was lost on its way: the history tells what became of the gift. */
async function isRevoked({ code }: SharedGift): Promise<boolean> {
  const history = await updateHistoryInBackground().catch(() => undefined);
  return history?.transactions.some(({ gift }) => gift?.revoked && gift.code === code) ?? false;
}

async function revoke(gift?: SharedGift): Promise<void> {
  const failure = new SavoraError('Could not revoke this gift, please try again or contact us.');
  if (!gift) throw failure;
  const isCurrent = sessionGuard();
  await SavoraAPI()
    .delete('/api/v5/current_user/gifts', { data: { code: gift.code } })
    .catch(async (reason) => {
      if (!isUnanswered(reason) || !(await isRevoked(gift))) throw failure;
    });
  if (isCurrent()) startHeartbeat();
}

/** What a giver can do with a gift. Without one nothing is sent. */
export function useGiftShare(gift?: SharedGift) {
  const [loading, whileLoading] = useLoading();
  return {
    loading,
    shareToSMS: async () => gift && textGift(gift),
    /** False when the sheet didn't open. */
    openShareMenu: async () => (gift ? shareGift(gift) : false),
    sendGiftEmail: async (email: string) =>
      gift ? whileLoading(() => sendBrandedGift(email, gift)) : false,
    /** Takes back a gift that nobody has claimed. */
    revokeGift: () => whileLoading(() => revoke(gift)),
  };
}
