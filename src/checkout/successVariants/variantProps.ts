import type { RefObject } from 'react';
import type { Money } from '@/core/money';
import type { Transaction } from '@/store/records/transaction';
import type { PaySuccessVariant } from '../success/paySuccessVariant';

/** The success screen's margin. What runs to the screen's edges reaches out by as much. */
export const SIDE_MARGIN = 24;

export type DismissMethod =
  | 'swipe_down'
  | 'close_button'
  | 'done_button'
  | 'view_receipt'
  | 'navigate_explore'
  | 'navigate_location';

/** What the member did with the suggested restaurants. Cards count from 0. */
export type CarouselAnalytics = {
  locationCount: number;
  furthestCardSeen: number;
  tappedCardSlug?: string;
  tappedCardIndex?: number;
};

export type PaySuccessVariantProps = {
  variant: PaySuccessVariant;
  /** All of the member's credit back. */
  balance: Money;
  /** The same, once it is known to count this payment in. */
  newBalance?: Money;
  creditBackEarned: Money;
  response: Transaction;
  totalSavings: Money;
  /** The parts of the payment, in one line. */
  savingsLabel: string;
  closeModal: () => void;
  runPostPaymentCleanup: () => void;
  /** Absent when the server needs no confirmation. */
  onShowPaymentConfirmation?: () => void;
  /** Notes how the member left, and closes the modal. */
  onWillNavigate: (method: DismissMethod) => void;
  carouselAnalyticsRef: RefObject<CarouselAnalytics | undefined>;
};
