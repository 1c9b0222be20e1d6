import { SavoraAPI } from '@/core/api/SavoraAPI';
import { queryClient } from '@/core/queryCache';

/** GET /api/v5/current_user/rewards[?latitude=&longitude=] */
export type RewardsReply = { active_rewards?: RewardRecord[] | null };

export type RewardRecord = { id: number | string; title: string };

/** A challenge that the member takes part in. */
export type Reward = { id: number | string; title: string };

type Position = { latitude: number; longitude: number } | null;

export const REWARDS_QUERY = 'rewards';

async function updateRewards(position: Position) {
  const { data } = await SavoraAPI().get<RewardsReply>('/api/v5/current_user/rewards', {
    params: position ?? {},
  });
  const active = (data.active_rewards ?? []).map(({ id, title }): Reward => ({ id, title }));
  return { active };
}

export const prefetchRewards = (position: Position) =>
  queryClient.fetchQuery({
    queryKey: [REWARDS_QUERY, position],
    queryFn: () => updateRewards(position),
  });
