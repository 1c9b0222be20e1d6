import { failureStatus } from '@/core/api/errors';
import { leastServerTime } from '@/core/api/serverTime';
import { now } from '@/core/clock';
import type { News } from '@/core/whenRead';
import { dateOf, recordOf, textOf } from '@/core/wire';
import { selectLocation } from '@/domain/selectors';
import { refreshWallet } from '@/funds/purchase/purchaseByCard';
import { beginAttempt, claimRecord, findAttempt, onceRead } from '@/funds/runner/attempts';
import type { Teller } from '@/funds/runner/untold';
import type { RecordId, Transaction } from '@/store/records/transaction';
import { store } from '@/store/store';
import type { ModalParams } from '@/ui/modals';
import { fetchScanToPayStatus, type ScanToPayRecord } from './scanToPayCalls';
import {
  extractSavingsData,
  placeOf,
  transformQrPayTransaction,
} from './transformQrPayTransaction';

/**
 * Once a code is shown, the register can charge for it, whether or not the app is still there. So it is
 * kept like a request that moves money, until the member has been told. Throws when the device can't keep it.
 */
export const keepCode = (guid: string, locationId: number) =>
  beginAttempt({
    subject: `scan/${guid}`,
    key: guid,
    trace: { kind: 'scan', place: String(locationId), amounts: [] },
    notBefore: leastServerTime(),
    knownIds: [],
  });

/** The member can read of its payment, which is no other attempt's success either. */
export function settleCode(guid: string, paymentId: RecordId, news?: News) {
  const attempt = findAttempt(`scan/${guid}`);
  claimRecord(String(paymentId), attempt);
  if (attempt) onceRead(attempt, news);
}

/** What became of a code whose page has gone. */
export const askForCode: Teller = async ({ key = '', trace }) => {
  let scan: ScanToPayRecord | undefined;
  try {
    scan = recordOf((await fetchScanToPayStatus(key))?.transaction);
  } catch (failure) {
    return failureStatus(failure) === 404 ? 'not booked' : 'unknown';
  }
  if (scan?.status !== 'settled') return scan?.status === 'open' ? 'unknown' : 'not booked';
  const paid = scan;
  return {
    recordId: textOf(paid.id),
    tell({ forceOpenModal }) {
      refreshWallet();
      const location = selectLocation(store.getState(), Number(trace?.place));
      const brandName = location?.getBrand()?.name || location?.name || 'Checkout';
      const response = transformQrPayTransaction(paid, placeOf(brandName, location));
      const savings = extractSavingsData(paid).savingsAmount;
      return forceOpenModal('PaySuccess', {
        ...scanSuccessParams(response, savings.value),
        closedAt: dateOf(paid.created_at) ?? new Date(now()),
      });
    },
  };
};

/** What "PaySuccess" is opened with. The register itself has closed the bill. */
export const scanSuccessParams = (
  response: Transaction,
  totalSavings: number,
): ModalParams['PaySuccess'] => ({
  type: 'checkout',
  checkoutType: 'qr_pay',
  transactionId: response.id,
  closedAt: new Date(now()),
  posClosed: true,
  response,
  hasPrepaidBonusIncluded: false,
  totalSavings,
});
