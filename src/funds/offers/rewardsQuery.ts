import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { deepEqual } from '@/core/equality';
import { money } from '@/core/money';
import { firstReadOf, queryClient } from '@/core/queryCache';
import { listOf, numberOf, oneOf, recordOf, required } from '@/core/wire';
import { lowPrecisionGpsSelector, useSelector } from '@/domain/selectors';
import { transformUnclaimedOffer } from '@/domain/wallet/transformOffer';
import type { OfferRecord } from '@/domain/wallet/walletRecords';
import { useFeature } from '@/store/features';
import type { Offer } from '@/store/records/wallet';
import { OfferSeenManager } from './OfferSeenManager';
import { type Reward, type RewardRecord, transformReward } from './reward';

/** GET /api/v5/current_user/rewards[?latitude=&longitude=] */
export type RewardsReply = {
  active_rewards?: RewardRecord[] | null;
  completed_rewards?: RewardRecord[] | null;
  /** What the member can still claim. */
  available_offers?: OfferRecord[] | null;
  /** The credit back that is left, and the claim of the offer that holds it. */
  balance?: number | string | null;
  credit_back_claim_id?: number | null;
  pn_offer_eligible?: boolean | null;
};

export type RewardsSnapshot = {
  active: Reward[];
  completed: Reward[];
  creditBackOfferId?: number;
  creditBackBalance?: number;
  availableOffers: Offer[];
  /** Whether allowing push messages may be rewarded. Null: the server doesn't say. */
  pushNotificationOfferEligible: boolean | null;
};

type Position = { latitude: number; longitude: number } | null;

export const REWARDS_QUERY = 'rewards';

const atEveryPosition = { queryKey: [REWARDS_QUERY] };

export async function updateRewards(position: Position): Promise<RewardsSnapshot> {
  const { data } = await SavoraAPI().get<RewardsReply>('/api/v5/current_user/rewards', {
    params: position ?? {},
  });
  const reply = required(recordOf(data));
  return {
    active: listOf(reply.active_rewards, transformReward),
    completed: listOf(reply.completed_rewards, transformReward),
    creditBackOfferId: numberOf(reply.credit_back_claim_id),
    creditBackBalance: numberOf(reply.balance),
    availableOffers: listOf(reply.available_offers, transformUnclaimedOffer),
    pushNotificationOfferEligible: oneOf(reply.pn_offer_eligible, [true, false]) ?? null,
  };
}

const rewardsQuery = (position: Position) => ({
  queryKey: [REWARDS_QUERY, position],
  queryFn: () => updateRewards(position),
});

export const prefetchRewards = (position: Position) =>
  queryClient.fetchQuery(rewardsQuery(position));

/** What a screen shows is fetched now, all else when it is next needed. Never fails. */
export const refreshRewards = () => queryClient.invalidateQueries(atEveryPosition);

export const dropAvailableOffer = (code: string) =>
  queryClient.setQueriesData<RewardsSnapshot>(
    atEveryPosition,
    (held) =>
      held && { ...held, availableOffers: held.availableOffers.filter((one) => one.code !== code) },
  );

const FIVE_MINUTES = 300_000;

const none: RewardsSnapshot = {
  active: [],
  completed: [],
  availableOffers: [],
  pushNotificationOfferEligible: null,
};

/** What the member has won, and what they can still get. */
export function useRewards() {
  const position = useSelector(lowPrecisionGpsSelector, deepEqual);
  const { challenges } = useFeature();
  const query = useQuery({
    ...rewardsQuery(position),
    staleTime: FIVE_MINUTES,
    refetchOnWindowFocus: position ? 'always' : false,
    // A member on the move keeps what they see until the answer for the new place is there.
    placeholderData: keepPreviousData,
  });

  const { data, isLoading, dataUpdatedAt } = query;

  const offers = data?.availableOffers;
  useEffect(() => {
    // Before the answer is there, a sync would forget every mark.
    if (offers) OfferSeenManager.sync(offers.map(({ id }) => id));
  }, [offers]);

  const rewards = data ?? none;
  return {
    ...rewards,
    active: challenges.active ? rewards.active : none.active,
    creditBackBalance: money(rewards.creditBackBalance),
    loading: isLoading,
    firstRead: firstReadOf(query),
    lastUpdatedAt: dataUpdatedAt,
    update: refreshRewards,
  };
}
