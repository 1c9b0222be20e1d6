/*
 * Words a balance as a treat and as a sentence about where to spend it.
 */
import type { Money } from '@/core/money';

/**
 * Has to stay in rising order, since the first match wins: 5.01 passes over 5 and stops at 20.
 */
const treats = [
  { upTo: 5, label: 'free coffee' },
  { upTo: 20, label: 'free appetizer' },
  { upTo: 50, label: 'free entree' },
  { upTo: 150, label: 'free dinner' },
  { upTo: Number.POSITIVE_INFINITY, label: 'night out' },
];

const LONGEST_SUBTITLE = 50;

/** What so many dollars buy. Less than one buys nothing. */
export const getRewardLabel = (amount: number): string | undefined =>
  amount < 1 ? undefined : treats.find(({ upTo }) => amount <= upTo)?.label;

export function rewardSubtitle(balance: Money, locationCount: number): string {
  const start = `Spend your ${balance.format()} at ${locationCount.toLocaleString()}+`;
  const long = `${start} highly-rated Savora locations`;
  // The shorter wording isn't measured in turn.
  return long.length <= LONGEST_SUBTITLE ? long : `${start} Savora locations`;
}
