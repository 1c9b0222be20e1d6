import { useEffect, useState } from 'react';
import { useCash } from '@/funds/cash/useCash';
import { type BoughtPlan, settleSeenPlan } from '@/funds/purchase/planChanges';
import { useCardCorrection } from '@/funds/purchase/useCardCorrection';
import { afterSuccess } from '@/funds/runner/afterSuccess';
import type { Success } from '@/funds/runner/moveMoney';
import type { SubscriptionLevel } from '@/store/records/cash';
import { useAlert } from '@/ui/alert/useAlert';
import { joinLabelOf, planOffers } from './planChoices';

type Told = Success<BoughtPlan>['told'];

export type PlanOutcomes = {
  /** The member had no plan, or the free one. */
  onJoined(bought: BoughtPlan, told: Told): void;
  onChanged(bought: BoughtPlan, told: Told): void;
};

/** The member's choice of level and card, what follows from it, and the purchase. */
export function usePlanPage(level: SubscriptionLevel | undefined, outcomes: PlanOutcomes) {
  const cash = useCash({ selectedLevel: level });
  const { currentPlan, tier, paymentMethod } = cash;
  const { withError } = useAlert();
  const onCardNeedsUpdating = useCardCorrection(cash.setPaymentMethod);

  // The purchase changes the plan while the page is still to be seen.
  const [plan] = useState(currentPlan);
  const [joinLabel] = useState(joinLabelOf({ plan, level: tier }));
  useEffect(() => settleSeenPlan(plan), [plan]);

  // It stays true, or the picker would go away with the card that it has just picked.
  const [needsCard, setNeedsCard] = useState(false);
  if (!paymentMethod && !needsCard) setNeedsCard(true);

  async function join() {
    if (!tier) return;
    const tell = currentPlan?.isPaid ? outcomes.onChanged : outcomes.onJoined;
    try {
      const bought = await cash.purchaseSubscription({ onCardNeedsUpdating });
      if (bought) await afterSuccess(() => tell(bought.result, bought.told));
    } catch (failure) {
      withError(failure);
    }
  }

  const isListed = cash.levels.some(({ id }) => id === plan?.id);
  const offers = planOffers({ plan, level: tier, isListed, cardId: paymentMethod?.id, needsCard });
  return { ...offers, cash, joinLabel, join };
}
