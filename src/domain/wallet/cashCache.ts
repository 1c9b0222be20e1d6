import { SavoraAPI } from '@/core/api/SavoraAPI';
import { percent } from '@/core/money';
import { numberOf } from '@/core/wire';
import type { CashCache, CreditOption, SubscriptionLevel } from '@/store/records/cash';
import { type CreditOptionRecord, toCreditOption } from './creditOption';
import { labelCharge } from './transformActiveSubscriptionLevel';

/** GET /api/v5/subscription_levels */
export type SubscriptionLevelsReply = {
  welcome_level?: SubscriptionLevelRecord | null;
  subscription_levels: SubscriptionLevelRecord[];
};

/** A membership level on sale. */
export type SubscriptionLevelRecord = {
  id: number;
  terms?: string | null;
  display_name: string;
  /** "standard_membership", "checkout_upsell", "big_balance_upsell", "freemium" or another. */
  subscription_type: string;
  title: string;
  status: string;
  description: string;
  badge_label?: string | null;
  number_of_free_months: number;
  min_balance?: number | string | null;
  billing_interval: string;
  billing_interval_label: string;
  billing_interval_singular: string;
  /** A decimal text, "9.99". */
  amount_to_charge: string;
  /** A fraction: 0.1 is 10 percent. */
  credit_back_percent: number | string;
  bonus_monthly_savora_pass_balance: number | string;
};

/** GET /api/v5/savora_cash/offers */
export type CashOffersReply = { offers: CreditOptionRecord[] };

/** What is on sale for the cash balance. A part that can't be had is empty; the whole never fails. */
export async function getCashCache(): Promise<CashCache> {
  const [levels, creditOptions, onboardingCreditOptions, giftOptions] = await Promise.all([
    getSubscriptionTiers(),
    getCashCreditOptions(),
    getCashCreditOptions({ type: 'onboarding' }),
    getCashCreditOptions({ type: 'gift' }),
  ]);
  return { ...levels, creditOptions, onboardingCreditOptions, giftOptions };
}

/** The membership levels on sale, without the free one. */
export async function getSubscriptionTiers(): Promise<
  Pick<CashCache, 'welcomeLevel' | 'subscriptionLevels'>
> {
  try {
    const { data } = await SavoraAPI().get<SubscriptionLevelsReply>('/api/v5/subscription_levels');
    return {
      welcomeLevel: data.welcome_level ? transformSubscriptionTier(data.welcome_level) : undefined,
      subscriptionLevels: data.subscription_levels
        .filter(({ subscription_type }) => subscription_type !== 'freemium')
        .map(transformSubscriptionTier),
    };
  } catch {
    return { welcomeLevel: undefined, subscriptionLevels: [] };
  }
}

type OptionFilter = { ids?: number[]; type?: string; code?: string };

/** Credit on sale for the cash balance: the options named by id, else those of the default list. */
export async function getCashCreditOptions({
  ids = [],
  type,
  code,
}: OptionFilter = {}): Promise<CreditOption[]> {
  try {
    const params = { code, visibility: type, ids: ids.length ? ids.join() : undefined };
    const { data } = await SavoraAPI().get<CashOffersReply>('/api/v5/savora_cash/offers', {
      params,
    });
    return data.offers
      .filter(({ gco_id, display }) => (ids.length ? ids.includes(gco_id) : display))
      .map(toCreditOption);
  } catch {
    return [];
  }
}

export const transformSubscriptionTier = (record: SubscriptionLevelRecord): SubscriptionLevel => ({
  id: record.id,
  terms: (record.terms ?? '').replaceAll('\n', '\n\n'),
  name: record.display_name,
  type: record.subscription_type,
  title: record.title,
  status: record.status,
  description: record.description,
  badgeLabel: record.badge_label ?? undefined,
  freeMonthCount: record.number_of_free_months,
  minBalance: numberOf(record.min_balance),
  billingInterval: record.billing_interval,
  billingIntervalLabel: record.billing_interval_label,
  billingIntervalSingular: record.billing_interval_singular,
  amountToCharge: numberOf(record.amount_to_charge) ?? 0,
  amountToChargeLabel: labelCharge(record),
  creditBackPercentage: numberOf(record.credit_back_percent) ?? 0,
  creditBackPercentLabel: percent(record.credit_back_percent),
  monthlyBonusBalance: numberOf(record.bonus_monthly_savora_pass_balance) ?? 0,
});
