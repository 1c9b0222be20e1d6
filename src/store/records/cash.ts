export type CreditOption = {
  id: number;
  /** Dollars that the member pays. */
  payAmount: number;
  /** Dollars of credit received, bonus included. */
  creditAmount: number;
  bonusAmount: number;
  /** The bonus in whole percent. */
  bonus: number;
  /** The credit amount before a sale, shown struck through. */
  previousCreditAmount: number | null;
};

/** A membership level on sale. */
export type SubscriptionLevel = {
  id: number;
  terms: string;
  name: string;
  type: string;
  title: string;
  status: string;
  description: string;
  badgeLabel?: string;
  freeMonthCount: number;
  minBalance?: number;
  billingInterval: string;
  billingIntervalLabel: string;
  billingIntervalSingular: string;
  amountToCharge: number;
  amountToChargeLabel: string;
  creditBackPercentage: number;
  creditBackPercentLabel: number;
  monthlyBonusBalance: number;
};

/** The member's own membership plan. */
export type ActiveSubscriptionLevel = {
  id: number;
  name: string;
  type: string;
  isValid: boolean;
  isPaidPlan: boolean;
  earningLabel: string;
  isPaused: boolean;
  isExpired: boolean;
  isPaid: boolean;
  isCancelled: boolean;
  status: string;
  badgeLabel?: string;
  freeMonthCount?: number;
  autoRenewEnabled?: boolean;
  trialActive: boolean;
  title?: string;
  description?: string;
  stripeSourceId?: number;
  billingInterval?: string;
  billingIntervalLabel?: string;
  billingIntervalSingular?: string;
  amountToCharge: number;
  amountToChargeLabel: string;
  totalEarnedBonus?: number;
  /** A fraction: 0.05 is 5 percent. */
  creditBackPercentage: number;
  creditBackPercentLabel: number;
  monthlyBonusBalance?: number;
  variableRateExcempt: boolean;
  billingSchedule: {
    billingError?: string;
    label: string;
    subscribedSince?: string;
    nextDate?: string;
  };
};

export type CashCache = {
  welcomeLevel?: SubscriptionLevel;
  subscriptionLevels: SubscriptionLevel[];
  creditOptions: CreditOption[];
  onboardingCreditOptions?: CreditOption[];
  giftOptions?: CreditOption[];
};
