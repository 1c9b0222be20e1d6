import * as v from 'valibot';
import { isMoney, type Money } from '@/core/money';
import type { LineItem, Ticket } from '@/store/records/ticket';

/** What the member has chosen in one checkout. */
export type CheckoutConfig = {
  groupSlug?: string;
  brandSlug?: string;
  locationId?: number;
  paymentMethodId?: number;
  /** Of the staff member who gets the tip. */
  employeePin?: string;
  isExpensing?: boolean;
  /** Pay without the balance. */
  ignoreBalance?: boolean;
  /** Pay without an offer. */
  ignoreSavings?: boolean;
  /** Dollars. */
  additionalTipAmount?: number;
  ticketPrefixOverride?: string;
  isOpenTab?: boolean;
  /** The dollars to pay of a split bill. */
  partialContribution?: number | null;
  /** Null: the member chose to use none. */
  selectedOfferId?: number | null;
  ticket?: Ticket;
  /** The connection to the point of sale that a pay link named. */
  posConnectionSlug?: string;
  /** Milliseconds. */
  ticketRefreshInterval?: number;
};

const amount = v.custom<Money>(isMoney);
const text = v.optional(v.string());
const number = v.optional(v.number());
const flag = v.optional(v.boolean());

const lineItemSchema: v.GenericSchema<LineItem> = v.object({
  name: v.string(),
  price: amount,
  quantity: v.number(),
  posId: text,
  modifiers: v.array(v.lazy(() => lineItemSchema)),
});

const serviceChargeSchema = v.object({
  type: v.picklist(['corkage_fee', 'gratuity', 'delivery_fee']),
  label: v.string(),
  total: amount,
  amount,
  remaining: amount,
  billCard: v.boolean(),
  displayCharge: v.boolean(),
  nativePayOnly: v.boolean(),
  disclaimer: text,
});

const ticketSchema = v.object({
  id: v.union([v.string(), v.number()]),
  name: text,
  restaurantId: text,
  dateOpened: text,
  ticketCode: v.string(),
  billTotalAmount: amount,
  subTotal: amount,
  billRemaining: amount,
  billRemainingAfter: amount,
  combinedTaxAmount: amount,
  tipCalculationBase: amount,
  prepaidTips: amount,
  prepaidAmount: amount,
  currentTransaction: v.object({ totalAmount: amount, cardAmount: amount, accountAmount: amount }),
  serviceCharges: v.array(serviceChargeSchema),
  taxes: v.array(v.object({ label: v.string(), amount })),
  discounts: v.optional(v.array(v.object({ name: v.string(), amount, appliedByPOS: flag }))),
  totalDiscountAmount: v.optional(amount),
  isPOSEnabled: v.boolean(),
  closedAt: v.optional(v.date()),
  lineItems: v.optional(v.array(lineItemSchema)),
  delivery: v.optional(v.object({ deliveryCharge: amount, dropOffETA: v.optional(v.date()) })),
  itemOffers: v.array(
    v.object({ offerId: v.number(), offerClaimId: v.number(), amount: v.number() }),
  ),
  currentPercentBack: number,
});

/** What comes back of a saved checkout: all but its connection and its refresh interval. */
export const savedConfigSchema = v.object({
  groupSlug: text,
  brandSlug: text,
  employeePin: text,
  ticketPrefixOverride: text,
  locationId: number,
  paymentMethodId: number,
  additionalTipAmount: number,
  isExpensing: flag,
  ignoreBalance: flag,
  ignoreSavings: flag,
  isOpenTab: flag,
  partialContribution: v.nullish(v.number()),
  selectedOfferId: v.nullish(v.number()),
  ticket: v.optional(ticketSchema),
});
