// An order's way from the kitchen to the member, as its entry in the history tells it.
import type { HistoryRecord } from './ledger';

export const PICKUP_STEPS = [
  'Order placed',
  'Preparing your order',
  'Ready for pickup',
  'Picked up',
];
export const DELIVERY_STEPS = [
  'Order placed',
  'Preparing your order',
  'Out for delivery',
  'Delivered',
];

export const steps = (labels: string[], finished: number) =>
  labels.map((label, index) => ({ label, finished: index < finished }));

/** Nothing for an order that has arrived or failed, and for any other entry. */
export function nextStepOf({ order, delivery_request }: HistoryRecord) {
  if (delivery_request?.config?.status === 'failed') return undefined;
  return order?.status?.find(({ finished }) => !finished);
}

const driver_details = { courierName: 'Theo', courierPhoneNumber: '+12125550177' };

/** A courier is found while a delivery is made, takes it at the next step, and hands it over at the last. */
export function finishNextStep(entry: HistoryRecord, time: string) {
  const { order, delivery_request } = entry;
  const step = nextStepOf(entry);
  if (!order?.status || !step) return;
  step.finished = true;
  const left = order.status.filter(({ finished }) => !finished).length;
  const delivery = delivery_request?.config;
  if (!delivery) {
    // Until the order is ready, the label names the time.
    if (left < 2) order.pickup_label = step.label;
  } else if (left === 2)
    Object.assign(delivery, { status: 'assigned', assigned_at: time, driver_details });
  else if (left === 1) Object.assign(delivery, { status: 'picked_up', picked_up_at: time });
  else if (left === 0) Object.assign(delivery, { status: 'delivered', delivered_at: time });
}
