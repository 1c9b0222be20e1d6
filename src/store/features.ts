import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useTracking } from '@/core/events/tracking';
import type { FeatureFlag } from './records/features';
import { type RootState, store } from './store';
import { Target, type TargetName } from './target';

/** Where a flag is on while the server has said nothing about it. */
const onByDefault: Record<string, TargetName[]> = {
  enable_discovery_home: ['savora', 'tolvo'],
  enable_explore_map: ['savora', 'tolvo'],
  enable_offers: ['savora', 'tolvo'],
  enable_prepay: ['savora', 'vyn'],
  enable_gifting: ['savora', 'vyn'],
  enable_challenges: ['savora'],
  enable_referrals: ['savora', 'tolvo'],
  enable_notifications: ['savora', 'vyn'],
  enable_subscription: ['savora'],
  enable_delivery: [],
  enable_logout_side_nav: [],
  enable_new_checkout_flow: [],
  enable_new_prepurchase: [],
  enable_review_touts: [],
  enable_integrated_menu_gallery: [],
  enable_integrated_menu: [],
  enable_integrated_menu_highlights: [],
  enable_notification_incentive: [],
  enable_async_payments: [],
  enable_balance_as_offer: [],
  limited_time_offer_design: [],
  enable_new_explore_screen: [],
};

/** What screens call a flag: its slug and, for an experiment, the side that counts as on. */
const slugs = {
  offers: ['enable_offers'],
  rewards: ['enable_offers'],
  credit: ['enable_prepay'],
  gifting: ['enable_gifting'],
  discovery: ['enable_discovery_home'],
  referrals: ['enable_referrals'],
  challenges: ['enable_challenges'],
  membership: ['enable_subscription'],
  membershipUpsell: ['enable_subscription_upsell'],
  mapExplore: ['enable_explore_map'],
  notifications: ['enable_notifications'],
  dietaryRestrictions: ['enable_dietary_restrictions'],
  recommendedFilter: ['enable_recommended_filter'],
  mapAsDefaultTab: ['enable_map_as_default_tab', 'treatment'],
  bookingAssistantModal: ['enable_booking_assistant_modal'],
  checkoutHelpModal: ['enable_checkout_help_modal'],
  clusterZoom: ['enable_cluster_zoom'],
  logoutSideNav: ['enable_logout_side_nav'],
  newPrepurchase: ['enable_new_prepurchase'],
  delivery: ['enable_delivery'],
  newCheckoutFlow: ['enable_new_checkout_flow', 'treatment'],
  aiSearch: ['enable_ai_search', 'on'],
  suggestedSearches: ['enable_ai_search', 'on'],
  reviewTouts: ['enable_review_touts'],
  locationMenuGallery: ['enable_integrated_menu_gallery'],
  integratedMenu: ['enable_integrated_menu'],
  integratedMenuHighlights: ['enable_integrated_menu_highlights'],
  welcomeBackModal: ['welcome_back_modal', 'treatment'],
  variableCreditback: ['variable-percent-back', 'treatment'],
  notificationIncentive: ['enable_notification_incentive'],
  asyncPayments: ['enable_async_payments'],
  limitedTimeOfferDesign: ['limited_time_offer_design'],
  newExploreScreen: ['enable_new_explore_screen'],
  balanceAsReward: ['enable_balance_as_offer'],
  paySuccessVariant: ['enable_pay_success_variant'],
} satisfies Record<string, [slug: string, variant?: string]>;

export function getDefaultFlag(slug: string): FeatureFlag | undefined {
  const targets = onByDefault[slug];
  return targets && { slug, name: slug, active: targets.includes(Target.current) };
}

export const findFlag = (flags: FeatureFlag[], slug: string, active = false): FeatureFlag =>
  flags.find((flag) => flag.slug === slug) ??
  getDefaultFlag(slug) ?? { slug, name: slug, beta: false, active, selfOptIn: false };

const none: FeatureFlag[] = [];

/** The server's flags are meant for members in the US. Everyone else has the defaults. */
export const featureOverrideSelector = ({ user, features }: RootState): FeatureFlag[] =>
  user.country === 'US' ? features.flags : none;

/**
 * A flag for code outside screens, whatever the member's country. An experiment counts as on only
 * for the side that is asked for.
 */
export function getInlineFlag(slug: string, active = false, variant?: string): FeatureFlag {
  const flag = findFlag(store.getState().features.flags, slug, active);
  return variant && flag.active ? { ...flag, active: flag.variant === variant } : flag;
}

export type Feature = FeatureFlag & { recordExposure: () => void };
export type Features = Record<keyof typeof slugs, Feature>;

/** All flags, for screens. An experiment without sides counts as on. */
export function useFeature(): Features {
  const flags = useSelector(featureOverrideSelector);
  const { log } = useTracking();
  return useMemo(() => {
    const features = Object.entries<[string, string?]>(slugs).map(([name, [slug, variant]]) => {
      const flag = findFlag(flags, slug);
      const active = flag.active && (!variant || !flag.variant || flag.variant === variant);
      const recordExposure = () => void log('$exposure', { flag_key: slug, variant: flag.variant });
      return [name, { ...flag, active, recordExposure }];
    });
    return Object.fromEntries(features) as Features;
  }, [flags, log]);
}
