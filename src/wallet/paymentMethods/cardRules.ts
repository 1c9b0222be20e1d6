import type { DateTime } from 'luxon';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';

/** A card pays through the last day of its month. */
export function isExpired({ expiry }: Pick<PaymentMethod, 'expiry'>, today: DateTime): boolean {
  const [, month, year] = /^(\d\d?)\/(\d\d)$/.exec(expiry) ?? [];
  if (!month || !year) return false;
  const monthsLeft = 12 * (Number(year) - (today.year % 100)) + Number(month) - today.month;
  return monthsLeft < 0;
}

type Plan = Pick<ActiveSubscriptionLevel, 'isPaid' | 'isCancelled' | 'stripeSourceId'>;

export const paysPlan = (cardId: number, plan: Plan | undefined) =>
  plan?.isPaid === true && !plan.isCancelled && plan.stripeSourceId === cardId;
