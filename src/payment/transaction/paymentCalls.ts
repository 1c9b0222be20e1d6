// The requests of a payment. They let the client's failures pass as they are, since only the status
// tells a refusal from an unclear end.
import { failureStatus } from '@/core/api/errors';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { now } from '@/core/clock';
import { required } from '@/core/wire';
import {
  fetchStatus,
  isRunning,
  type OperationStatus,
  type PollOptions,
  pollStatus,
  readStatus,
  statusInFailure,
} from '../bill/operationStatus';
import type { PaymentRequest } from './paymentRequest';
import {
  type PaymentOutcomeRecord,
  type PaymentResponse,
  redemptionSuccessToPaymentResponse,
} from './paymentResponse';

export type RedemptionStatus = OperationStatus<PaymentOutcomeRecord> & {
  transaction_id?: number | null;
};

export async function makeSyncPayment(
  request: PaymentRequest,
  signal?: AbortSignal,
): Promise<PaymentResponse> {
  const closedAt = new Date(now());
  const path = '/api/v3/current_user/credits.json';
  const { data } = await SavoraAPI().post<PaymentOutcomeRecord>(path, request, { signal });
  // A reply that tells nothing of a payment doesn't say that there was one.
  required(data.ct_id ?? data.pos_success ?? data.pos_closed);
  return { ...redemptionSuccessToPaymentResponse(data), closedAt };
}

export async function makeAsyncPayment(
  request: PaymentRequest,
  key: string,
  signal?: AbortSignal,
): Promise<RedemptionStatus> {
  if (!key) throw new Error('idempotencyKey is required');
  try {
    const { data } = await SavoraAPI().post<RedemptionStatus>('/api/v6/app/redemptions', request, {
      headers: { 'X-Savora-Idempotency-Key': key },
      signal,
    });
    return readStatus(data);
  } catch (failure) {
    // A key that is in use may be turned down with how its payment stands. That is no refusal.
    const told = statusInFailure<PaymentOutcomeRecord>(failure);
    if (told && (isRunning(told) || told.status === 'success')) return told;
    throw failure;
  }
}

export const fetchRedemptionStatus = (
  key: string,
  signal?: AbortSignal,
): Promise<RedemptionStatus> => fetchStatus('redemptions', key, signal);

/** Only a 4xx ends it early: a server that fails to tell the status may still book the payment. */
export const pollRedemptionStatus = (
  key: string,
  options: PollOptions = {},
): AsyncGenerator<RedemptionStatus, void> =>
  pollStatus('redemptions', key, options, (failure) => (failureStatus(failure) ?? 500) >= 500);
