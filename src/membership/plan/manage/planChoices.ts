import type { ActiveSubscriptionLevel, SubscriptionLevel } from '@/store/records/cash';

export type PlanChoices = {
  /** As it was when the page opened. */
  plan?: ActiveSubscriptionLevel;
  /** Absent while the levels can't be had. */
  level?: Pick<SubscriptionLevel, 'id' | 'type'>;
  /** Whether the plan's own level can be chosen on the page. */
  isListed: boolean;
  cardId?: number;
  /** No card paid the plan when the page opened, or the bank has since refused it. */
  needsCard: boolean;
};

export const isTrial = (level: PlanChoices['level']) => level?.type === 'standard_membership';

/** What the page offers for the level and the card that the member has chosen. */
export function planOffers({ plan, level, isListed, cardId, needsCard }: PlanChoices) {
  const hasEnded = plan === undefined || plan.isExpired || plan.isCancelled;
  const joinNeeded = level !== undefined && (hasEnded || level.id !== plan.id);
  const isUnpaid = !hasEnded && plan.billingSchedule.billingError !== undefined;
  const cardPickerShown = level
    ? !isTrial(level) || isUnpaid || (joinNeeded && needsCard)
    : !hasEnded && plan.isPaid;
  const cardDiffers = plan !== undefined && cardId !== undefined && cardId !== plan.stripeSourceId;
  // Also when the last payment was refused: the next one will be tried.
  const renews = !hasEnded && plan.isPaid && plan.autoRenewEnabled !== false;
  return {
    joinNeeded,
    cardPickerShown,
    cardChangeOffered: !joinNeeded && cardDiffers && cardPickerShown,
    cancelOffered: renews && (!joinNeeded || !isListed),
  };
}

export const joinLabelOf = ({ plan, level }: Pick<PlanChoices, 'plan' | 'level'>) =>
  plan && plan.id === level?.id && !plan.isCancelled ? 'Update Billing Cycle' : 'Join Savora Pass';
