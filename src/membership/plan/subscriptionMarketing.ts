import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { type Money, money } from '@/core/money';
import { transformActiveSubscriptionLevel } from '@/domain/wallet/transformActiveSubscriptionLevel';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import type { PlanBody, PlanReply } from '@/funds/purchase/planChanges';
import { refreshWallet } from '@/funds/purchase/purchaseByCard';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';
import { useFeature } from '@/store/features';
import type { SubscriptionLevel } from '@/store/records/cash';
import { useModal } from '@/ui/modals/useModal';

type Overspend = Pick<CheckoutTransaction, 'overspendAmount'>;
type OnLevelSelected = (level: SubscriptionLevel) => void;

declare module '@/ui/modals' {
  interface ModalParams {
    /** Optional: no view is registered for it. */
    SubscriptionPrompt?: { transaction: Overspend; onLevelSelected?: OnLevelSelected };
  }
}

const PROMPT_TIME_KEY = 'marketing.pass-subscription-prompt';
const LEAST_OVERSPEND = 50;

/** The small ways in which the app promotes the paid plan. */
export function useSubscriptionMarketing() {
  const { currentPlan, welcomeLevel } = useCashAccount();
  const { membership } = useFeature();
  const { config, isOpen, openModal } = useModal();

  function openOnce(name: 'ExpensingOverlay' | 'MembershipInfo') {
    if (!isOpen(name)) openModal(name);
  }

  return {
    showExpenseInfo: () => openOnce('ExpensingOverlay'),
    showMembershipInfo: () => openOnce('MembershipInfo'),

    /** The level that is given as a welcome. It is free, so no card goes with it. */
    async requestWelcomeMembership() {
      if (!welcomeLevel) return undefined;
      const body: PlanBody = { subscription_level_id: welcomeLevel.id };
      const { data } = await (currentPlan && !currentPlan.isExpired
        ? SavoraAPI().patch<PlanReply>('/api/v5/current_user/subscription', body)
        : SavoraAPI().post<PlanReply>('/api/v5/current_user/subscriptions', body));
      await refreshWallet();
      return transformActiveSubscriptionLevel(data.subscription);
    },

    requestOverspendUpsellPrompt(transaction: Overspend, onLevelSelected?: OnLevelSelected) {
      if (!membership.active || currentPlan?.isValid) return;
      if (transaction.overspendAmount.value < LEAST_OVERSPEND) return;
      // A refused name would be reported as a fault, and hold up the checkout's own next modal.
      if (Object.hasOwn(config, 'SubscriptionPrompt'))
        openModal('SubscriptionPrompt', { transaction, onLevelSelected });
      defaultMMKVInstance.set(PROMPT_TIME_KEY, now());
    },
  };
}

/** About a fifth of a bill, as a round amount. */
export function calculateSubscriptionDiscount(amount: Money): Money {
  if (amount.value < 75) return money(0);
  const step = amount.value < 250 ? 5 : 10;
  const rounded = Math.round(amount.multiply(0.2).value / step) * step;
  return money(Math.min(rounded, amount.value < 500 ? 40 : 200));
}
