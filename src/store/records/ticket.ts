import type { Money } from '@/core/money';

export type TaxLine = { label: string; amount: Money };

/** A dish or a drink. What was changed about it are lines again. */
export type LineItem = {
  name: string;
  price: Money;
  posId?: string;
  quantity: number;
  modifiers: LineItem[];
};

export type ServiceCharge = {
  /** "gratuity", "corkage_fee" or "delivery_fee". */
  type: string;
  label: string;
  disclaimer?: string;
  total: Money;
  /** The part that this payment pays. */
  amount: Money;
  /** The charge less what is already paid. */
  remaining: Money;
  /** Paid by card, never from the balance. */
  billCard: boolean;
  /** Shown, and counted in the payment. */
  displayCharge: boolean;
  /** A line for the device wallet's sheet alone. */
  nativePayOnly: boolean;
};

/** An offer that the register found on a dish, with its worth on this bill in dollars. */
export type ItemOffer = { offerId: number; offerClaimId: number; amount: number };

/** One restaurant bill. */
export type Ticket = {
  /** The bill's id at the point of sale; -1 for one that the member typed. */
  id: number | string;
  name?: string;
  /** The check code printed on the bill. */
  ticketCode: string;
  restaurantId?: string;
  /** The bill comes from the point of sale and can be read there again. */
  isPOSEnabled: boolean;
  subTotal: Money;
  billTotalAmount: Money;
  billRemaining: Money;
  /** What stays unpaid after this payment. */
  billRemainingAfter: Money;
  /** What the tip percentages apply to. */
  tipCalculationBase: Money;
  prepaidTips: Money;
  prepaidAmount: Money;
  /** This payment, before any tip that the member adds. */
  currentTransaction: {
    totalAmount: Money;
    /** The part that offer, discount and balance may cover. */
    accountAmount: Money;
    /** The part that goes on the card whatever the account holds. */
    cardAmount: Money;
  };
  taxes: TaxLine[];
  combinedTaxAmount: Money;
  lineItems?: LineItem[];
  itemOffers: ItemOffer[];
  serviceCharges: ServiceCharge[];
  /** The credit-back rate of this bill: 0.1 is 10 percent. */
  currentPercentBack?: number;
  totalDiscountAmount?: Money;
  discounts?: { name: string; amount: Money; appliedByPOS?: boolean }[];
  closedAt?: Date;
  delivery?: { deliveryCharge: Money; dropOffETA?: Date };
  /** ISO 8601. */
  dateOpened?: string;
};
