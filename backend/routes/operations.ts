import type { OperationStatus } from '@/payment/bill/operationStatus';
import { Refused } from '../books/Refused';

/** Work that goes on after its request. */
export type Operation<Status> = { steps: string[]; end: Status };

/** Each question takes one of the steps. After them comes the end, as often as one asks. */
export function nextStatus({ steps, end }: Operation<OperationStatus<unknown>>) {
  const status = steps.shift();
  const { idempotency_key, operation_id } = end;
  return status ? { status, idempotency_key, operation_id } : end;
}

export const unknownKey = () =>
  new Refused(404, ['Not found', 'We know nothing of this request.', 'not_found']);
