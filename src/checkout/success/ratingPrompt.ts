import { wait } from '@/core/async';
import { now } from '@/core/clock';
import { recordEvent } from '@/core/events/record';
import { money } from '@/core/money';
import { storeReview } from '@/platform/services/storeReview';
import { incrementPaymentCount, incrementReviewPromptCount } from '@/store/settingsSlice';
import { store } from '@/store/store';
import type { ModalParams } from '@/ui/modals';
import { readPayment } from './paySuccessData';

const GOOD_TIP_SHARE = 0.17;
const LEAST_PAUSE = 2 * 24 * 60 * 60 * 1000;
/** The success screen has gone by then. */
const PROMPT_DELAY = 1000;

type Payment = Pick<ModalParams['PaySuccess'], 'type' | 'response' | 'issueEncountered'>;

/** A review is asked of members who met no problem and, at a table, tipped well. */
export function wentWell({ type, response, issueEncountered }: Payment): boolean {
  if (issueEncountered !== false) return false;
  const { ticket, tipAmount } = readPayment(response);
  const base = money(ticket?.tipCalculationBase ?? ticket?.billTotalAmount);
  const share = base.value > 0 ? money(tipAmount).divide(base).value : 0;
  return share >= (type === 'order' ? 0 : GOOD_TIP_SHARE);
}

/** Counts the payment, and tells whether the store was asked for its prompt. Never fails. */
async function postPaymentRating(): Promise<boolean> {
  const { country, reviewPromptEnabled, lastReviewPrompt, ...counts } = store.getState().settings;
  const isEligible =
    reviewPromptEnabled && country === 'US' && now() - lastReviewPrompt >= LEAST_PAUSE;
  store.dispatch(incrementPaymentCount());
  await wait(PROMPT_DELAY);

  try {
    if (!isEligible || !(await storeReview.isAvailable())) return false;
    const wasShown = await storeReview.request();
    recordEvent(wasShown ? 'store_review_displayed' : 'store_review_blocked_by_os', {
      lastReviewPrompt,
      reviewPromptCount: counts.reviewPromptCount + 1,
      positiveExperienceCount: counts.successfulPaymentCount,
    });
    if (wasShown) store.dispatch(incrementReviewPromptCount(1));
    return true;
  } catch {
    // The app is in the background, or the store doesn't answer: a later payment asks again.
    return false;
  }
}

const ratingPrompt = { postPaymentRating };

export const useRatingPrompt = () => ratingPrompt;
