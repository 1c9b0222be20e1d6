import {
  choice,
  either,
  flag,
  list,
  number,
  optional,
  type RecordOf,
  record,
  type Shape,
  text,
} from '@/core/shapes';
import { type Ticket, ticket } from '@/store/records/ticket';

const knownCharges = list(record({ type: choice('corkage_fee', 'gratuity', 'delivery_fee') }));

/** A charge that this version doesn't know is none to pay. */
const payableTicket: Shape<Ticket> = (value): value is Ticket =>
  ticket(value) && knownCharges(value.serviceCharges);

export const savedChoices = {
  groupSlug: optional(text),
  brandSlug: optional(text),
  locationId: optional(number),
  paymentMethodId: optional(number),
  /** Of the staff member who gets the tip. */
  employeePin: optional(text),
  isExpensing: optional(flag),
  /** Pay without the balance. */
  ignoreBalance: optional(flag),
  /** Pay without an offer. */
  ignoreSavings: optional(flag),
  /** Dollars. */
  additionalTipAmount: optional(number),
  /** Of the bill: the tip follows it. Absent for a tip that was typed. */
  tipShare: optional(number),
  ticketPrefixOverride: optional(text),
  isOpenTab: optional(flag),
  /** The dollars to pay of a split bill. */
  partialContribution: optional(either(number, choice(null))),
  /** Null: the member chose to use none. */
  selectedOfferId: optional(either(number, choice(null))),
  ticket: optional(payableTicket),
};

/** What the member has chosen in one checkout. */
export type CheckoutConfig = RecordOf<typeof savedChoices> & {
  /** The connection to the point of sale that a pay link named. */
  posConnectionSlug?: string;
  /** Milliseconds. */
  ticketRefreshInterval?: number;
};
