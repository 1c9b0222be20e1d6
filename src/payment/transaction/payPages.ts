// What the "Pay" modal and its pages agree on. The pages stand in several folders.
import type { UpdateCardParams } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import type { Ticket } from '@/store/records/ticket';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { SCREEN_WIDTH } from '@/ui/theme';
import type { ErrorRecord } from '../bill/operationStatus';
import type { CheckoutTransaction } from './useTransaction';

declare module '@/ui/modals' {
  interface ModalParams {
    Pay: PayModalParams;
  }
}

export type PayModalParams = {
  brandSlug?: string;
  locationId?: number;
  /** A check number to look up at once. */
  ticketCode?: string;
  /** A table to look up at once. */
  tableNumber?: string;
  /** The connection to the point of sale that a pay link names. */
  posConnectionSlug?: string;
  /** The member wants to order, not to pay. */
  orderOnly?: boolean;
  openTab?: boolean;
  /** Replaces the card of a declined tab. */
  updateCardForTab?: { transactionId: number | string; locationId?: number };
  hideBackButton?: boolean;
  /** Of a saved checkout that goes on. */
  idempotencyKey?: string;
  /** Why that checkout's payment failed. */
  asyncRedemptionError?: ErrorRecord[];
};

/** Every page, with what it is opened with. */
export type PayPages = {
  BrandedLocationSelector: object;
  SelectLocation: object;
  TableSelector: object;
  PrefillSelector: object;
  TicketSelector: object;
  TicketScanner: object;
  ExternalLinkLoader: { link: string };
  OpenTicketSelector: object;
  MultipleTicketSelector: { initialTickets: Ticket[]; ticketCode?: string; tableNumber?: string };
  TicketPreview: { goBackOnContinue?: boolean };
  UnsupportedProvider: object;
  OrderRedirect: object;
  Gratuity: object;
  LegacyGratuity: object;
  Review: object;
  LegacyReview: object;
  EditPayments: object;
  TopUpCredit: object;
  UpdateCard: UpdateCardParams;
  OpenTab: object;
};

/** What the modal hands to every page. Only a resumed "Review" gets `asyncRedemptionError`. */
export type PaySharedProps = Pick<
  PayModalParams,
  | 'ticketCode'
  | 'tableNumber'
  | 'orderOnly'
  | 'openTab'
  | 'updateCardForTab'
  | 'asyncRedemptionError'
> & {
  transaction: CheckoutTransaction;
  /** The title stays over later pages too, until it is cleared with null. */
  setPageTitle: (title: string | null) => void;
  closeModal: () => void;
};

export type PayPageProps = PaySharedProps & PagerPageProps<PayPages>;

const locationTitle = SCREEN_WIDTH < 380 ? 'Select Venue' : "Select Where You're Paying";

/** A page without a title sets its own. */
export const PAY_PAGE_TITLES = {
  BrandedLocationSelector: locationTitle,
  SelectLocation: locationTitle,
  TableSelector: '',
  PrefillSelector: 'Checkout',
  TicketSelector: 'Checkout',
  TicketScanner: 'Payment',
  ExternalLinkLoader: 'Payment',
  OpenTicketSelector: 'Select your Bill',
  MultipleTicketSelector: '',
  TicketPreview: '',
  UnsupportedProvider: 'Payment',
  OrderRedirect: 'Order Online',
  Gratuity: 'Gratuity',
  LegacyGratuity: 'Review',
  Review: 'Payment',
  LegacyReview: 'Payment',
  EditPayments: 'Edit Savings',
  TopUpCredit: 'Payment',
  UpdateCard: 'Update Card',
  OpenTab: 'Open Tab',
} satisfies Record<keyof PayPages, string>;
