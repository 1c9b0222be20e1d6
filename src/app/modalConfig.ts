import { CheckoutHelpModal } from '@/account/explainers/CheckoutHelpModal';
import { FCLInfoAlert } from '@/account/explainers/FCLInfoAlert';
import { LegacyPaymentAlert } from '@/account/explainers/LegacyPaymentAlert';
import { AboutSavoraModal } from '@/account/explainers/steps/AboutSavoraModal';
import { HowToPayModal } from '@/account/explainers/steps/HowToPayModal';
import { IntroToSavoraModal } from '@/account/explainers/steps/IntroToSavoraModal';
import { GiftingFAQModal } from '@/account/help/faq/GiftingFAQScreen';
import { ReferralFAQModal } from '@/account/help/faq/ReferralFAQModal';
import { CustomCuisineModal } from '@/account/survey/CustomCuisineModal';
import { PayModal } from '@/checkout/PayModal';
import { ExpensingOverlay } from '@/checkout/review/legacy/ExpensingOverlay';
import { PaySuccessModal } from '@/checkout/success/PaySuccessModal';
import { RedeemingModal } from '@/checkout/success/RedeemingModal';
import { CashBackFilterModal } from '@/explore/filters/sheets/CashBackFilterModal';
import { CuisineFilterModal } from '@/explore/filters/sheets/CuisineFilterModal';
import { OpenFilterModal } from '@/explore/filters/sheets/OpenFilterModal';
import { PriceFilterModal } from '@/explore/filters/sheets/PriceFilterModal';
import { RatingFilterModal } from '@/explore/filters/sheets/RatingFilterModal';
import { SlideUpFilterModal } from '@/explore/filters/sheets/SlideUpFilterModal';
import { SortFilterModal } from '@/explore/filters/sheets/SortFilterModal';
import { AddCardModal } from '@/funds/cards/addCard/AddCardModal';
import { GiftCreatedModal } from '@/gifting/delivery/GiftCreatedModal';
import { GiftRedeemSuccessModal } from '@/gifting/delivery/GiftRedeemSuccessModal';
import { ReferralListModal } from '@/gifting/referrals/ReferralListModal';
import { ReferralPromptAlert } from '@/gifting/referrals/ReferralPromptAlert';
import { ScanReferralAlert } from '@/gifting/referrals/ScanReferralAlert';
import { SendGiftModal } from '@/gifting/send/SendGiftModal';
import { CashRedeemConfirm } from '@/gifting/tab/CashRedeemConfirm';
import { MapModal } from '@/locations/map/modal/MapModal';
import { ManageSubscriptionModal } from '@/membership/plan/manage/ManageSubscriptionModal';
import { MembershipInfoModal } from '@/membership/plan/welcome/MembershipInfoModal';
import { UniversalOnboardingModal } from '@/membership/prepaid/UniversalOnboarding';
import { UpgradeSubscriptionAlert } from '@/membership/prepaid/UpgradeSubscriptionAlert';
import { UniversalFAQModal } from '@/membership/sales/UniversalFAQs';
import { BookingAssistantModal } from '@/navigation/prompts/BookingAssistantModal';
import { InformationalPromoModal } from '@/navigation/prompts/InformationalPromoModal';
import { WelcomeBackModal } from '@/navigation/prompts/WelcomeBackModal';
import { UpdatePromptModal } from '@/navigation/updatePrompt/UpdatePromptModal';
import { AddressSelectorModal } from '@/ordering/address/AddressSelectorModal';
import { TabDetailModal } from '@/payment/openTab/detail/TabDetailModal';
import { IssueSelectLocationModal } from '@/payment/pickLocation/IssueSelectLocationModal';
import { ReservationModal } from '@/restaurant/booking/ReservationModal';
import { MenuModal } from '@/restaurant/menu/MenuModal';
import { OfferAlert } from '@/rewards/offers/alert/OfferAlert';
import { RewardDetailModal } from '@/rewards/offers/detail/RewardDetailModal';
import { OffersSheetModal } from '@/rewards/offers/OffersSheetModal';
import { NotificationAndLocationAlert } from '@/shell/permissions/NotificationAndLocationAlert';
import { NotificationOptInModal } from '@/shell/permissions/NotificationOptInModal';
import { OrderNotificationAlert } from '@/shell/permissions/OrderNotificationAlert';
import { AlertModal } from '@/ui/alert/AlertModal';
import type { ModalRegistry } from '@/ui/modals';
import { ContextMenu } from '@/ui/modals/ContextMenu';
import { ExternalBrowserModal } from '@/ui/web/ExternalBrowserModal';
import { CashBackAlert } from '@/wallet/creditBack/CashBackAlert';
import { CashBackInfoModal } from '@/wallet/creditBack/CashBackInfoModal';
import { CreditBackAlert } from '@/wallet/creditBack/CreditBackAlert';
import { CreditBackModal } from '@/wallet/creditBack/CreditBackModal';
import { WhatsNewModal } from '@/wallet/creditBack/WhatsNewModal';
import { TopUpModal } from '@/wallet/topUp/TopUpModal';
import { NoConnectionOverlay } from './NoConnection';

