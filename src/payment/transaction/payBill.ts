import { SavoraError } from '@/core/api/errors';
import { type Money, money, toCents } from '@/core/money';
import { findAttempt } from '@/funds/runner/attempts';
import { findEarlierSuccess } from '@/funds/runner/earlierPress';
import { historySearch, readHistory } from '@/funds/runner/historySearch';
import { type Questions, Refusal, RUNNING } from '@/funds/runner/inquiry';
import { type MoneyAction, moveMoney } from '@/funds/runner/moveMoney';
import type { Offer } from '@/store/records/wallet';
import { finalStatus, isRunning } from '../bill/operationStatus';
import type { CheckoutConfig } from './checkoutConfig';
import { checkoutSession } from './checkoutSession';
import {
  fetchRedemptionStatus,
  makeAsyncPayment,
  makeSyncPayment,
  pollRedemptionStatus,
  type RedemptionStatus,
} from './paymentCalls';
import { type PaymentRequest, toPaymentRequest } from './paymentRequest';
import {
  historyEntryToPaymentResponse,
  type PaymentResponse,
  redemptionSuccessToPaymentResponse,
} from './paymentResponse';

export type BillPayment = Pick<MoneyAction<unknown>, 'ensureAsShown'> & {
  config: CheckoutConfig;
  appliedOffer?: Pick<Offer, 'claimId'>;
  presentedRate: number | null;
  /** With an idempotency key, and a status to ask for. */
  isAsync: boolean;
};

/** For a failure that has no words of its own. */
export const NOT_PROCESSED =
  'We could not process your payment right now, please contact your server';

const POLL_INTERVAL = 2000;

/**
 * Pays the bill, unless an earlier attempt at it turns out to have been booked. Gives nothing when
 * the bill is being paid already, or the member has signed out meanwhile.
 */
export const payBill = (payment: BillPayment, page?: AbortSignal) =>
  moveMoney(toAction(payment), page);

/** The success of an earlier attempt at the bill, of which the member hasn't heard yet. */
export const findBillPayment = (payment: BillPayment, signal: AbortSignal) =>
  findEarlierSuccess(toAction(payment), signal);

function toAction(payment: BillPayment): MoneyAction<PaymentResponse> {
  const { config, appliedOffer, presentedRate, isAsync, ensureAsShown } = payment;
  const request = toPaymentRequest(config, appliedOffer, presentedRate);
  const subject = subjectOf(config);
  return {
    subject,
    ensureAsShown,
    newKey: isAsync ? () => checkoutSession.save(config) : undefined,
    async send({ key, signal }) {
      if (!key) return makeSyncPayment(request, signal);
      // The key may be that of an earlier attempt, with another tip or card.
      checkoutSession.saveConfig(key, config);
      const answer = await makeAsyncPayment(request, key, signal);
      return answer.status === 'success' ? outcomeOf(answer) : RUNNING;
    },
    byKey: {
      ...byKey,
      follow(key, signal) {
        // A member who has waited long enough is told later, of the checkout that was saved last.
        if (findAttempt(subject)?.key === key) checkoutSession.saveConfig(key, config);
        return byKey.follow(key, signal);
      },
    },
    byTrace: historySearch(
      { kind: 'bill', locationId: config.locationId },
      amountsInHistory(request, config),
      historyEntryToPaymentResponse,
    ),
    standing: toCents(config.ticket?.billRemaining ?? 0),
    recordId: ({ transactionId }) => transactionId,
  };
}

const byKey = {
  async ask(key: string, signal: AbortSignal) {
    const answer = await fetchRedemptionStatus(key, signal);
    return isRunning(answer) ? RUNNING : outcomeOf(answer);
  },
  async follow(key: string, signal: AbortSignal) {
    const statuses = pollRedemptionStatus(key, { interval: POLL_INTERVAL, signal });
    return outcomeOf(await finalStatus(statuses));
  },
  forget: checkoutSession.clear,
};

/** An earlier attempt may have gone the other way, so both ways of asking are always at hand. */
export const billQuestions: Questions<PaymentResponse> = {
  byKey: { ...byKey, follow: undefined },
  read: readHistory(historyEntryToPaymentResponse),
};

/** A typed bill has no id: its amount tells it from the next one. */
export function subjectOf({ locationId, ticket }: CheckoutConfig): string {
  return ticket?.isPOSEnabled
    ? `bill/${locationId}/${ticket.id}`
    : `typed bill/${locationId}/${toCents(ticket?.billTotalAmount ?? 0)}`;
}

/** The history may count the card-billed charges to the amount, or list them beside the tip. */
function amountsInHistory({ transaction }: PaymentRequest, { ticket }: CheckoutConfig): Money[] {
  const amount = money(transaction.amount);
  return [amount, amount.subtract(ticket?.currentTransaction.cardAmount ?? 0)];
}

function outcomeOf({ status, data, errors, transaction_id }: RedemptionStatus): PaymentResponse {
  if (status === 'success')
    return redemptionSuccessToPaymentResponse({ ct_id: transaction_id, ...data });
  const reason = status === 'failure' ? errors : new Error('Unknown error');
  throw new Refusal(SavoraError.fromUnknown(reason, NOT_PROCESSED));
}
