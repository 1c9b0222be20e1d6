// How the review pages reach the tip page beneath them. A handle is empty until its page has been
// drawn, and does nothing once that page is gone.

type LegacyGratuityHandle = {
  /** Scrolls to the top. */
  scrollToOffers(): void;
};

type GratuityHandle = LegacyGratuityHandle & { focusTipField(): void };

export const GRATUITY_PAGE_REF: { current?: GratuityHandle } = {};

export const LEGACY_GRATUITY_PAGE_REF: { current?: LegacyGratuityHandle } = {};
