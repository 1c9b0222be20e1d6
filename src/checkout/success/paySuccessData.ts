import { type Money, money } from '@/core/money';
import { getLocation } from '@/domain/storeHooks';
import type { Transaction } from '@/store/records/transaction';

export type PaySuccessData = ReturnType<typeof usePaySuccessData>;

/** What the success screen shows of a payment's record. */
export const usePaySuccessData = (response: Transaction) => ({
  ...readPayment(response),
  location: getLocation(response.locationId),
});

export function readPayment(response: Transaction) {
  const { ticket, amount, tip, cardCharges, order, logo, locationLabel, locationId } = response;
  const paid = ticket?.currentTransaction;
  return {
    isVyn: response.brandSlug === 'vyn',
    ticket,
    autoGratuity: ticket?.serviceCharges.find(({ type }) => type === 'gratuity'),
    tipAmount: cardCharges.find(({ type }) => type === 'server_tip')?.amount,
    totalSettled: money(paid?.totalAmount ?? amount).add(tip?.amount ?? 0),
    billTotal: money(paid?.accountAmount ?? amount),
    displayServiceCharges: shownCharges(response),
    isPOSEnabled: ticket?.isPOSEnabled,
    logo,
    locationLabel,
    locationId,
    delivery: response.delivery,
    pickupLabel: order?.pickupLabel,
    pickupTimeISO: order?.pickupTime,
  };
}

function shownCharges({ ticket, cardCharges }: Transaction): { label: string; amount: Money }[] {
  const charges = ticket
    ? ticket.serviceCharges.filter(({ displayCharge }) => displayCharge)
    : cardCharges.filter(({ type }) => type !== 'server_tip');
  return charges
    .map(({ label, amount }) => ({ label, amount: money(amount) }))
    .filter(({ amount }) => amount.value > 0);
}

/** "$10.00 Welcome Offer, $40.00 Visa *4242" */
export const paymentsLine = ({ payments = [] }: Transaction): string =>
  payments.map(({ amount, label }) => `${money(amount).format()} ${label}`).join(', ');
