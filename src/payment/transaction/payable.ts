import type { MoneyLock } from '@/funds/runner/moneyLock';
import type { ServiceCharge, Ticket } from '@/store/records/ticket';
import type { PaymentMethod } from '@/store/records/user';
import type { RedemptionType } from './billOffers';
import type { TicketPayment } from './useTicketPayment';

/** What the review forms and the savings page need: a bill's checkout has it, and so has an order. */
export type Payable = TicketPayment & {
  /** Of its one payment. */
  lock: MoneyLock;
  redemptionType: RedemptionType;
  ticket?: Ticket;
  group?: { id: number; name: string };
  passSupported: boolean;
  partialContribution?: number;
  tipAmount?: number;
  serviceChargeLabel?: string;
  /** What goes on the card on top of the bill. */
  gratuities: Pick<ServiceCharge, 'label' | 'amount'>[];
  isExpensing?: boolean;
  ignoreBalance: boolean;
  ignoreSavings: boolean;
  paymentMethod?: PaymentMethod;
  setOffer(offer: { id: number } | null): void;
  setIsExpensing(isExpensing: boolean): void;
  setIgnoreBalance(ignoreBalance: boolean): void;
  setIgnoreSavings(ignoreSavings: boolean): void;
  setPaymentMethod(method?: PaymentMethod): void;
};
