import { useMemo, useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useLoading } from '@/core/hooks/useLoading';
import type { Money } from '@/core/money';
import { advertisedLocationsCount } from '@/domain/labels';
import { selectSettings, useSelector } from '@/domain/selectors';
import { refreshCash } from '@/domain/wallet/cashCache';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useFeature } from '@/store/features';
import type {
  ActiveSubscriptionLevel,
  CreditOption,
  SubscriptionLevel,
} from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { store } from '@/store/store';
import { buyCashGift, giveCash } from '../purchase/cashGifts';
import { buyCash } from '../purchase/creditPurchases';
import {
  buyPlan,
  cancelPlan,
  changePlanCard,
  ensurePlanIsKnown,
  pauseSubscription,
  planCard,
  resumeSubscription,
} from '../purchase/planChanges';
import { chosenOption, type PurchaseSteps } from '../purchase/purchaseByCard';
import { usePurchase } from '../purchase/usePurchase';
import { CASH_BRANDING } from './cashBranding';
import { asListed, levelsOnOffer, optionsOnOffer } from './cashOffers';
import type { GiftDeliveryType } from './gift';

type CashChoices = {
  selectedLevel?: SubscriptionLevel;
  selectedOption?: CreditOption;
  /** In place of the options on sale. */
  options?: CreditOption[];
};

/** The cash balance in the shape of a restaurant group. */
export type CashGroup = ReturnType<typeof useCash>['group'];

/**
 * The cash balance and the plan, what is on sale for them, and a page's choices among that.
 * A purchase that gives nothing has stopped short or was dropped: there is nothing to show then.
 */
export function useCash(choices: CashChoices = {}) {
  const account = useCashAccount(choices.options);
  const onSale = [...account.options, ...account.giftOptions];
  return { ...account, ...useCashPurchases(choices, onSale) };
}

const none: CreditOption[] = [];

/** What a bill on the card earns at best. Nothing with a plan that has run out or wasn't paid. */
function maxCreditBackLabel(isVariable: boolean, plan?: ActiveSubscriptionLevel) {
  if (plan?.isValid === false) return undefined;
  return isVariable ? 'up to 25%' : `${plan?.creditBackPercentLabel ?? 25}%`;
}

function useCashAccount(given?: CreditOption[]) {
  const cash = useSelector((state) => state.cash);
  const { balance, subscriptionLevels, activeSubscriptionLevel: plan } = cash;
  const country = useSelector((state) => selectSettings(state).country);
  const locationsLength = useSelector(advertisedLocationsCount);
  const { membershipUpsell } = useFeature();
  const { variableRateSupported, currentPlan } = useCashRates();

  // Screens hand these to lists and effects, which start over with each new one.
  const onSale = given ?? cash.creditOptions;
  const options = useMemo(() => optionsOnOffer(onSale, plan), [onSale, plan]);
  const levels = useMemo(() => levelsOnOffer(subscriptionLevels, plan), [subscriptionLevels, plan]);
  const group = useMemo(
    () => ({
      name: 'Savora Cash',
      creditOptions: options,
      balance,
      locationsLength,
      accountTypes: ['cash'],
      header: CASH_BRANDING.header,
      logo: CASH_BRANDING.logo,
    }),
    [options, balance, locationsLength],
  );

  return {
    ...levels,
    group,
    refresh: refreshCash,
    variableRateSupported,
    maxCreditBackLabel: maxCreditBackLabel(variableRateSupported, plan),
    passActive: balance > 0,
    passSupported: country === 'US',
    promoteSubscriptions: membershipUpsell.active || plan?.isPaid === true,
    balance,
    currentPlan,
    subscriptionLevels,
    welcomeLevel: cash.welcomeLevel,
    options,
    giftOptions: given ?? cash.giftOptions ?? none,
    onboardingOptions: cash.onboardingCreditOptions,
    highestOption: options.at(-1),
  };
}

function useCashPurchases({ selectedLevel, selectedOption }: CashChoices, onSale: CreditOption[]) {
  const { cash, user } = store.getState();
  const [tier, setTier] = useState(selectedLevel ?? cash.subscriptionLevels[0]);
  const [pressed, setOption] = useState(selectedOption);
  const option = asListed(pressed, onSale);
  const { paymentMethod, setPaymentMethod, purchase, lock } = usePurchase(
    user.paymentMethods?.find(({ id }) => id === cash.activeSubscriptionLevel?.stripeSourceId),
  );
  const [isChanging, whileChanging] = useLoading();

  return {
    loading: lock.isBusy || isChanging,
    /** A purchase is under way or has been made: the page takes no other. */
    isLocked: lock.isTaken,
    tier,
    setTier,
    option,
    setOption,
    paymentMethod,
    setPaymentMethod,

    async purchaseCreditOption(
      card = paymentMethod,
      { campaignName, ...steps }: PurchaseSteps & { campaignName?: string } = {},
    ) {
      const chosen = chosenOption(option);
      return purchase({
        ...steps,
        card,
        option: chosen,
        keepsCardOnWrongZip: true,
        refreshes: true,
        buy: ({ id }) => buyCash(chosen, id, campaignName),
      });
    },

    sendCashGift: (
      recipient: string,
      message: string,
      amount: Money | number,
      deliveryType?: GiftDeliveryType,
      email?: string,
      dateScheduled?: Date,
    ) =>
      lock.hold(() => giveCash({ recipient, message, deliveryType, email, dateScheduled }, amount)),

    async purchaseCashGift(
      recipient: string,
      message: string,
      deliveryType?: GiftDeliveryType,
      email?: string,
      dateScheduled?: Date,
      keepsBonus = false,
      campaignName?: string,
      steps?: PurchaseSteps,
    ) {
      const wishes = { recipient, message, deliveryType, email, dateScheduled };
      const order = { option: chosenOption(option), keepsBonus, campaignName };
      return purchase({
        ...steps,
        option: order.option,
        buy: ({ id }) => buyCashGift(wishes, { ...order, cardId: id }),
      });
    },

    async purchaseSubscription(steps?: PurchaseSteps) {
      if (!tier) throw new SavoraError('No subscription was selected');
      const card = planCard(paymentMethod);
      return purchase({
        ...steps,
        card,
        refreshes: true,
        async buy({ id }) {
          await ensurePlanIsKnown();
          return buyPlan(tier.id, id);
        },
      });
    },

    updatePaymentMethod: (card: PaymentMethod) => whileChanging(() => changePlanCard(card)),
    cancelSubscription: () => whileChanging(cancelPlan),
    pauseSubscription,
    resumeSubscription,
  };
}
