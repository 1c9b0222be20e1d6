import type { Brand, BrandGroup } from '@/domain/entities';

/** A record that its own subject will describe. */
type ComingRecord = object;

/**
 * Modals of subjects that are still to come. Each moves to its subject with the first file there,
 * so that the two never declare one name together.
 */
declare module '@/ui/modals' {
  interface ModalParams {
    // Gifting
    SendGift: {
      giftCode?: string;
      /** The key of an account in the wallet, or "cash". */
      houseAccount?: string;
      group?: BrandGroup;
      brand?: Brand;
      initialGiftType?: 'purchase' | 'existing';
      allowTypeSelection?: boolean;
    };
    GiftRedeemSuccess: { gift: ComingRecord };
    GiftCreated: { gift: ComingRecord; giftType?: 'purchase' | 'existing' };
    GiftingFAQ: object;
    CashRedeemConfirm: { group: BrandGroup; balance: string; onConfirm: () => void };
    ReferralFAQ: object;

    // Account and help
    IntroToSavora: object;
    CustomCuisine: {
      slug: string;
      options: { label: string; value: string }[];
      onOptionsAdded: (values: string[]) => void;
    };
    AboutSavora: { entryPoint?: 'drawer' | 'welcome_back_modal' };
    HowToPay: { entryPoint?: 'drawer' | 'news_feed' | 'welcome_back_modal' };
  }
}
