import { expect, test } from 'vitest';
import { type RewardRecord, transformReward, useCompletedRewards } from './reward';

const reward = (own: Partial<RewardRecord>) => transformReward({ id: 1, title: 'Dinners', ...own });

test.each<[Partial<RewardRecord>, object]>([
  [{}, { rewardMechanism: 'creditback', eligibleLocations: undefined, goalAmount: 0 }],
  [
    { progress_amount_percent: '50.00', reward_amount: '7.50' },
    { progressAmount: 0.5, rewardAmount: 7.5 },
  ],
  [{ eligible_locations: [{ location_id: '12' }] }, { eligibleLocations: [12] }],
  [
    { eligible_locations: [], background_image: '' },
    { eligibleLocations: [], backgroundImage: undefined },
  ],
  [
    { background_image: 'https://a.example/b' },
    { backgroundImage: { uri: 'https://a.example/b' } },
  ],
])('a challenge with %j', (record, expected) => {
  expect(reward(record)).toMatchObject(expected);
});

test('challenges that have moved come with their earlier progress, the completed ones first', () => {
  const at = (id: number | string, percent: number) =>
    reward({ id, progress_amount_percent: percent });
  const moved = useCompletedRewards(
    [at(1, 50), at(2, 75), at(3, 10)],
    [at('4', 90), at(5, 100)],
    [at(1, 50), at(2, 0), at(4, 25)],
  );
  expect(moved).toMatchObject([
    { id: '4', progressAmount: 1, previousProgressAmount: 0.25 },
    { id: 2, progressAmount: 0.75, previousProgressAmount: 0 },
  ]);
});
