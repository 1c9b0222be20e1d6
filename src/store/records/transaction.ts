import type { RemoteImage, ThemedImage } from '@/core/images';
import type { Ticket } from './ticket';
import type { PaymentMethod } from './user';

/** A number or a text, as the server sent it. */
export type RecordId = number | string;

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

/** A part of what was paid: "offer", "discount", "overspend" (by card), a tip, a fee. */
export type PaymentPart = { type: string; label: string; amount: number };

export type TransactionGift = {
  id: number;
  /** The slug of the group whose credit it is, or "pass" for cash. */
  account?: string;
  recipient?: string;
  message?: string;
  amount: number;
  code?: string;
  groupName: string;
  claimed: boolean;
  revoked: boolean;
};

export type Tip = { amount: number; employee?: string; method?: PaymentMethod };

/** Of a bill that was paid by scan, only the lines, taxes and charges are known. */
export type PaidTicket = Partial<Ticket> &
  Pick<Ticket, 'taxes' | 'combinedTaxAmount' | 'serviceCharges'>;

export type OrderStep = { label: string; finished: boolean };

export type OrderCustomer = {
  email?: string;
  phone?: string;
  firstName?: string;
  lastName?: string;
};

export type TransactionOrder = {
  pickupTime?: string;
  pickupLabel?: string;
  status: OrderStep[];
  customer?: OrderCustomer;
};

export type Delivery = {
  status: string;
  address?: string;
  deliveryLabel: string;
  deliveryCharge: number;
  driverDetail?: { courierName?: string; courierPhoneNumber?: string };
  trackingURL?: string;
  pickedUpTime?: string;
  failedAtTime?: string;
  droppedOffTime?: string;
  driverAssignedTime?: string;
  estimatedDropOffTime?: string;
};

export type Refund = {
  id: RecordId;
  amount: number;
  date?: string;
  transactions: { type: string; amount: number }[];
  notice?: string;
};

/**
 * One entry of the member's history: a payment, order, gift, top-up or open tab. Amounts are
 * dollars, times ISO 8601.
 */
export type Transaction = {
  /** Names the record together with `recordType`. */
  id: RecordId;
  /** "credit", or "inbound_payment" for a tab. */
  recordType: string;
  /** The restaurant's name, as a rule. */
  title: string;
  label: string;
  type: 'order' | 'gift' | 'top-up' | 'purchase';
  /** The server's finer kind, such as "gifted", "paid" or "refund". */
  creditType?: string;
  /** "debit" for a charge to the member, "open_tab" for a tab. */
  transactionType?: string;
  /** Apart from the card charges. */
  amount: number;
  payments?: PaymentPart[];
  /** The tip, service charges and fees. */
  cardCharges: PaymentPart[];
  tip?: Tip;
  gift?: TransactionGift;
  ticket?: PaidTicket;
  /** Of an online order, and of a tab. */
  order?: TransactionOrder;
  /** Of an order that is brought to the member. */
  delivery?: Delivery;
  enterpriseId?: number;
  groupId?: number;
  brandSlug?: string;
  locationId?: number;
  locationLabel: string;
  accountId?: RecordId;
  /** A group's slug, "pass" for cash, or "tab". */
  accountType?: string;
  header?: RemoteImage;
  logo: ThemedImage;
  /** `createdAt` as it is shown: "7:30 PM  3/02/26". */
  date?: string;
  createdAt: string;
  /** 0 not refunded, 1 partly, 2 in full. */
  refundStatus: number;
  refunds: Refund[];
  hasPrepaidBonusIncluded: boolean;
  totalSavings: number;
  /** The location's word for its service charge. */
  serviceChargeLabel?: string;
  creditBackEarned?: number;
  tabStatus?: TabStatus;
};
