import { now } from '@/core/clock';
import { formatLongDate } from '@/core/dates';
import { percent } from '@/core/money';
import { dateOf, flagOf, idOf, numberOf, oneOf, textOf } from '@/core/wire';
import type { ActiveSubscriptionLevel } from '@/store/records/cash';
import type { SubscriptionRecord } from './walletRecords';

export function transformActiveSubscriptionLevel(
  record: SubscriptionRecord,
): ActiveSubscriptionLevel {
  const isFree = record.subscription_type === 'freemium';
  const isExpired = oneOf(record.expired, [true, false]);
  const isCancelled = record.status === 'canceled' || record.status === 'canceling';
  const creditBack = numberOf(record.credit_back_percent) ?? 0;
  const periodStart = numberOf(record.current_period_start);
  const trialEnd = dateOf(record.trial_expires_at);
  return {
    id: idOf(record.subscription_level_id),
    name: textOf(record.display_name) ?? '',
    type: textOf(record.subscription_type) ?? '',
    isValid: record.status === 'active' || (isCancelled && !isExpired),
    isPaidPlan: !isFree,
    earningLabel: `${isFree ? 'Earn up to' : 'Earn'} ${percent(creditBack)}% Back`,
    isPaused: false,
    isExpired,
    isPaid: !isFree,
    isCancelled: isCancelled || isExpired === true,
    status: textOf(record.status) ?? '',
    badgeLabel: textOf(record.badge_label),
    freeMonthCount: numberOf(record.number_of_free_months),
    autoRenewEnabled: oneOf(record.auto_renew_enabled, [true, false]),
    trialActive: trialEnd !== undefined && now() < trialEnd.getTime(),
    title: textOf(record.title),
    description: textOf(record.description),
    stripeSourceId: numberOf(record.stripe_source_id),
    billingInterval: textOf(record.billing_interval),
    billingIntervalLabel: textOf(record.billing_interval_label),
    billingIntervalSingular: textOf(record.billing_interval_singular),
    amountToCharge: numberOf(record.amount_to_charge) ?? 0,
    amountToChargeLabel: labelCharge(record),
    totalEarnedBonus: numberOf(record.lifetime_credit_back_earned),
    creditBackPercentage: creditBack,
    creditBackPercentLabel: Math.ceil(percent(creditBack)),
    monthlyBonusBalance: numberOf(record.bonus_monthly_savora_pass_balance),
    variableRateExcempt: flagOf(record.campaign_influenced) || !isFree,
    billingSchedule: {
      billingError:
        record.status === 'payment_failed'
          ? 'Unable to charge credit card, select new card'
          : undefined,
      label: labelSchedule(record),
      subscribedSince: periodStart ? new Date(periodStart * 1000).toISOString() : undefined,
      nextDate: textOf(record.next_bill_datetime_utc),
    },
  };
}

type Charge = Pick<SubscriptionRecord, 'amount_to_charge' | 'billing_interval_singular'>;

/** "$9.99 / month", the amount as the server writes it. Empty for a plan that costs nothing. */
export function labelCharge({
  amount_to_charge: amount,
  billing_interval_singular,
}: Charge): string {
  if (!amount || numberOf(amount) === undefined) return '';
  const interval = textOf(billing_interval_singular);
  return interval ? `$${amount} / ${interval}` : `$${amount}`;
}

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
