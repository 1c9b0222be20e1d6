import { money, toCents } from '@/core/money';
import type { Offer } from '@/store/records/wallet';
import { Target } from '@/store/target';
import { cardBilledTotal } from '../bill/billParts';
import type { CheckoutConfig } from './checkoutConfig';

/** The body of a payment, with and without an idempotency key. */
export type PaymentRequest = {
  /** The group's slug. */
  project?: string;
  location_id?: number;
  /** -1 for a typed bill. */
  ticket_id?: number | string;
  ticket_number?: string;
  /** In cents. Its card also pays the card-billed charges. */
  tip: { amount: number; stripe_source_id?: number } | null;
  transaction: {
    offer_claim_id?: number;
    force_overspend?: boolean;
    as_discount: boolean;
    /** In dollars, without the tip. */
    amount?: number;
    /** The dollars of a typed amount that are gratuity. */
    auto_gratuity: number | null;
    charge_stripe_source_id?: number;
    partial_payment: boolean;
    is_expensing: boolean;
  };
  /** The credit-back rate that the member was shown, where it can change. */
  presented_rate: number | null;
  pin?: string;
};

export function toPaymentRequest(
  config: CheckoutConfig,
  appliedOffer: Pick<Offer, 'claimId'> | undefined,
  presentedRate: number | null,
): PaymentRequest {
  const { ticket, partialContribution, paymentMethodId = -1 } = config;
  // The device wallet's entry has a negative id, and is no card that the server knows.
  const cardId = paymentMethodId < 0 ? undefined : paymentMethodId;
  const cardBilled = cardBilledTotal(ticket?.serviceCharges ?? []).value;
  const tip = toCents(config.additionalTipAmount ?? 0);
  const isPartial = typeof partialContribution === 'number';
  return {
    project: config.groupSlug,
    location_id: config.locationId,
    ticket_id: ticket?.id,
    ticket_number: ticket?.ticketCode,
    tip: tip > 0 || cardBilled > 0 ? { amount: tip, stripe_source_id: cardId } : null,
    transaction: {
      offer_claim_id: appliedOffer?.claimId,
      force_overspend: config.ignoreBalance,
      as_discount: Target.current === 'tolvo',
      amount: (isPartial ? money(partialContribution) : ticket?.currentTransaction.totalAmount)
        ?.value,
      auto_gratuity: ticket?.isPOSEnabled === false ? cardBilled : null,
      charge_stripe_source_id: cardId,
      partial_payment: isPartial,
      is_expensing: config.isExpensing ?? false,
    },
    presented_rate: presentedRate,
    pin: config.employeePin || undefined,
  };
}
