/*
 * Builds four sample reward records for a member, tied to brands of the generated city and dated
 * relative to the given time. The inner helper fills the shared fields; the list at the end adds
 * an id and a title and overrides what differs.
 */
import type { RewardRecord } from '@/funds/offers/reward';
import type { Restaurants } from './city';

const DAY = 86_400_000;

/** A short one, a long one, a bonus and one that is completed. */
export function createChallenges({ brands }: Restaurants, time: number): RewardRecord[] {
  const at = (days: number) => new Date(time + days * DAY).toISOString();

  function challenge(brandSlug: string, visits: number, goal: number, reward: number) {
    // A slug that isn't in the list falls back to the first brand. With no brands at all, the
    // brand fields come out undefined.
    const brand = brands.find(({ slug }) => slug === brandSlug) ?? brands[0];
    return {
      headline: `Dine ${goal} times at ${brand?.name}, get $${reward}`,
      discovery_title: `Earn $${reward} at ${brand?.name}`,
      tile_text: `Visit ${goal} times and earn $${reward}`,
      details:
        'Pay your bill in the app.\nOne visit counts each day.\nThe reward comes with your last visit.',
      project_id: brand?.group_id,
      brand_slug: brand?.slug,
      location_id: null,
      eligible_locations: brand?.location_ids.map((location_id) => ({ location_id })),
      goal_amount: goal,
      progress_label: `${visits} of ${goal} visits`,
      progress_amount_percent: ((100 * visits) / goal).toFixed(2),
      reward_amount: reward.toFixed(2),
      reward_mechanism: 'creditback',
      created_at: at(-18),
      end_date: at(12).slice(0, 10),
      completed_at: visits === goal ? at(-4) : null,
      bonus_reward: false,
      background_image: null,
    };
  }

  // Fields after the spread win, so 7003 replaces the helper's mechanism and bonus flag. Only 7004
  // has visits equal to goal and so gets a completed_at; 7001 shows 2 of 3 as '66.67'.
  return [
    { id: 7001, title: 'Three dinners this month', ...challenge('osteria-lucia', 2, 3, 15) },
    { id: 7002, title: 'The noodle regular', ...challenge('noodle-republic', 4, 15, 40) },
    {
      id: '7003',
      title: 'Two pizza nights',
      ...challenge('ember-pizza', 0, 2, 10),
      reward_mechanism: null,
      bonus_reward: true,
    },
    { id: 7004, title: 'Back for more oysters', ...challenge('blue-heron', 2, 2, 5) },
  ];
}
