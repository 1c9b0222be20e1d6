import type { Transaction } from '@/store/records/transaction';

/** What the banner says of the orders in progress: there is at least one. */
export function orderTitle(orders: Transaction[], hasLiveTab: boolean): string {
  if (hasLiveTab) return 'Multiple active orders';
  if (orders.length > 1) return `${orders.length} Active orders`;
  const [order] = orders;
  const lastStep = order?.order?.status.findLast(({ finished }) => finished);
  return (order?.delivery && lastStep?.label) || `Your ${order?.title} order is in the works`;
}

export function orderSubtext(orders: Transaction[], time: number): string {
  const [order] = orders;
  if (orders.length > 1) return [...new Set(orders.map(({ title }) => title))].join(', ');
  if (!order?.delivery) return order?.locationLabel ?? '';
  const { deliveryLabel, estimatedDropOffTime = '' } = order.delivery;
  const minutes = Math.trunc((Date.parse(estimatedDropOffTime) - time) / 60_000);
  if (Number.isNaN(minutes)) return deliveryLabel;
  return minutes > 0 ? `${deliveryLabel} • ${minutes} mins` : 'Arriving soon';
}
