import { getCurrentPlan } from '@/domain/wallet/creditBack';
import { ensurePlanIsKnown } from '@/funds/purchase/planChanges';
import { paysPlan } from './cardRules';

/** Whether the card pays the member's plan. Asks first where that is unknown, and fails without an answer. */
export async function isCardInUse(cardId: number): Promise<boolean> {
  await ensurePlanIsKnown();
  return paysPlan(cardId, getCurrentPlan());
}
