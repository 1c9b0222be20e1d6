import { now } from '@/core/clock';
import type { Transaction } from '@/store/records/transaction';

const DAY = 24 * 60 * 60_000;

/** An order that nothing was heard of for a day is over, whatever its steps say. */
export function isActiveOrder({ order, delivery }: Transaction): boolean {
  const lastHeard = delivery
    ? delivery.failedAtTime || delivery.estimatedDropOffTime
    : order?.pickupTime;
  return now() - Date.parse(lastHeard ?? '') <= DAY;
}

export function isInProgress(transaction: Transaction): boolean {
  const { order, delivery } = transaction;
  if (delivery?.droppedOffTime || delivery?.failedAtTime || delivery?.status === 'failed')
    return false;
  return isActiveOrder(transaction) && order?.status.some(({ finished }) => !finished) === true;
}
