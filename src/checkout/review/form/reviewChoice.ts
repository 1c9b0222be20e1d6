// What the member has chosen on the review form, and what follows from it.
import type { Payable } from '@/payment/transaction/payable';

export const NO_REWARD = 'none';

export type ReviewChoice = {
  /** An offer's id. Not its place in the list: that changes with the bill. */
  reward?: number | typeof NO_REWARD;
  usesBalance?: boolean;
};

export type ReviewedBill = Pick<
  Payable,
  | 'validOffers'
  | 'appliedOffer'
  | 'isExpensing'
  | 'balanceAmountAvailable'
  | 'balanceAmountNeeded'
  | 'totalCardCharges'
  | 'creditBackSupported'
>;

type Form = {
  /** The balance is one of the rewards, and no question of its own. */
  balanceAsReward: boolean;
  hasCards: boolean;
};

/** A reward that the bill no longer takes is to be chosen anew, and so is the balance after it. */
export function standingChoice(
  choice: ReviewChoice,
  { appliedOffer }: Pick<Payable, 'appliedOffer'>,
): ReviewChoice {
  return typeof choice.reward === 'number' && choice.reward !== appliedOffer?.id ? {} : choice;
}

/** The form asks one thing after the other: the reward, the balance, the card. */
export function reviewSteps(choice: ReviewChoice, bill: ReviewedBill, form: Form) {
  const { balanceAsReward, hasCards } = form;
  const hasBalance = bill.balanceAmountAvailable.value > 0;
  const hasValidOffer = bill.validOffers.length > 0;
  const needsCard = bill.totalCardCharges.value > 0;

  const hasRewardToChoose = hasValidOffer || (balanceAsReward && hasBalance);
  const isChosen = choice.reward !== undefined || (balanceAsReward && choice.usesBalance === true);
  const isRewardSettled = isChosen || bill.isExpensing === true || !hasRewardToChoose;

  const asksForBalance =
    !balanceAsReward && hasBalance && bill.balanceAmountNeeded.value > 0 && !bill.isExpensing;
  const isSettled = isRewardSettled && (!asksForBalance || choice.usesBalance !== undefined);
  const readyForPaymentButton = isSettled && (!needsCard || hasCards);

  return {
    hasRewardToChoose,
    showBalanceSection: isRewardSettled && asksForBalance,
    showPaymentSection: isSettled && needsCard,
    readyForPaymentButton,
    shouldShowCreditBackAmount: readyForPaymentButton && bill.creditBackSupported,
  };
}
