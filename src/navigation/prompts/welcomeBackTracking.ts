import { useEffect, useState } from 'react';
import { now } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import type { WelcomeBackContent } from './welcomeBackContent';
import type { FirstVisit, WelcomeBackAnalytics, WelcomeBackVariant } from './welcomeBackExperiment';

type Shown = { variant: WelcomeBackVariant } & FirstVisit & Partial<WelcomeBackAnalytics>;

/** Logs that the sheet is seen, and either the button that is pressed or how it is dismissed. */
export function useWelcomeBackTracking(shown: Shown) {
  const { variant, amount = null, eligibility } = shown;
  const { log } = useTracking();
  const [visit] = useState({ openedAt: now(), dismissMethod: 'swipe_down', hasPressed: false });
  const common = {
    variant,
    earned_cashback_first_redemption: shown.earnedCashbackFirstRedemption ?? false,
    cashback_mode: 'fixed',
    rating_filter_applied: variant === 'highlyRated',
    rating_filter_fallback_reason: shown.ratingFilterFallbackReason ?? 'none',
    credit_balance_shown: amount,
    ...eligibility,
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the sheet opens once.
  useEffect(() => {
    log('view_welcome_back_modal', { ...common, cta_destination: 'map_view' });
  }, []);

  return {
    press(button: 'primary' | 'secondary', content: WelcomeBackContent) {
      visit.hasPressed = true;
      log('tap_welcome_back_modal_cta', {
        ...common,
        cta_destination: content[`${button}CtaDestination`],
        cta_type: `${button}_button`,
        cta_label: content[`${button}Label`],
      });
    },
    /** The first way that is named counts. */
    dismissBy(method: 'tap_outside' | 'close_button') {
      if (visit.dismissMethod === 'swipe_down') visit.dismissMethod = method;
    },
    close() {
      if (visit.hasPressed) return;
      log('dismiss_welcome_back_modal', {
        variant,
        dismiss_method: visit.dismissMethod,
        time_on_modal_seconds: Math.round((now() - visit.openedAt) / 100) / 10,
        credit_balance_shown: amount,
        ...eligibility,
      });
    },
  };
}