/**
 * Every modal by its name. A getter leaves a modal's code unrun until it is first opened, so never
 * spread or walk this object.
 */
export const ModalConfig: ModalRegistry = {
  get IssueSelectLocation() {
    return IssueSelectLocationModal;
  },
  get Pay() {
    return PayModal;
  },
  get PaySuccess() {
    return PaySuccessModal;
  },
  get RedeemingModal() {
    return RedeemingModal;
  },
  get TopUp() {
    return TopUpModal;
  },
  get SendGift() {
    return SendGiftModal;
  },
  get GiftRedeemSuccess() {
    return GiftRedeemSuccessModal;
  },
  get GiftCreated() {
    return GiftCreatedModal;
  },
  get AddCard() {
    return AddCardModal;
  },
  get ContextMenu() {
    return ContextMenu;
  },
  get Map() {
    return MapModal;
  },
  get Alert() {
    return AlertModal;
  },
  get ManageSubscription() {
    return ManageSubscriptionModal;
  },
  get UpdatePrompt() {
    return UpdatePromptModal;
  },
  get Reservation() {
    return ReservationModal;
  },
  get CashRedeemConfirm() {
    return CashRedeemConfirm;
  },
  get Menu() {
    return MenuModal;
  },
  get ExternalBrowser() {
    return ExternalBrowserModal;
  },
  get UpgradeSubscription() {
    return UpgradeSubscriptionAlert;
  },
  get UniversalOnboarding() {
    return UniversalOnboardingModal;
  },
  get LegacyPaymentAlert() {
    return LegacyPaymentAlert;
  },
  get ReferralList() {
    return ReferralListModal;
  },
  get UniversalFAQ() {
    return UniversalFAQModal;
  },
  get ReferralFAQ() {
    return ReferralFAQModal;
  },
  get ScanReferral() {
    return ScanReferralAlert;
  },
  get ReferralPrompt() {
    return ReferralPromptAlert;
  },
  get OfferAlert() {
    return OfferAlert;
  },
  get FCLInfo() {
    return FCLInfoAlert;
  },
  get RewardDetail() {
    return RewardDetailModal;
  },
  get CreditBackBalance() {
    return CreditBackModal;
  },
  get CreditBackAlert() {
    return CreditBackAlert;
  },
  get ExpensingOverlay() {
    return ExpensingOverlay;
  },
  get MembershipInfo() {
    return MembershipInfoModal;
  },
  get NoConnectionOverlay() {
    return NoConnectionOverlay;
  },
  get NotificationAndLocationAlert() {
    return NotificationAndLocationAlert;
  },
  get OrderNotificationAlert() {
    return OrderNotificationAlert;
  },
  get GiftingFAQ() {
    return GiftingFAQModal;
  },
  get AddressSelector() {
    return AddressSelectorModal;
  },
  get IntroToSavora() {
    return IntroToSavoraModal;
  },
  get CheckoutHelp() {
    return CheckoutHelpModal;
  },
  get SlideUpFilter() {
    return SlideUpFilterModal;
  },
  get SortFilter() {
    return SortFilterModal;
  },
  get CuisineFilter() {
    return CuisineFilterModal;
  },
  get RatingFilter() {
    return RatingFilterModal;
  },
  get CashBackFilter() {
    return CashBackFilterModal;
  },
  get PriceFilter() {
    return PriceFilterModal;
  },
  get CustomCuisine() {
    return CustomCuisineModal;
  },
  get OpenFilter() {
    return OpenFilterModal;
  },
  get OffersSheet() {
    return OffersSheetModal;
  },
  get CashBackAlert() {
    return CashBackAlert;
  },
  get CashBackInfo() {
    return CashBackInfoModal;
  },
  get BookingAssistant() {
    return BookingAssistantModal;
  },
  get WhatsNew() {
    return WhatsNewModal;
  },
  get InformationalPromo() {
    return InformationalPromoModal;
  },
  get TabDetail() {
    return TabDetailModal;
  },
  get NotificationOptIn() {
    return NotificationOptInModal;
  },
  get WelcomeBack() {
    return WelcomeBackModal;
  },
  get AboutSavora() {
    return AboutSavoraModal;
  },
  get HowToPay() {
    return HowToPayModal;
  },
};
