import enterNumberDark from '@/assets/images/explainers/enter-number-dark.webp';
import enterNumberLight from '@/assets/images/explainers/enter-number-light.webp';
import paidDark from '@/assets/images/explainers/paid-dark.webp';
import paidLegacyDark from '@/assets/images/explainers/paid-legacy-dark.webp';
import paidLegacyLight from '@/assets/images/explainers/paid-legacy-light.webp';
import paidLight from '@/assets/images/explainers/paid-light.webp';
import reviewDark from '@/assets/images/explainers/review-dark.webp';
import reviewLegacyDark from '@/assets/images/explainers/review-legacy-dark.webp';
import reviewLegacyLight from '@/assets/images/explainers/review-legacy-light.webp';
import reviewLight from '@/assets/images/explainers/review-light.webp';

/** The checkout's pages on a phone. */
export const screenshots = {
  enterNumber: { light: enterNumberLight, dark: enterNumberDark },
  review: { light: reviewLight, dark: reviewDark },
  legacyReview: { light: reviewLegacyLight, dark: reviewLegacyDark },
  paid: { light: paidLight, dark: paidDark },
  legacyPaid: { light: paidLegacyLight, dark: paidLegacyDark },
};
