// Where the register isn't connected, the member types the amount and the app makes the bill.
import { type Money, money } from '@/core/money';
import type { ServiceCharge, Ticket } from '@/store/records/ticket';
import { cardBilledTotal } from './billParts';
import type { AutoGratuity, PaymentProvider } from './paymentProvider';

/**
 * The bill counts as paid in full by this one payment: all of the amount remains before it and
 * nothing after. An enabled gratuity goes into serviceCharges even when it isn't displayed, which
 * gives withAutoGratuity an entry to replace.
 */
export function generateLegacyTicket(
  amount: Money | number,
  provider?: Pick<PaymentProvider, 'autograt'>,
): Ticket {
  const total = money(amount);
  const gratuity = provider?.autograt?.enabled ? gratuityIn(total, provider.autograt) : undefined;
  const serviceCharges = gratuity ? [gratuity] : [];
  return {
    id: -1,
    ticketCode: '',
    isPOSEnabled: false,
    subTotal: total,
    billTotalAmount: total,
    billRemaining: total,
    billRemainingAfter: money(0),
    tipCalculationBase: total,
    prepaidTips: money(0),
    prepaidAmount: money(0),
    currentTransaction: amountsOf(total, gratuity, serviceCharges),
    taxes: [],
    combinedTaxAmount: money(0),
    itemOffers: [],
    serviceCharges,
  };
}

/** The typed bill with its automatic gratuity shown, hidden or of another amount. */
export function withAutoGratuity(ticket: Ticket, gratuity: ServiceCharge): Ticket {
  // This replaces a gratuity but never adds one, so the ticket must already hold it.
  const serviceCharges = ticket.serviceCharges.map((charge) =>
    charge.type === 'gratuity' ? gratuity : charge,
  );
  // Starts from the typed total and not from the last split, so repeated changes don't add up.
  const currentTransaction = amountsOf(ticket.billTotalAmount, gratuity, serviceCharges);
  return { ...ticket, serviceCharges, currentTransaction };
}

/** The typed amount includes the gratuity, and perhaps tax on top of that. */
function gratuityIn(total: Money, settings: AutoGratuity): ServiceCharge {
  // Tax comes off first because it was charged on the gratuity too. With tax 0.1 and gratuity 0.2,
  // 132 becomes 120, then 100, and the gratuity is 20.
  const beforeTax = total.divide(1 + (settings.taxed ? (settings.taxPercent ?? 0) : 0));
  const base = beforeTax.divide(1 + (settings.percent ?? 0));
  const amount = settings.calculate ? beforeTax.subtract(base) : money(0);
  return {
    type: 'gratuity',
    label: 'Auto Gratuity',
    total: amount,
    amount,
    remaining: money(0),
    billCard: true,
    displayCharge: settings.optional === false,
    nativePayOnly: false,
  };
}

/**
 * Splits the total without changing it: a displayed gratuity of 20 in 132 gives 112 and 20 for the
 * card, a hidden one 132 and 0.
 */
function amountsOf(total: Money, gratuity: ServiceCharge | undefined, charges: ServiceCharge[]) {
  const accountAmount = gratuity?.displayCharge ? total.subtract(gratuity.amount) : total;
  const cardAmount = cardBilledTotal(charges);
  return { totalAmount: accountAmount.add(cardAmount), accountAmount, cardAmount };
}
