import type { RemoteImage } from '@/core/images';
import { flagOf, idOf, listOf, numberOf, textOf } from '@/core/wire';

type Text = string | null;
type Amount = number | string | null;

/** A challenge, as the server sends it. */
export type RewardRecord = {
  id: number | string;
  title: string;
  details?: Text;
  headline?: Text;
  discovery_title?: Text;
  project_id?: number | null;
  brand_slug?: Text;
  location_id?: number | null;
  eligible_locations?: { location_id: number | string }[] | null;
  tile_text?: Text;
  goal_amount?: Amount;
  progress_label?: Text;
  reward_amount?: Amount;
  reward_mechanism?: Text;
  progress_amount_percent?: Amount;
  end_date?: Text;
  created_at?: Text;
  completed_at?: Text;
  bonus_reward?: boolean | null;
  background_image?: Text;
};

/** A challenge that the member takes part in, or has completed. */
export type Reward = {
  /** The number 12 and the text "12" are the same challenge. */
  id: number | string;
  title: string;
  /** Lines, with a line feed between them. */
  details?: string;
  headline?: string;
  discoveryTitle?: string;
  groupId?: number;
  brandSlug?: string;
  locationId?: number;
  eligibleLocations?: number[];
  tileText?: string;
  /** The steps to the goal; 0 when the server tells none. */
  goalAmount: number;
  progressLabel?: string;
  rewardAmount: number;
  /** How it is paid out, such as "creditback". */
  rewardMechanism: string;
  /** A fraction: 1 is completed. */
  progressAmount: number;
  /** ISO 8601, with or without a time. */
  endDate?: string;
  createdAt?: string;
  completedAt?: string;
  isBonusReward: boolean;
  backgroundImage?: RemoteImage;
};

export function transformReward(record: RewardRecord): Reward {
  const { id, eligible_locations: eligible } = record;
  const uri = textOf(record.background_image);
  return {
    id: typeof id === 'string' ? id : idOf(id),
    title: textOf(record.title) ?? '',
    details: textOf(record.details),
    headline: textOf(record.headline),
    discoveryTitle: textOf(record.discovery_title),
    groupId: numberOf(record.project_id),
    brandSlug: textOf(record.brand_slug),
    locationId: numberOf(record.location_id),
    eligibleLocations: eligible ? listOf(eligible, (one) => numberOf(one.location_id)) : undefined,
    tileText: textOf(record.tile_text),
    goalAmount: numberOf(record.goal_amount) ?? 0,
    progressLabel: textOf(record.progress_label),
    rewardAmount: numberOf(record.reward_amount) ?? 0,
    rewardMechanism: textOf(record.reward_mechanism) ?? 'creditback',
    progressAmount: (numberOf(record.progress_amount_percent) ?? 0) / 100,
    endDate: textOf(record.end_date),
    createdAt: textOf(record.created_at),
    completedAt: textOf(record.completed_at),
    isBonusReward: flagOf(record.bonus_reward),
    backgroundImage: uri ? { uri } : undefined,
  };
}

type MovedReward = Reward & { previousProgressAmount: number };

/** The challenges whose progress has moved since an earlier list, the completed ones first. */
export function useCompletedRewards(
  active: Reward[],
  completed: Reward[],
  previous: Reward[],
): MovedReward[] {
  const before = new Map(previous.map(({ id, progressAmount }) => [String(id), progressAmount]));
  const withPast = (reward: Reward) => {
    const previousProgressAmount = before.get(String(reward.id));
    return previousProgressAmount === undefined ? [] : { ...reward, previousProgressAmount };
  };
  return [
    ...completed.flatMap((reward) => withPast({ ...reward, progressAmount: 1 })),
    ...active.flatMap(withPast).filter((one) => one.progressAmount !== one.previousProgressAmount),
  ];
}
