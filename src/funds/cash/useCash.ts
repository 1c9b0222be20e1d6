import { useState } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useLoading } from '@/core/hooks/useLoading';
import type { Money } from '@/core/money';
import type { CreditOption, SubscriptionLevel } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { store } from '@/store/store';
import { cashGift, cashGiftPurchase } from '../purchase/cashGifts';
import { cashPurchase } from '../purchase/creditPurchases';
import {
  cancelPlan,
  changePlanCard,
  ensurePlanIsKnown,
  pauseSubscription,
  planCard,
  planPurchase,
  resumeSubscription,
} from '../purchase/planChanges';
import { chosenOption, type PurchaseSteps } from '../purchase/purchaseByCard';
import { usePurchase } from '../purchase/usePurchase';
import { moveMoney } from '../runner/moveMoney';
import { asListed } from './cashOffers';
import type { GiftDeliveryType } from './gift';
import { useCashAccount } from './useCashAccount';

type CashChoices = {
  selectedLevel?: SubscriptionLevel;
  selectedOption?: CreditOption;
  /** In place of the options on sale. */
  options?: CreditOption[];
};

/**
 * The cash account, a page's choices among what is on sale, and the purchases. One that gives nothing has
 * stopped short or was dropped: there is nothing to show then.
 */
export function useCash(choices: CashChoices = {}) {
  const account = useCashAccount(choices.options);
  return { ...account, ...useCashPurchases(choices, account) };
}

function useCashPurchases(
  { selectedLevel, selectedOption }: CashChoices,
  { options, giftOptions, subscriptionLevels }: ReturnType<typeof useCashAccount>,
) {
  const { cash, user } = store.getState();
  const [tier, setTier] = useState(selectedLevel ?? cash.subscriptionLevels[0]);
  const [pressed, setOption] = useState(selectedOption);
  const option = asListed(pressed, [...options, ...giftOptions]);
  const { paymentMethod, setPaymentMethod, purchase, lock } = usePurchase(
    option,
    user.paymentMethods?.find(({ id }) => id === cash.activeSubscriptionLevel?.stripeSourceId),
    subscriptionLevels.find(({ id }) => id === tier?.id)?.amountToCharge,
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
        buy: ({ id }, page) => moveMoney(cashPurchase(chosen, id, campaignName), page),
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
      lock.hold((page) =>
        moveMoney(
          cashGift({ recipient, message, deliveryType, email, dateScheduled }, amount),
          page,
        ),
      ),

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
        buy: ({ id }, page) => moveMoney(cashGiftPurchase(wishes, { ...order, cardId: id }), page),
      });
    },

    async purchaseSubscription(steps?: PurchaseSteps) {
      if (!tier) throw new SavoraError('No subscription was selected');
      const card = planCard(paymentMethod);
      return purchase({
        ...steps,
        card,
        refreshes: true,
        async buy({ id }, page) {
          await ensurePlanIsKnown();
          return moveMoney(planPurchase(tier.id, id), page);
        },
      });
    },

    updatePaymentMethod: (card: PaymentMethod) => whileChanging(() => changePlanCard(card)),
    cancelSubscription: () => whileChanging(cancelPlan),
    pauseSubscription,
    resumeSubscription,
  };
}
