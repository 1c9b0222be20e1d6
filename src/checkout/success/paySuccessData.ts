import { money, sum } from '@/core/money';
import { getLocation } from '@/domain/storeHooks';
import type { Transaction } from '@/store/records/transaction';

export type PaySuccessData = ReturnType<typeof usePaySuccessData>;

/** What the success screen shows of a payment's record. */
export const usePaySuccessData = (response: Transaction) => ({
  ...readPayment(response),
  location: getLocation(response.locationId),
});

export function readPayment(response: Transaction) {
  const { ticket, order, logo, locationLabel, locationId } = response;
  return {
    isVyn: response.brandSlug === 'vyn',
    ticket,
    autoGratuity: ticket?.serviceCharges.find(({ type }) => type === 'gratuity'),
    ...paidAmounts(response),
    isPOSEnabled: ticket?.isPOSEnabled,
    logo,
    locationLabel,
    locationId,
    delivery: response.delivery,
    pickupLabel: order?.pickupLabel,
    pickupTimeISO: order?.pickupTime,
  };
}

/**
 * What the member has paid, and the rows that add up to it. The bill's own charges are no such rows:
 * others may have paid a part of them, and some are in the bill's total already.
 */
function paidAmounts({ ticket, amount, tip, cardCharges }: Transaction) {
  const tipAmount = cardCharges.find(({ type }) => type === 'server_tip')?.amount ?? tip?.amount;
  const displayServiceCharges = cardCharges
    .filter(({ type }) => type !== 'server_tip')
    .map(({ label, amount }) => ({ label, amount: money(amount) }));
  const charged = sum(displayServiceCharges.map(({ amount }) => amount));
  // The record's amount is apart from the card charges; that of the register's bill includes them.
  const paid = ticket?.currentTransaction?.totalAmount ?? charged.add(amount);
  return {
    tipAmount,
    totalSettled: paid.add(tipAmount ?? 0),
    billTotal: paid.subtract(charged),
    displayServiceCharges,
  };
}

/** "$10.00 Welcome Offer, $40.00 Visa *4242" */
export const paymentsLine = ({ payments = [] }: Transaction): string =>
  payments.map(({ amount, label }) => `${money(amount).format()} ${label}`).join(', ');
