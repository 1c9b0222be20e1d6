import { isMoney, type Money } from '@/core/money';
import { either, flag, list, number, optional, record, type Shape, text } from '@/core/shapes';
import type { ItemOffer, LineItem, ServiceCharge, TaxLine, Ticket } from '../records/ticket';
import type { PaidTicket } from '../records/transaction';

const amount: Shape<Money> = isMoney;

const date: Shape<Date> = (value) => value instanceof Date;

const lineItem: Shape<LineItem> = record<LineItem>({
  name: text,
  price: amount,
  posId: optional(text),
  quantity: number,
  modifiers: list((value): value is LineItem => lineItem(value)),
});

const serviceCharge = record<ServiceCharge>({
  type: text,
  label: text,
  disclaimer: optional(text),
  total: amount,
  amount,
  remaining: amount,
  billCard: flag,
  displayCharge: flag,
  nativePayOnly: flag,
});

const amounts = record<Ticket['currentTransaction']>({
  totalAmount: amount,
  accountAmount: amount,
  cardAmount: amount,
});

export const paidTicket = record<PaidTicket>({
  id: optional(either(number, text)),
  name: optional(text),
  ticketCode: optional(text),
  restaurantId: optional(text),
  isPOSEnabled: optional(flag),
  subTotal: optional(amount),
  billTotalAmount: optional(amount),
  billRemaining: optional(amount),
  billRemainingAfter: optional(amount),
  tipCalculationBase: optional(amount),
  prepaidTips: optional(amount),
  prepaidAmount: optional(amount),
  currentTransaction: optional(amounts),
  taxes: list(record<TaxLine>({ label: text, amount })),
  combinedTaxAmount: amount,
  lineItems: optional(list(lineItem)),
  itemOffers: optional(
    list(record<ItemOffer>({ offerId: number, offerClaimId: number, amount: number })),
  ),
  serviceCharges: list(serviceCharge),
  currentPercentBack: optional(number),
  totalDiscountAmount: optional(amount),
  discounts: optional(list(record({ name: text, amount, appliedByPOS: optional(flag) }))),
  closedAt: optional(date),
  delivery: optional(record({ deliveryCharge: amount, dropOffETA: optional(date) })),
  dateOpened: optional(text),
});
