import { formatLongDate } from '@/core/dates';
import { dateOf } from '@/core/wire';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';

type Plan = ActiveSubscriptionLevel | undefined;

const UPDATE_BILLING = 'Update Billing Info';

function nextDateOf({ billingSchedule }: ActiveSubscriptionLevel): string {
  const date = dateOf(billingSchedule.nextDate);
  return date ? formatLongDate(date) : '';
}

export const hasCard = (plan: Plan) => plan?.stripeSourceId !== undefined;

export function billingLineOf(plan: Plan): string {
  if (!plan) return '';
  if (plan.billingSchedule.billingError) return UPDATE_BILLING;
  const date = nextDateOf(plan);
  if (plan.isExpired) return `Membership expired ${date}`;
  if (plan.isCancelled) return `Membership expiring ${date}`;
  if (plan.autoRenewEnabled === false || (plan.trialActive && !hasCard(plan)))
    return `Trial expiring ${date}`;
  return [plan.amountToChargeLabel, plan.billingSchedule.label].filter(Boolean).join(' • ');
}

/** Nothing will be charged, so the plan is over or soon will be. */
export const isRunningOut = (plan: Plan) =>
  !hasCard(plan) || plan?.isExpired || plan?.autoRenewEnabled === false;

export function renewalLabelOf(plan: Plan): string {
  if (!plan) return '';
  if (plan.isCancelled && !plan.isExpired) return `Active until ${nextDateOf(plan)}`;
  return plan.trialActive ? `Trial expires ${nextDateOf(plan)}` : plan.billingSchedule.label;
}

export const pillStatusOf = (plan: Plan) => (plan?.isExpired ? 'canceled' : plan?.status);

/** What the member can do about the plan. One that is cancelled and still runs has nothing to change. */
export function buttonLabelOf(plan: Plan): string | undefined {
  if (plan && !plan.isCancelled) return 'Manage membership';
  return pillStatusOf(plan) === 'canceled' ? 'Join Savora Pass' : undefined;
}

/** The word for a status, and what stands beside it. */
export function pillTexts(status: string | undefined, renewalLabel: string) {
  switch (status) {
    case 'active':
      return { word: 'Active', detail: renewalLabel };
    case 'payment_failed':
      return { word: 'Cancelled', detail: UPDATE_BILLING };
    case 'canceling':
      return { word: 'Cancelled', detail: renewalLabel };
    case 'canceled':
      return { word: 'Expired', detail: '' };
    default:
      return { word: 'Expired', detail: renewalLabel };
  }
}
