import { UpdateCardCheckoutPage } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import { TicketPreview } from '@/payment/bill/preview/TicketPreview';
import { OpenTab } from '@/payment/openTab/page/OpenTab';
import { EditPayments } from '@/payment/savings/EditPaymentsPage';
import {
  type PayPages,
  type PaySharedProps,
  PAY_PAGE_TITLES as titles,
} from '@/payment/transaction/payPages';
import type { PagerConfig } from '@/ui/pager/pagerTypes';
import { TopUpCredit } from '@/wallet/topUp/TopUpCredit';
import { ComingPage } from './ComingPage';
import { LegacyReviewTransaction } from './review/LegacyReviewTransaction';
import { ReviewTransaction } from './review/ReviewTransaction';
import { Gratuity } from './tip/Gratuity';
import { LegacyGratuity } from './tip/LegacyGratuity';

export const CHECKOUT_PAGER_CONFIG: PagerConfig<PayPages, PaySharedProps> = {
  // Finding the restaurant
  BrandedLocationSelector: { title: titles.BrandedLocationSelector, component: ComingPage },
  SelectLocation: { title: titles.SelectLocation, component: ComingPage },
  UnsupportedProvider: { title: titles.UnsupportedProvider, component: ComingPage },
  OrderRedirect: { title: titles.OrderRedirect, component: ComingPage },

  // Finding the bill
  TableSelector: { title: titles.TableSelector, component: ComingPage },
  PrefillSelector: { title: titles.PrefillSelector, component: ComingPage },
  TicketSelector: { title: titles.TicketSelector, component: ComingPage },
  TicketScanner: { title: titles.TicketScanner, component: ComingPage },
  ExternalLinkLoader: { title: titles.ExternalLinkLoader, component: ComingPage },
  OpenTicketSelector: { title: titles.OpenTicketSelector, component: ComingPage },
  MultipleTicketSelector: { title: titles.MultipleTicketSelector, component: ComingPage },
  TicketPreview: { title: titles.TicketPreview, component: TicketPreview },

  // The tip
  Gratuity: { title: titles.Gratuity, component: Gratuity },
  LegacyGratuity: { title: titles.LegacyGratuity, component: LegacyGratuity },

  // Paying
  Review: { title: titles.Review, component: ReviewTransaction },
  LegacyReview: { title: titles.LegacyReview, component: LegacyReviewTransaction },
  EditPayments: { title: titles.EditPayments, component: EditPayments, hideCloseButton: true },
  UpdateCard: { title: titles.UpdateCard, component: UpdateCardCheckoutPage },

  // Instead of paying now
  TopUpCredit: { title: titles.TopUpCredit, component: TopUpCredit },
  OpenTab: { title: titles.OpenTab, component: OpenTab },
};
