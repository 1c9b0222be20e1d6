import { persistedQuery, queryClient } from '@/core/queryCache';
import { selectBrand, selectBrandGroup, selectPosHelps } from '@/domain/selectors';
import { selectOffers } from '@/domain/wallet/offerSelectors';
import { fetchAllCreditCards } from '@/funds/cards/savedCards';
import { prefetchRewards } from '@/funds/offers/rewardsQuery';
import { cashGift, type GiftWishes } from '@/funds/purchase/cashGifts';
import { moveMoney } from '@/funds/runner/moveMoney';
import { redeemGift } from '@/gifting/giftClaims';
import { getReferrals, REFERRALS_QUERY } from '@/gifting/referrals/referralsQuery';
import { getUserHistory } from '@/payment/history/historyRecords';
import type { Transaction } from '@/store/records/transaction';
import { store } from '@/store/store';
import { showToast } from '@/ui/feedback/toast';

const LUCIA = 'osteria-lucia';

/** Records as the running app has them, for the parameters of a row. */
export const samples = {
  brand: (slug = LUCIA) => found(selectBrand(store.getState(), slug), `brand ${slug}`),

  group: (slug = LUCIA) => found(selectBrandGroup(store.getState(), slug), `group of ${slug}`),

  location: (slug = LUCIA) => found(samples.brand(slug).locations[0], `location of ${slug}`),

  offer: (id = 503) =>
    found(
      selectOffers(store.getState()).find((offer) => offer.id === id),
      `offer ${id}`,
    ),

  async challenge(id = 7001) {
    const { active } = await prefetchRewards(null);
    return found(
      active.find((challenge) => challenge.id === id),
      `challenge ${id}`,
    );
  },

  checkoutHelp: (...ids: number[]) =>
    ids.map((id) => found(selectPosHelps(store.getState())[id], `checkout help ${id}`)),

  /** For a callback: shows what it was handed. */
  tell: (text: string) => showToast(text),

  card: async () => found((await fetchAllCreditCards())?.[0], 'card'),

  /** Gives $20 of the member's cash away. */
  gift: async (wishes: Partial<GiftWishes> = {}) =>
    found(
      (await moveMoney(cashGift({ recipient: 'Sam', message: '', ...wishes }, 20)))?.result,
      'gift',
    ),

  claimedGift: redeemGift,

  /** Fetches the member's referral link, which no screen has asked for yet. */
  referrals: () => queryClient.fetchQuery(persistedQuery(REFERRALS_QUERY, getReferrals)),

  /** The first record of the member's history, or the first that fits. */
  async transaction(fits: (record: Transaction) => unknown = () => true) {
    const { transactions } = await getUserHistory();
    return found(transactions.find(fits), 'transaction');
  },
};

export type Samples = typeof samples;

function found<T>(record: T | undefined, name: string): T {
  if (record === undefined) throw new Error(`The member's app has no ${name}`);
  return record;
}
