import type { ImageSource, ThemedImage } from '@/core/images';
import {
  choice,
  either,
  type Fields,
  flag,
  list,
  number,
  optional,
  record,
  text,
} from '@/core/shapes';
import type { HistoryState } from '../historySlice';
import {
  type Delivery,
  type OrderCustomer,
  type OrderStep,
  type PaymentPart,
  type Refund,
  type Tip,
  type Transaction,
  type TransactionGift,
  type TransactionOrder,
  tabStatuses,
} from '../records/transaction';
import { image } from './image';
import { paidTicket } from './ticket';
import { paymentMethod } from './user';

const recordId = either(number, text);

const paymentPart = record<PaymentPart>({ type: text, label: text, amount: number });

const tip = record<Tip>({
  amount: number,
  employee: optional(text),
  method: optional(paymentMethod),
});

const gift = record<TransactionGift>({
  id: number,
  account: optional(text),
  recipient: optional(text),
  message: optional(text),
  amount: number,
  code: optional(text),
  groupName: text,
  claimed: flag,
  revoked: flag,
});

const customer = record<OrderCustomer>({
  email: optional(text),
  phone: optional(text),
  firstName: optional(text),
  lastName: optional(text),
});

const order = record<TransactionOrder>({
  pickupTime: optional(text),
  pickupLabel: optional(text),
  status: list(record<OrderStep>({ label: text, finished: flag })),
  customer: optional(customer),
});

const delivery = record<Delivery>({
  status: text,
  address: optional(text),
  deliveryLabel: text,
  deliveryCharge: number,
  driverDetail: optional(
    record({ courierName: optional(text), courierPhoneNumber: optional(text) }),
  ),
  trackingURL: optional(text),
  pickedUpTime: optional(text),
  failedAtTime: optional(text),
  droppedOffTime: optional(text),
  driverAssignedTime: optional(text),
  estimatedDropOffTime: optional(text),
});

const refund = record<Refund>({
  id: recordId,
  amount: number,
  date: optional(text),
  transactions: list(record({ type: text, amount: number })),
  notice: optional(text),
});

/** Never one of the app's own files: their numbers differ from one version to the next. */
const picture = (value: unknown): value is ImageSource | undefined => optional(image)(value);

const transaction = record<Transaction>({
  id: recordId,
  recordType: text,
  title: text,
  label: text,
  type: choice('order', 'gift', 'top-up', 'purchase'),
  creditType: optional(text),
  transactionType: optional(text),
  amount: number,
  payments: optional(list(paymentPart)),
  cardCharges: list(paymentPart),
  tip: optional(tip),
  gift: optional(gift),
  ticket: optional(paidTicket),
  order: optional(order),
  delivery: optional(delivery),
  enterpriseId: optional(number),
  groupId: optional(number),
  brandSlug: optional(text),
  locationId: optional(number),
  locationLabel: text,
  accountId: optional(recordId),
  accountType: optional(text),
  header: optional(image),
  logo: record<ThemedImage>({ light: picture, dark: picture }),
  date: optional(text),
  createdAt: text,
  refundStatus: number,
  refunds: list(refund),
  hasPrepaidBonusIncluded: flag,
  totalSavings: number,
  serviceChargeLabel: optional(text),
  creditBackEarned: optional(number),
  tabStatus: optional(choice(...tabStatuses)),
});

export const historyFields: Fields<HistoryState> = {
  transactions: list(transaction),
  lastUpdatedAt: number,
};
