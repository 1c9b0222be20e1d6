import { startHeartbeat } from '@/domain/heartbeat';
import { walletAnswers } from '@/domain/wallet/getWalletCache';
import type { Offer } from '@/store/records/wallet';
import { store } from '@/store/store';
import { patchOffer } from '@/store/walletSlice';

/** Puts an offer into the wallet at once. An answer that was asked for before the claim lacks it. */
export function keepClaimedOffer(offer: Offer): void {
  walletAnswers.outdate();
  store.dispatch(patchOffer(offer));
  startHeartbeat();
}
