// A tab in the forms that other screens know: as a bill, and as an entry of the history.
import { money } from '@/core/money';
import type { Brand, Location } from '@/domain/entities';
import type { Ticket } from '@/store/records/ticket';
import type { TabStatus, Transaction } from '@/store/records/transaction';
import { editionLogo } from '@/ui/enterprises/editionLogo';
import { taxTotal } from '../bill/billParts';
import type { OpenTabTransaction } from '../history/openTabTransaction';

/** The whole running total is due from the member's account. */
export const createTicketFromTab = (tab: OpenTabTransaction): Ticket => ({
  id: tab.id,
  name: tab.code,
  ticketCode: tab.code,
  restaurantId: '',
  isPOSEnabled: true,
  subTotal: tab.amount,
  billTotalAmount: tab.amount,
  billRemaining: tab.amount,
  billRemainingAfter: money(0),
  tipCalculationBase: tab.amount,
  prepaidTips: money(0),
  prepaidAmount: money(0),
  totalDiscountAmount: money(0),
  currentTransaction: { totalAmount: tab.amount, accountAmount: tab.amount, cardAmount: money(0) },
  taxes: tab.taxes,
  combinedTaxAmount: taxTotal(tab.taxes),
  lineItems: tab.lineItems,
  itemOffers: [],
  serviceCharges: tab.serviceCharges,
  dateOpened: tab.createdAt,
});

export function transformTabToTransaction(
  tab: OpenTabTransaction,
  location?: Location,
  brand?: Brand,
): Transaction {
  const [label, pickupLabel] = labelsOf(tab.status);
  return {
    id: tab.id,
    recordType: tab.recordType,
    title: tab.brandName || brand?.name || 'Restaurant',
    label,
    type: 'purchase',
    creditType: 'tab',
    transactionType: 'open_tab',
    amount: tab.amount.add(tab.tip).value,
    payments: [],
    cardCharges: [],
    tip: { amount: tab.tip.value },
    // Its one step is never finished, so the rules for orders take a tab for one in progress.
    order: { pickupTime: tab.createdAt, pickupLabel, status: [{ label: 'Open', finished: false }] },
    enterpriseId: 0,
    groupId: 0,
    brandSlug: location?.brandSlug,
    locationId: tab.locationId,
    locationLabel: location?.name || 'Unknown Location',
    accountType: 'tab',
    header: brand?.header,
    logo: brand?.logo.light || brand?.logo.dark ? brand.logo : editionLogo(),
    date: tab.date,
    createdAt: tab.createdAt,
    refundStatus: 0,
    refunds: [],
    hasPrepaidBonusIncluded: false,
    totalSavings: 0,
    tabStatus: tab.status,
  };
}

function labelsOf(status: TabStatus): [label: string, pickupLabel: string] {
  switch (status) {
    case 'stripe_error_pending_holds':
      return ['Card declined', 'Card Limit Reached'];
    case 'stripe_error_no_holds':
      return ['Card declined', 'Card Declined'];
    case 'closed':
    case 'settling':
      return ['Processing', 'Pending charges'];
    default:
      return ['In progress', 'Tab Open'];
  }
}
