import { type ImageSource, remoteImage } from '@/core/images';
import {
  choice,
  either,
  flag,
  list,
  number,
  optional,
  partial,
  record,
  type Shape,
  type TypeOf,
  text,
} from '@/core/shapes';
import { ticketFields } from './ticket';
import { paymentMethod } from './user';

export const recordId = either(number, text);

/** A number or a text, as the server sent it. */
export type RecordId = TypeOf<typeof recordId>;

export const tabStatuses = [
  /** Asked for by the member, and not yet taken up by the staff. */
  'created',
  'open',
  /** Closed by the staff; the charges are still to come. */
  'closed',
  'settling',
  'settled',
  /** The card was declined: the member has to link another. */
  'stripe_error_no_holds',
  /** The card's limit is reached: the member has to close the tab with the staff. */
  'stripe_error_pending_holds',
] as const;

export type TabStatus = (typeof tabStatuses)[number];

const paymentPart = record({ type: text, label: text, amount: number });

/** A part of what was paid: "offer", "discount", "overspend" (by card), a tip, a fee. */
export interface PaymentPart extends TypeOf<typeof paymentPart> {}

const gift = record({
  id: number,
  /** The slug of the group whose credit it is, or "pass" for cash. */
  account: optional(text),
  recipient: optional(text),
  message: optional(text),
  amount: number,
  code: optional(text),
  groupName: text,
  claimed: flag,
  revoked: flag,
});

export interface TransactionGift extends TypeOf<typeof gift> {}

const tip = record({
  amount: number,
  employee: optional(text),
  method: optional(paymentMethod),
});

export interface Tip extends TypeOf<typeof tip> {}

const { taxes, combinedTaxAmount, serviceCharges } = ticketFields;

const paidTicket = record({
  ...partial(ticketFields),
  taxes,
  combinedTaxAmount,
  serviceCharges,
});

/** Of a bill that was paid by scan, only the lines, taxes and charges are known. */
export interface PaidTicket extends TypeOf<typeof paidTicket> {}

const orderStep = record({ label: text, finished: flag });

export interface OrderStep extends TypeOf<typeof orderStep> {}

const customer = record({
  email: optional(text),
  phone: optional(text),
  firstName: optional(text),
  lastName: optional(text),
});

export interface OrderCustomer extends TypeOf<typeof customer> {}

const order = record({
  pickupTime: optional(text),
  pickupLabel: optional(text),
  status: list(orderStep),
  customer: optional(customer),
});

export interface TransactionOrder extends TypeOf<typeof order> {}

const delivery = record({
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

export interface Delivery extends TypeOf<typeof delivery> {}

const refund = record({
  id: recordId,
  amount: number,
  date: optional(text),
  transactions: list(record({ type: text, amount: number })),
  notice: optional(text),
});

export interface Refund extends TypeOf<typeof refund> {}

/** Never one of the app's own files: their numbers differ from one version to the next. */
const picture: Shape<ImageSource | undefined> = optional(remoteImage);

export const transaction = record({
  /** Names the record together with `recordType`. */
  id: recordId,
  /** "credit", or "inbound_payment" for a tab. */
  recordType: text,
  /** The restaurant's name, as a rule. */
  title: text,
  label: text,
  type: choice('order', 'gift', 'top-up', 'purchase'),
  /** The server's finer kind, such as "gifted", "paid" or "refund". */
  creditType: optional(text),
  /** "debit" for a charge to the member, "open_tab" for a tab. */
  transactionType: optional(text),
  /** Apart from the card charges. */
  amount: number,
  payments: optional(list(paymentPart)),
  /** The tip, service charges and fees. */
  cardCharges: list(paymentPart),
  tip: optional(tip),
  gift: optional(gift),
  ticket: optional(paidTicket),
  /** Of an online order, and of a tab. */
  order: optional(order),
  /** Of an order that is brought to the member. */
  delivery: optional(delivery),
  enterpriseId: optional(number),
  groupId: optional(number),
  brandSlug: optional(text),
  locationId: optional(number),
  locationLabel: text,
  accountId: optional(recordId),
  /** A group's slug, "pass" for cash, or "tab". */
  accountType: optional(text),
  header: optional(remoteImage),
  logo: record({ light: picture, dark: picture }),
  /** `createdAt` as it is shown: "7:30 PM  3/02/26". */
  date: optional(text),
  createdAt: text,
  /** 0 not refunded, 1 partly, 2 in full. */
  refundStatus: number,
  refunds: list(refund),
  hasPrepaidBonusIncluded: flag,
  totalSavings: number,
  /** The location's word for its service charge. */
  serviceChargeLabel: optional(text),
  creditBackEarned: optional(number),
  tabStatus: optional(choice(...tabStatuses)),
});

/**
 * One entry of the member's history: a payment, order, gift, top-up or open tab. Amounts are
 * dollars, times ISO 8601.
 */
export interface Transaction extends TypeOf<typeof transaction> {}
