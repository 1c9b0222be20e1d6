// What both tip pages make of a checkout.
import { formatCurrency, money, percent } from '@/core/money';
import type { CheckoutTransaction } from '@/payment/transaction/useTransaction';

export type TipChoices = Pick<
  CheckoutTransaction,
  | 'ticket'
  | 'partialContribution'
  | 'isChangingContribution'
  | 'tipAmount'
  | 'autoGratuity'
  | 'autoGratuityConfig'
  | 'isTipEnabled'
  | 'isPOSEnabled'
  | 'employees'
  | 'employeePin'
>;

/** The card processor takes no smaller charge. */
export const MINIMUM_CARD_CHARGE = 0.51;

export function contributionError({ partialContribution, ticket }: TipChoices) {
  if (partialContribution === undefined) return undefined;
  if (partialContribution <= 0) return 'You must contribute more than $0';
  if (!ticket || partialContribution <= ticket.billRemaining.value) return undefined;
  return `Only ${formatCurrency(ticket.billRemaining)} of this bill is left to pay`;
}

/** The member is asked who gets the tip where there are at least `leastServers` to choose from. */
export function judgeTipStep(choices: TipChoices, leastServers: number) {
  const { ticket, tipAmount, autoGratuity, autoGratuityConfig, isTipEnabled } = choices;
  const cardPart = money(ticket?.currentTransaction.cardAmount);
  const cardTotal = cardPart.add(tipAmount ?? 0).value;
  const isChargeable = cardTotal === 0 || cardTotal >= MINIMUM_CARD_CHARGE;
  const isTipReady = !isTipEnabled || tipAmount === 0 || (tipAmount !== undefined && isChargeable);
  const asksForServer =
    isTipEnabled &&
    isTipReady &&
    cardTotal > 0 &&
    !ticket?.isPOSEnabled &&
    (choices.employees?.count ?? 0) >= leastServers;

  return {
    minTipAmount: money(MINIMUM_CARD_CHARGE).subtract(cardPart).value,
    asksForServer,
    /** The restaurant adds a service charge to every bill, and the member hasn't entered it. */
    lacksServiceCharge:
      !choices.isPOSEnabled &&
      autoGratuityConfig?.enabled === true &&
      !autoGratuityConfig.optional &&
      autoGratuity?.amount.value === 0,
    isComplete:
      isTipReady &&
      !choices.isChangingContribution &&
      !contributionError(choices) &&
      money(autoGratuity?.amount).value <= money(ticket?.billTotalAmount).value &&
      (!asksForServer || Boolean(choices.employeePin)),
  };
}

/** What to ask the member about a tip that looks like a slip of the finger. */
export function tipQuestion({ tipAmount, partialContribution, ticket, autoGratuity }: TipChoices) {
  const bill = money(partialContribution ?? ticket?.billTotalAmount).value;
  const ratio = bill > 0 ? money(tipAmount).divide(bill).value : 0;
  if (ratio <= (bill < 100 ? 1 : 0.35)) return undefined;
  return (
    `You've entered a tip of ${formatCurrency(tipAmount)} which is ${percent(ratio)}% of your total bill` +
    (autoGratuity ? ' including any auto-gratuity' : '') +
    '. If this is intended we appreciate your generosity, but please confirm that this is the correct tip you intended to include.'
  );
}

/** A typed bill's tip goes to the only server there is. */
export function onlyServerOf({ employees, ticket }: TipChoices) {
  if (employees?.count !== 1 || ticket?.isPOSEnabled) return undefined;
  return (employees.location[0] ?? employees.group[0])?.value;
}

/** Only a register can tell what a part of a bill comes to. */
export const canSplit = ({ provider, ticket }: Pick<CheckoutTransaction, 'provider' | 'ticket'>) =>
  Boolean(provider?.isSplitEnabled && ticket?.isPOSEnabled);
