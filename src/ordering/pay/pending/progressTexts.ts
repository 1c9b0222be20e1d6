import { DateTime } from 'luxon';
import type { Delivery, OrderStep } from '@/store/records/transaction';

export const currentStepLabel = (steps: OrderStep[]) =>
  steps.findLast(({ finished }) => finished)?.label ?? 'Order received';

/** Nothing once it has arrived. */
export function driverLine({ status, droppedOffTime, driverAssignedTime }: Delivery) {
  if (droppedOffTime) return undefined;
  if (status === 'failed') return 'You will be refunded for this order';
  return driverAssignedTime
    ? 'Your driver has been assigned.'
    : 'Your driver will be assigned shortly.';
}

const shortTime = (time: string) => DateTime.fromISO(time).toFormat('h:mm a');

export function dropOffLabel(delivery: Delivery, time: number): string {
  const { status, failedAtTime, droppedOffTime, estimatedDropOffTime = '' } = delivery;
  if (failedAtTime) return `Delivery failed at ${shortTime(failedAtTime)}`;
  if (status === 'failed') return 'Delivery Failed';
  if (droppedOffTime) return `Delivered at ${shortTime(droppedOffTime)}`;
  const minutes = Math.floor((Date.parse(estimatedDropOffTime) - time) / 60_000);
  return minutes >= 1 ? `Drop-off ETA ${minutes} min` : 'Drop-off soon';
}
