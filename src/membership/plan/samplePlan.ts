import { transformActiveSubscriptionLevel } from '@/domain/wallet/transformActiveSubscriptionLevel';
import type { SubscriptionRecord } from '@/domain/wallet/walletRecords';

/** For tests: a paid plan that renews on January 5th, 2025, with card 10. */
export const samplePlan = (changes: Partial<SubscriptionRecord> = {}) =>
  transformActiveSubscriptionLevel({
    subscription_level_id: 2,
    display_name: 'Savora Pass',
    subscription_type: 'paid_membership',
    status: 'active',
    expired: false,
    auto_renew_enabled: true,
    stripe_source_id: 10,
    amount_to_charge: '9.99',
    billing_interval_singular: 'month',
    credit_back_percent: 0.2,
    next_bill_datetime_utc: '2025-01-05T12:00:00',
    ...changes,
  });
