import { SavoraError } from '@/core/api/errors';
import { recordPaymentEvent } from '@/core/events/record';
import { sessionGuard } from '@/core/session';
import { labelConstantsOf } from '@/domain/settingsHooks';
import { payments } from '@/platform/services/payments';
import type { SheetLine } from '@/platform/services/payments.types';
import type { CreditOption } from '@/store/records/cash';
import type { PaymentMethod } from '@/store/records/user';
import { store } from '@/store/store';
import { addCreditCard } from '../cards/cardChanges';
import { fetchAllCreditCards } from '../cards/savedCards';
import { isTestEnvironment, NATIVE_PAY_NAME, useIsNativePaySupported } from './nativePaySupport';
import { type BillToPay, billLines, creditLines, type OrderToPay, orderLines } from './sheetLines';

const unitedStates = { merchantCountryCode: 'US', currencyCode: 'USD' };
const regions: Record<string, typeof unitedStates> = {
  CAN: { merchantCountryCode: 'CA', currencyCode: 'CAD' },
  AUS: { merchantCountryCode: 'AU', currencyCode: 'AUD' },
  NZL: { merchantCountryCode: 'NZ', currencyCode: 'NZD' },
};

const country = () => store.getState().settings.country ?? 'US';

/** Called when the sheet has given its token, before that is saved. */
type OnToken = () => void;

const INCOMPLETE = `Could not complete ${NATIVE_PAY_NAME} transaction`;

/** Whether the wallet's sheet gave no card, as when the member closes it. */
export const isSheetClosed = (failure: unknown) =>
  SavoraError.fromUnknown(failure).message === INCOMPLETE;

/** Shows the wallet's sheet, and saves the card that it gives as the member's default. */
export async function getPaymentMethod(
  lines: SheetLine[],
  onToken?: OnToken,
): Promise<PaymentMethod> {
  const isCurrent = sessionGuard();
  const incomplete = new SavoraError(INCOMPLETE);
  const token = await payments.createWalletToken({
    ...(regions[country()] ?? unitedStates),
    lines,
    merchantName: 'Savora',
    isTestEnvironment: isTestEnvironment(),
  });
  if (!token || !isCurrent()) throw incomplete;
  onToken?.();
  const card = await addCreditCard(token, undefined, true);
  if (!card) throw incomplete;
  fetchAllCreditCards();
  return card;
}

export async function orderTransaction(order: OrderToPay, onToken?: OnToken) {
  const lines = orderLines(order);
  return lines.length > 0 ? getPaymentMethod(lines, onToken) : undefined;
}

export async function checkoutTransaction(bill: BillToPay, onToken?: OnToken) {
  const lines = billLines(bill);
  if (lines.length === 0) return undefined;
  // Ids only: the checkout itself holds the member's card and the staff's pins.
  recordPaymentEvent('bill-checkout', {
    total: lines.at(-1)?.amount,
    transactionBill: lines,
    transaction: { locationId: bill.location?.id, ticketId: bill.ticket?.id },
  });
  return getPaymentMethod(lines, onToken);
}

export function purchaseCredit(option: CreditOption, onToken?: OnToken) {
  const lines = creditLines(option, labelConstantsOf(country()).account);
  recordPaymentEvent('credit-purchase', { creditBill: lines });
  return getPaymentMethod(lines, onToken);
}

/** Apple Pay or Google Pay. Each operation gives a saved card, which then pays like any other. */
export const useNativePay = () => ({
  isSupported: useIsNativePaySupported(),
  orderTransaction,
  getPaymentMethod,
  checkoutTransaction,
  purchaseCredit,
});
