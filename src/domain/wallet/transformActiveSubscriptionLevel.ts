import { now } from '@/core/clock';
import { formatLongDate } from '@/core/dates';
import { percent } from '@/core/money';
import { dateOf, numberOf } from '@/core/wire';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { SubscriptionRecord } from './walletRecords';

export function transformActiveSubscriptionLevel(
  record: SubscriptionRecord,
): ActiveSubscriptionLevel {
  const isFree = record.subscription_type === 'freemium';
  const isExpired = record.expired ?? false;
  const isCancelled = record.status === 'canceled' || record.status === 'canceling';
  const creditBack = numberOf(record.credit_back_percent) ?? 0;
  const trialEnd = dateOf(record.trial_expires_at);
  return {
    id: record.subscription_level_id,
    name: record.display_name,
    type: record.subscription_type,
    isValid: record.status === 'active' || (isCancelled && !isExpired),
    isPaidPlan: !isFree,
    earningLabel: `${isFree ? 'Earn up to' : 'Earn'} ${percent(creditBack)}% Back`,
    isPaused: false,
    isExpired,
    isPaid: !isFree,
    isCancelled: isCancelled || isExpired,
    status: record.status,
    badgeLabel: record.badge_label ?? undefined,
    freeMonthCount: record.number_of_free_months ?? undefined,
    autoRenewEnabled: record.auto_renew_enabled ?? undefined,
    trialActive: trialEnd !== undefined && now() < trialEnd.getTime(),
    title: record.title ?? undefined,
    description: record.description ?? undefined,
    stripeSourceId: record.stripe_source_id ?? undefined,
    billingInterval: record.billing_interval ?? undefined,
    billingIntervalLabel: record.billing_interval_label ?? undefined,
    billingIntervalSingular: record.billing_interval_singular ?? undefined,
    amountToCharge: numberOf(record.amount_to_charge) ?? 0,
    amountToChargeLabel: labelCharge(record),
    totalEarnedBonus: numberOf(record.lifetime_credit_back_earned),
    creditBackPercentage: creditBack,
    creditBackPercentLabel: Math.ceil(percent(creditBack)),
    monthlyBonusBalance: numberOf(record.bonus_monthly_savora_pass_balance),
    variableRateExcempt: record.campaign_influenced || !isFree,
    billingSchedule: {
      billingError:
        record.status === 'payment_failed'
          ? 'Unable to charge credit card, select new card'
          : undefined,
      label: labelSchedule(record),
      subscribedSince: record.current_period_start
        ? new Date(record.current_period_start * 1000).toISOString()
        : undefined,
      nextDate: record.next_bill_datetime_utc ?? undefined,
    },
  };
}

type Charge = Pick<SubscriptionRecord, 'amount_to_charge' | 'billing_interval_singular'>;

/** "$9.99 / month", the amount as the server writes it. Empty for a plan that costs nothing. */
export const labelCharge = ({ amount_to_charge, billing_interval_singular }: Charge): string =>
  amount_to_charge ? `$${amount_to_charge} / ${billing_interval_singular}` : '';

function labelSchedule(record: SubscriptionRecord): string {
  const next = dateOf(record.next_bill_datetime_utc);
  if (!next) return record.expired ? 'Expired' : '';
  const verb = record.expired
    ? 'Expired'
    : record.auto_renew_enabled === false
      ? 'Expires'
      : 'Renews';
  return `${verb} ${formatLongDate(next)}`;
}
