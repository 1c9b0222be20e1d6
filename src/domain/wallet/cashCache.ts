import { SavoraAPI } from '@/core/api/SavoraAPI';
import { answersInOrder } from '@/core/async';
import { deepEqual } from '@/core/equality';
import { percent } from '@/core/money';
import { sessionGuard } from '@/core/session';
import { entryOf, idOf, numberOf, requiredListOf, textOf } from '@/core/wire';
import { setCashCache } from '@/store/cashSlice';
import type { CashCache, CreditOption, SubscriptionLevel } from '@/store/records/cash';
import { store } from '@/store/store';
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

/** What is on sale for the cash balance. A part that can't be had is left out: the stored one stays. */
export async function getCashCache(): Promise<Partial<CashCache>> {
  const [levels, creditOptions, onboardingCreditOptions, giftOptions] = await Promise.all([
    getSubscriptionTiers(),
    readCreditOptions({}),
    readCreditOptions({ type: 'onboarding' }),
    readCreditOptions({ type: 'gift' }),
  ]);
  return {
    ...levels,
    ...(creditOptions && { creditOptions }),
    ...(onboardingCreditOptions && { onboardingCreditOptions }),
    ...(giftOptions && { giftOptions }),
  };
}

const cashAnswers = answersInOrder();

/** Puts what is on sale now into the store, and gives it. */
export async function refreshCash(): Promise<Partial<CashCache>> {
  const isCurrent = sessionGuard();
  const isNewest = cashAnswers.ask();
  const onSale = await getCashCache();
  const { cash } = store.getState();
  if (isCurrent() && isNewest() && !deepEqual(cash, { ...cash, ...onSale }))
    store.dispatch(setCashCache(onSale));
  return onSale;
}

/** The membership levels on sale, without the free one. Nothing when they can't be had. */
export async function getSubscriptionTiers(): Promise<
  Pick<CashCache, 'welcomeLevel' | 'subscriptionLevels'> | undefined
> {
  try {
    const { data } = await SavoraAPI().get<SubscriptionLevelsReply>('/api/v5/subscription_levels');
    const levels = requiredListOf(data.subscription_levels, transformSubscriptionTier);
    return {
      welcomeLevel: entryOf(data.welcome_level, transformSubscriptionTier),
      subscriptionLevels: levels.filter(({ type }) => type !== 'freemium'),
    };
  } catch {
    return undefined;
  }
}

type OptionFilter = { ids?: number[]; type?: string; code?: string };

/** Credit on sale for the cash balance: the options named by id, else those of the default list. */
export const getCashCreditOptions = async (filter: OptionFilter = {}): Promise<CreditOption[]> =>
  (await readCreditOptions(filter)) ?? [];

async function readCreditOptions({ ids = [], type, code }: OptionFilter) {
  try {
    const params = { code, visibility: type, ids: ids.length ? ids.join() : undefined };
    const { data } = await SavoraAPI().get<CashOffersReply>('/api/v5/savora_cash/offers', {
      params,
    });
    return requiredListOf(data.offers, (offer) => {
      const isWanted = ids.length ? ids.includes(offer.gco_id) : offer.display;
      return isWanted ? toCreditOption(offer) : undefined;
    });
  } catch {
    return undefined;
  }
}

export const transformSubscriptionTier = (record: SubscriptionLevelRecord): SubscriptionLevel => ({
  id: idOf(record.id),
  terms: (textOf(record.terms) ?? '').replaceAll('\n', '\n\n'),
  name: textOf(record.display_name) ?? '',
  type: textOf(record.subscription_type) ?? '',
  title: textOf(record.title) ?? '',
  status: textOf(record.status) ?? '',
  description: textOf(record.description) ?? '',
  badgeLabel: textOf(record.badge_label),
  freeMonthCount: numberOf(record.number_of_free_months) ?? 0,
  minBalance: numberOf(record.min_balance),
  billingInterval: textOf(record.billing_interval) ?? '',
  billingIntervalLabel: textOf(record.billing_interval_label) ?? '',
  billingIntervalSingular: textOf(record.billing_interval_singular) ?? '',
  amountToCharge: numberOf(record.amount_to_charge) ?? 0,
  amountToChargeLabel: labelCharge(record),
  creditBackPercentage: numberOf(record.credit_back_percent) ?? 0,
  creditBackPercentLabel: percent(numberOf(record.credit_back_percent) ?? 0),
  monthlyBonusBalance: numberOf(record.bonus_monthly_savora_pass_balance) ?? 0,
});
