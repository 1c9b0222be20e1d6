import type { ActiveSubscriptionLevel, SubscriptionLevel } from '@/store/records/cash';

export type PlanChoices = {
  /** As it was when the page opened. */
  plan?: ActiveSubscriptionLevel;
  level?: Pick<SubscriptionLevel, 'id' | 'type'>;
  cardId?: number;
  /** No card paid the plan when the page opened, or the bank has since refused it. */
  needsCard: boolean;
};

export const isTrial = (level: PlanChoices['level']) => level?.type === 'standard_membership';

/** What the page offers for the level and the card that the member has chosen. */
export function planOffers({ plan, level, cardId, needsCard }: PlanChoices) {
  const levelChanged = level?.id !== plan?.id;
  const joinNeeded = levelChanged || Boolean(plan?.isExpired || plan?.isCancelled);
  const cardPickerShown = !isTrial(level) || (joinNeeded && needsCard);
  const cardDiffers = plan !== undefined && cardId !== undefined && cardId !== plan.stripeSourceId;
  const renews = Boolean(plan?.isPaid && plan.isValid && plan.autoRenewEnabled);
  return {
    joinNeeded,
    cardPickerShown,
    cardChangeOffered: !joinNeeded && cardDiffers && cardPickerShown,
    cancelOffered: !joinNeeded && renews,
  };
}

export const joinLabelOf = ({ plan, level }: Pick<PlanChoices, 'plan' | 'level'>) =>
  plan && plan.id === level?.id && !plan.isCancelled ? 'Update Billing Cycle' : 'Join Savora Pass';
