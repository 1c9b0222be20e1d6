import { ComingModal } from '@/navigation/ComingModal';
import { BookingAssistantModal } from '@/navigation/prompts/BookingAssistantModal';
import { InformationalPromoModal } from '@/navigation/prompts/InformationalPromoModal';
import { WelcomeBackModal } from '@/navigation/prompts/WelcomeBackModal';
import { UpdatePromptModal } from '@/navigation/updatePrompt/UpdatePromptModal';
import { NotificationAndLocationAlert } from '@/shell/permissions/NotificationAndLocationAlert';
import { NotificationOptInModal } from '@/shell/permissions/NotificationOptInModal';
import { OrderNotificationAlert } from '@/shell/permissions/OrderNotificationAlert';
import { AlertModal } from '@/ui/alert/AlertModal';
import type { ModalRegistry } from '@/ui/modals';
import { ContextMenu } from '@/ui/modals/ContextMenu';
import { ExternalBrowserModal } from '@/ui/web/ExternalBrowserModal';
import { NoConnectionOverlay } from './NoConnection';

/** Every modal by its name. */
export const ModalConfig: ModalRegistry = {
  IssueSelectLocation: ComingModal,
  Pay: ComingModal,
  PaySuccess: ComingModal,
  RedeemingModal: ComingModal,
  TopUp: ComingModal,
  SendGift: ComingModal,
  GiftRedeemSuccess: ComingModal,
  GiftCreated: ComingModal,
  AddCard: ComingModal,
  ContextMenu,
  Map: ComingModal,
  Alert: AlertModal,
  ManageSubscription: ComingModal,
  UpdatePrompt: UpdatePromptModal,
  Reservation: ComingModal,
  CashRedeemConfirm: ComingModal,
  Menu: ComingModal,
  ExternalBrowser: ExternalBrowserModal,
  UpgradeSubscription: ComingModal,
  UniversalOnboarding: ComingModal,
  LegacyPaymentAlert: ComingModal,
  ReferralList: ComingModal,
  UniversalFAQ: ComingModal,
  ReferralFAQ: ComingModal,
  ScanReferral: ComingModal,
  ReferralPrompt: ComingModal,
  OfferAlert: ComingModal,
  FCLInfo: ComingModal,
  RewardDetail: ComingModal,
  CreditBackBalance: ComingModal,
  CreditBackAlert: ComingModal,
  ExpensingOverlay: ComingModal,
  MembershipInfo: ComingModal,
  NoConnectionOverlay: NoConnectionOverlay,
  NotificationAndLocationAlert: NotificationAndLocationAlert,
  OrderNotificationAlert: OrderNotificationAlert,
  GiftingFAQ: ComingModal,
  AddressSelector: ComingModal,
  IntroToSavora: ComingModal,
  CheckoutHelp: ComingModal,
  SlideUpFilter: ComingModal,
  SortFilter: ComingModal,
  CuisineFilter: ComingModal,
  RatingFilter: ComingModal,
  CashBackFilter: ComingModal,
  PriceFilter: ComingModal,
  CustomCuisine: ComingModal,
  OpenFilter: ComingModal,
  OffersSheet: ComingModal,
  CashBackAlert: ComingModal,
  CashBackInfo: ComingModal,
  BookingAssistant: BookingAssistantModal,
  WhatsNew: ComingModal,
  InformationalPromo: InformationalPromoModal,
  TabDetail: ComingModal,
  NotificationOptIn: NotificationOptInModal,
  WelcomeBack: WelcomeBackModal,
  AboutSavora: ComingModal,
  HowToPay: ComingModal,
};
