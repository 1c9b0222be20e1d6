import { useQuery } from '@tanstack/react-query';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { deepEqual } from '@/core/equality';
import { money } from '@/core/money';
import { queryClient } from '@/core/queryCache';
import { idOf, listOf, numberOf, textOf } from '@/core/wire';
import { lowPrecisionGpsSelector, useSelector } from '@/domain/selectors';
import { transformUnclaimedOffer } from '@/domain/wallet/transformOffer';
import type { OfferRecord } from '@/domain/wallet/walletRecords';
import { useFeature } from '@/store/features';
import type { Offer } from '@/store/records/wallet';

/** GET /api/v5/current_user/rewards[?latitude=&longitude=] */
export type RewardsReply = {
  active_rewards?: RewardRecord[] | null;
  /** What the member can still claim. */
  available_offers?: OfferRecord[] | null;
  /** The credit back that is left. */
  balance?: number | string | null;
};

export type RewardRecord = { id: number | string; title: string };

/** A challenge that the member takes part in. */
export type Reward = { id: number | string; title: string };

type RewardsSnapshot = {
  active: Reward[];
  availableOffers: Offer[];
  creditBackBalance?: number;
};

type Position = { latitude: number; longitude: number } | null;

export const REWARDS_QUERY = 'rewards';

const toReward = ({ id, title }: RewardRecord): Reward => ({
  id: typeof id === 'string' ? id : idOf(id),
  title: textOf(title) ?? '',
});

async function updateRewards(position: Position): Promise<RewardsSnapshot> {
  const { data } = await SavoraAPI().get<RewardsReply>('/api/v5/current_user/rewards', {
    params: position ?? {},
  });
  return {
    active: listOf(data.active_rewards, toReward),
    availableOffers: listOf(data.available_offers, transformUnclaimedOffer),
    creditBackBalance: numberOf(data.balance),
  };
}

const rewardsQuery = (position: Position) => ({
  queryKey: [REWARDS_QUERY, position],
  queryFn: () => updateRewards(position),
});

export const prefetchRewards = (position: Position) =>
  queryClient.fetchQuery(rewardsQuery(position));

const FIVE_MINUTES = 300_000;
const none: RewardsSnapshot = { active: [], availableOffers: [] };

/** What the member has won, and what they can still get. */
export function useRewards() {
  const position = useSelector(lowPrecisionGpsSelector, deepEqual);
  const { challenges } = useFeature();
  const { data = none } = useQuery({
    ...rewardsQuery(position),
    staleTime: FIVE_MINUTES,
    refetchOnWindowFocus: position ? 'always' : false,
  });
  return {
    active: challenges.active ? data.active : none.active,
    availableOffers: data.availableOffers,
    creditBackBalance: money(data.creditBackBalance),
  };
}
