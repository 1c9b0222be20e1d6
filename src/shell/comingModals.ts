export {};

/**
 * Modals of subjects that are still to come. Each moves to its subject with the first file there,
 * so that the two never declare one name together.
 */
declare module '@/ui/modals' {
  interface ModalParams {
    // Gifting
    GiftingFAQ: object;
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
