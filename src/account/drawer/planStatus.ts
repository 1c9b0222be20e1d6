import { DateTime } from 'luxon';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';

export type PlanState = Pick<
  ActiveSubscriptionLevel,
  'isExpired' | 'isCancelled' | 'trialActive' | 'isPaid'
> & { billingSchedule: { nextDate?: string } };

/** From so many days on, the time that is left is told in months. */
const MANY_DAYS = 60;

/** The line below the plan's name in the menu. Days and months are counted by the calendar. */
export function planStatus(plan: PlanState | undefined, today: DateTime): string {
  if (plan?.isExpired) return 'Expired';
  const isEnding = plan?.isCancelled || plan?.trialActive;
  const end = DateTime.fromISO(plan?.billingSchedule.nextDate ?? '', { zone: today.zone });
  if (!isEnding || !end.isValid) return plan?.isPaid ? 'Subscribed' : 'Upgrade for better Rewards';

  const count = (unit: 'day' | 'month') =>
    Math.round(end.startOf(unit).diff(today.startOf(unit), unit).get(unit));
  return count('day') < MANY_DAYS
    ? `Expires in ${Math.max(count('day'), 0)} days`
    : `Expires in ${count('month')} months`;
}
