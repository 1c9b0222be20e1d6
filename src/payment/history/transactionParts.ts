// The parts of a history record. Some come with a scanned payment too.
import { DateTime } from 'luxon';
import { dateOf, entryOf, flagOf, idOf, listOf, recordOf, required, textOf } from '@/core/wire';
import type {
  Delivery,
  OrderStep,
  PaymentPart,
  RecordId,
  Refund,
  Tip,
  TransactionGift,
  TransactionOrder,
} from '@/store/records/transaction';
import { amountOf } from '../bill/billParts';
import type {
  DeliveryRecord,
  FeeRecord,
  GiftPartRecord,
  OrderPartRecord,
  PaymentPartRecord,
  RefundRecord,
  TipRecord,
} from './transactionRecord';

type Absent = null | undefined;

export const recordIdOf = (value: unknown): RecordId | undefined =>
  typeof value === 'number' ? value : textOf(value);

export const dollarsOf = (value: unknown): number => amountOf(value).value;

function formatTime(time: unknown, pattern: string): string | undefined {
  const date = dateOf(time);
  return date && DateTime.fromJSDate(date).toFormat(pattern);
}

/** "7:30 PM  3/02/26", in the device's time zone. Nothing for a time that can't be read. */
export const formatRecordDate = (time: unknown) => formatTime(time, 'h:mm a  M/dd/yy');

export const isAboveZero = ({ amount }: PaymentPart) => amount > 0;

export const toPayments = (records: PaymentPartRecord[] | Absent): PaymentPart[] | undefined =>
  Array.isArray(records) ? listOf(records, (part) => toPart(part.type, part)) : undefined;

export const toCardCharges = (records: FeeRecord[] | Absent): PaymentPart[] =>
  listOf(records, (fee) => toPart(fee.fee_type, fee)).filter(isAboveZero);

const toPart = (type: string, { label, amount }: FeeRecord | PaymentPartRecord): PaymentPart => ({
  type: textOf(type) ?? '',
  label: textOf(label) ?? '',
  amount: dollarsOf(amount),
});

export const toTip = (tip: TipRecord): Tip => ({
  amount: dollarsOf(tip.amount),
  employee: textOf(tip.employee),
  method: entryOf(tip.card, (card) => ({
    type: 'CreditCard' as const,
    id: idOf(card.stripe_source_id),
    label: textOf(card.name) ?? '',
    name: textOf(card.name) ?? '',
    expiry: textOf(card.expires) ?? '',
    icon: textOf(card.brand) ?? '',
    isDefault: false,
    createdAt: 0,
  })),
});

export const toGift = (
  gift: GiftPartRecord,
  account: string | undefined,
  groupName: string,
): TransactionGift => ({
  id: idOf(gift.id),
  account,
  recipient: textOf(gift.name),
  message: textOf(gift.message),
  amount: dollarsOf(gift.amount),
  code: textOf(gift.redemption_code),
  groupName,
  claimed: gift.status === 'claimed',
  revoked: gift.status === 'revoked',
});

export const toRefunds = (records: RefundRecord[] | Absent): Refund[] =>
  listOf(records, (refund) => ({
    id: required(recordIdOf(refund.id)),
    amount: dollarsOf(refund.amount),
    date: formatTime(refund.created_at, 'M/dd/yy h:mm a'),
    transactions: listOf(refund.transactions, ({ credit_type, amount }) => ({
      type: textOf(credit_type) ?? '',
      amount: dollarsOf(amount),
    })),
    notice: textOf(refund.notice),
  }));

export const toOrder = (order: OrderPartRecord): TransactionOrder => ({
  pickupTime: textOf(order.pickup_time),
  pickupLabel: textOf(order.pickup_label),
  status: listOf(order.status, ({ label, finished }) => ({
    label: required(textOf(label)),
    finished: flagOf(finished),
  })),
  customer: entryOf(recordOf(order.customer_data), (customer) => ({
    email: textOf(customer.email),
    phone: textOf(customer.phone),
    firstName: textOf(customer.firstName),
    lastName: textOf(customer.lastName),
  })),
});

export const toDelivery = (delivery: DeliveryRecord, steps: OrderStep[]): Delivery => ({
  status: textOf(delivery.status) ?? '',
  address: textOf(delivery.delivery_address)?.replace(', United States', ''),
  deliveryLabel: labelDelivery(delivery, steps),
  deliveryCharge: dollarsOf(delivery.delivery_fee),
  driverDetail: entryOf(recordOf(delivery.driver_details), (driver) => ({
    courierName: textOf(driver.courierName),
    courierPhoneNumber: textOf(driver.courierPhoneNumber),
  })),
  trackingURL: textOf(delivery.tracking_url),
  pickedUpTime: textOf(delivery.picked_up_at),
  failedAtTime: textOf(delivery.failed_at),
  droppedOffTime: textOf(delivery.delivered_at),
  driverAssignedTime: textOf(delivery.assigned_at),
  estimatedDropOffTime: textOf(delivery.drop_off_eta),
});

function labelDelivery(delivery: DeliveryRecord, steps: OrderStep[]): string {
  if (delivery.status === 'failed') return 'Delivery Failed';
  if (textOf(delivery.delivered_at)) return 'Delivered';
  const estimate = formatTime(delivery.drop_off_eta, 'h:mm a');
  if (estimate) return `Drop-off ETA ${estimate}`;
  return steps.findLast(({ finished }) => finished)?.label ?? 'Drop-off soon';
}
