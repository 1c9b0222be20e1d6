import { UpdateCardCheckoutPage } from '@/funds/cards/addCard/UpdateCardCheckoutPage';
import { TicketPreview } from '@/payment/bill/preview/TicketPreview';
import { PrefixSelector } from '@/payment/findBill/checkNumber/PrefixSelector';
import { TicketAndQRSelector } from '@/payment/findBill/checkNumber/TicketAndQRSelector';
import { MultipleTicketSelector } from '@/payment/findBill/pickers/MultipleTicketSelector';
import { OpenTicketSelector } from '@/payment/findBill/pickers/OpenTicketSelector';
import { TableSelector } from '@/payment/findBill/pickers/TableSelector';
import { ExternalLinkLoader } from '@/payment/findBill/scanner/ExternalLinkLoader';
import { TicketScanner } from '@/payment/findBill/scanner/TicketScanner';
import { OpenTab } from '@/payment/openTab/page/OpenTab';
import { BrandedLocationSelector } from '@/payment/pickLocation/BrandedLocationSelector';
import { LocationSelector } from '@/payment/pickLocation/LocationSelector';
import { OrderRedirect, UnsupportedProvider } from '@/payment/pickLocation/providerFallbacks';
import { EditPayments } from '@/payment/savings/EditPaymentsPage';
import {
  type PayPages,
  type PaySharedProps,
  PAY_PAGE_TITLES as titles,
} from '@/payment/transaction/payPages';
import type { PagerConfig } from '@/ui/pager/pagerTypes';
import { TopUpCredit } from '@/wallet/topUp/TopUpCredit';
import { LegacyReviewTransaction } from './review/LegacyReviewTransaction';
import { ReviewTransaction } from './review/ReviewTransaction';
import { Gratuity } from './tip/Gratuity';
import { LegacyGratuity } from './tip/LegacyGratuity';

export const CHECKOUT_PAGER_CONFIG: PagerConfig<PayPages, PaySharedProps> = {
  // Finding the restaurant
  BrandedLocationSelector: {
    title: titles.BrandedLocationSelector,
    component: BrandedLocationSelector,
  },
  SelectLocation: { title: titles.SelectLocation, component: LocationSelector },
  UnsupportedProvider: { title: titles.UnsupportedProvider, component: UnsupportedProvider },
  OrderRedirect: { title: titles.OrderRedirect, component: OrderRedirect },

  // Finding the bill
  TableSelector: { title: titles.TableSelector, component: TableSelector },
  PrefillSelector: { title: titles.PrefillSelector, component: PrefixSelector },
  TicketSelector: { title: titles.TicketSelector, component: TicketAndQRSelector },
  TicketScanner: { title: titles.TicketScanner, component: TicketScanner },
  ExternalLinkLoader: { title: titles.ExternalLinkLoader, component: ExternalLinkLoader },
  OpenTicketSelector: { title: titles.OpenTicketSelector, component: OpenTicketSelector },
  MultipleTicketSelector: {
    title: titles.MultipleTicketSelector,
    component: MultipleTicketSelector,
  },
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
