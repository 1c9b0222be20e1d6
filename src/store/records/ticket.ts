import { isMoney, type Money } from '@/core/money';
import {
  either,
  flag,
  list,
  number,
  optional,
  type RecordOf,
  record,
  type Shape,
  type TypeOf,
  text,
} from '@/core/shapes';

const amount: Shape<Money> = isMoney;

const date: Shape<Date> = (value) => value instanceof Date;

const taxLine = record({ label: text, amount });

export interface TaxLine extends TypeOf<typeof taxLine> {}

const dish = { name: text, price: amount, posId: optional(text), quantity: number };

/** A dish or a drink. What was changed about it are lines again. */
export type LineItem = RecordOf<typeof dish> & { modifiers: LineItem[] };

const lineItem: Shape<LineItem> = record({
  ...dish,
  modifiers: list((value): value is LineItem => lineItem(value)),
});

const serviceCharge = record({
  /** "gratuity", "corkage_fee" or "delivery_fee". */
  type: text,
  label: text,
  disclaimer: optional(text),
  total: amount,
  /** The part that this payment pays. */
  amount,
  /** The charge less what is already paid. */
  remaining: amount,
  /** Paid by card, never from the balance. */
  billCard: flag,
  /** Shown, and counted in the payment. */
  displayCharge: flag,
  /** A line for the device wallet's sheet alone. */
  nativePayOnly: flag,
});

export interface ServiceCharge extends TypeOf<typeof serviceCharge> {}

/** An offer that the register found on a dish, with its worth on this bill in dollars. */
const itemOffer = record({ offerId: number, offerClaimId: number, amount: number });

export const ticketFields = {
  /** The bill's id at the point of sale; -1 for one that the member typed. */
  id: either(number, text),
  name: optional(text),
  /** The check code printed on the bill. */
  ticketCode: text,
  restaurantId: optional(text),
  /** The bill comes from the point of sale and can be read there again. */
  isPOSEnabled: flag,
  subTotal: amount,
  billTotalAmount: amount,
  billRemaining: amount,
  /** What stays unpaid after this payment. */
  billRemainingAfter: amount,
  /** What the tip percentages apply to. */
  tipCalculationBase: amount,
  prepaidTips: amount,
  prepaidAmount: amount,
  /** This payment, before any tip that the member adds. */
  currentTransaction: record({
    totalAmount: amount,
    /** The part that offer, discount and balance may cover. */
    accountAmount: amount,
    /** The part that goes on the card whatever the account holds. */
    cardAmount: amount,
  }),
  taxes: list(taxLine),
  combinedTaxAmount: amount,
  lineItems: optional(list(lineItem)),
  itemOffers: list(itemOffer),
  serviceCharges: list(serviceCharge),
  /** The credit-back rate of this bill: 0.1 is 10 percent. */
  currentPercentBack: optional(number),
  totalDiscountAmount: optional(amount),
  discounts: optional(list(record({ name: text, amount, appliedByPOS: optional(flag) }))),
  closedAt: optional(date),
  delivery: optional(record({ deliveryCharge: amount, dropOffETA: optional(date) })),
  /** ISO 8601. */
  dateOpened: optional(text),
};

export const ticket = record(ticketFields);

/** One restaurant bill. */
export interface Ticket extends TypeOf<typeof ticket> {}
