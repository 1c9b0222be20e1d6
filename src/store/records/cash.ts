import {
  choice,
  either,
  flag,
  list,
  number,
  optional,
  type RecordOf,
  record,
  type TypeOf,
  text,
} from '@/core/shapes';

export const creditOption = record({
  id: number,
  /** Dollars that the member pays. */
  payAmount: number,
  /** Dollars of credit received, bonus included. */
  creditAmount: number,
  bonusAmount: number,
  /** The bonus in whole percent. */
  bonus: number,
  /** The credit amount before a sale, shown struck through. */
  previousCreditAmount: either(number, choice(null)),
});

export interface CreditOption extends TypeOf<typeof creditOption> {}

const subscriptionLevel = record({
  id: number,
  terms: text,
  name: text,
  type: text,
  title: text,
  status: text,
  description: text,
  badgeLabel: optional(text),
  freeMonthCount: number,
  minBalance: optional(number),
  billingInterval: text,
  billingIntervalLabel: text,
  billingIntervalSingular: text,
  amountToCharge: number,
  amountToChargeLabel: text,
  creditBackPercentage: number,
  creditBackPercentLabel: number,
  monthlyBonusBalance: number,
});

/** A membership level on sale. */
export interface SubscriptionLevel extends TypeOf<typeof subscriptionLevel> {}

export const activeSubscriptionLevel = record({
  id: number,
  name: text,
  type: text,
  isValid: flag,
  isPaidPlan: flag,
  earningLabel: text,
  isPaused: flag,
  isExpired: optional(flag),
  isPaid: flag,
  isCancelled: flag,
  status: text,
  badgeLabel: optional(text),
  freeMonthCount: optional(number),
  autoRenewEnabled: optional(flag),
  trialActive: flag,
  title: optional(text),
  description: optional(text),
  stripeSourceId: optional(number),
  billingInterval: optional(text),
  billingIntervalLabel: optional(text),
  billingIntervalSingular: optional(text),
  amountToCharge: number,
  amountToChargeLabel: text,
  totalEarnedBonus: optional(number),
  /** A fraction: 0.05 is 5 percent. */
  creditBackPercentage: number,
  creditBackPercentLabel: number,
  monthlyBonusBalance: optional(number),
  variableRateExcempt: flag,
  billingSchedule: record({
    billingError: optional(text),
    label: text,
    subscribedSince: optional(text),
    nextDate: optional(text),
  }),
});

/** The member's own membership plan. */
export interface ActiveSubscriptionLevel extends TypeOf<typeof activeSubscriptionLevel> {}

export const cashCacheFields = {
  welcomeLevel: optional(subscriptionLevel),
  subscriptionLevels: list(subscriptionLevel),
  creditOptions: list(creditOption),
  onboardingCreditOptions: optional(list(creditOption)),
  giftOptions: optional(list(creditOption)),
};

export interface CashCache extends RecordOf<typeof cashCacheFields> {}
