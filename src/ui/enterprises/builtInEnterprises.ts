import type { EnterpriseRecord } from './enterpriseRecord';

/** What the bundle identifiers of the Tolvo edition begin with. */
export const TOLVO_BUNDLE_PREFIX = 'com.tolvo';

const CREATED = '2024-01-15T09:00:00.000Z';
const times = { created_at: CREATED, updated_at: CREATED };

type Feature = {
  slug: string;
  name: string;
  description: string;
  enabled?: boolean;
  data?: object;
};

const featuresOf = (enterpriseId: number, features: Feature[]) =>
  features.map(({ slug, name, description, enabled = true, data = {} }, index) => {
    const id = enterpriseId * 100 + index;
    const settings = { enable_self_opt_in: false, enabled, data, ...times };
    return {
      id,
      enterprise_id: enterpriseId,
      feature_id: id,
      ...settings,
      feature: { id, slug, name, description, staff_only: false, beta: false, ...settings },
    };
  });

const offers = {
  slug: 'enable_offers',
  name: 'Offers',
  description: 'Members earn credit back at restaurants.',
};
const onboardingOffers = {
  slug: 'enable_onboarding_offers',
  name: 'Welcome offers',
  description: 'New members get an offer for their first visit.',
};
const referrals = {
  slug: 'enable_referrals',
  name: 'Referrals',
  description: 'Members invite friends, and both get a bonus.',
};
const restaurantLeads = {
  slug: 'enable_restaurant_leads',
  name: 'Restaurant leads',
  description: 'Members propose restaurants for the network.',
};
const discoveryHome = {
  slug: 'enable_discovery_home',
  name: 'Discovery home',
  description: 'The home tab shows restaurants to discover.',
};
const exploreMap = {
  slug: 'enable_explore_map',
  name: 'Explore map',
  description: 'Restaurants show on a map.',
};
const amplitude = {
  slug: 'enable_amplitude',
  name: 'Analytics',
  description: 'The use of the app is measured.',
};

/** The editions as they were when the app was built, for when the server's records aren't there. */
export const builtInEnterprises = {
  enterprises: [
    {
      id: 1,
      app_id: 'savora',
      domain: 'savora.example',
      name: 'Savora',
      app_store_url: 'https://apps.savora.example/ios',
      play_store_url: 'https://apps.savora.example/android',
      exclude_brand_ids: [],
      required_email_ending: [],
      required_email_display: [],
      app_themes: 'light,dark',
      primary_color: '#201923',
      accent_color: '#EEB804',
      primary_action_color: '#EEB804',
      primary_action_text_color: '#000000',
      secondary_action_color: '#007AFF',
      secondary_action_text_color: '#FFFFFF',
      knowledge_base_url: 'https://help.savora.example',
      terms_url: 'https://www.savora.example/terms',
      privacy_url: 'https://www.savora.example/privacy',
      incentive_notice_url: 'https://www.savora.example/privacy#incentives',
      support_url: 'https://help.savora.example/contact',
      policies_url: 'https://www.savora.example/policies',
      support_email: 'support@savora.example',
      discount_percent: 0,
      ...times,
      deleted_at: null,
      bundle_ids: [
        'com.savora.app',
        'com.savora.app.staging',
        'com.savora.app.beta',
        'com.savora.app.demo',
        'com.savora.app.development',
        'com.savora.app.enterprise',
      ],
      discount_label: '',
      deeplink_bundle_ids: ['com.savora.app'],
      deeplink_package_names: ['com.savora.app'],
      from_email: 'hello@savora.example',
      from_email_name: 'Savora',
      app_store_id: '1000000001',
      preview_text: 'Dine out, earn credit back.',
      enterprise_features: featuresOf(1, [
        {
          ...offers,
          data: {
            name: 'Credit back',
            details: 'Pay your bill with Savora and get credit back for your next visit.',
            amount: 25,
          },
        },
        { ...onboardingOffers, enabled: false },
        {
          slug: 'enable_challenges',
          name: 'Challenges',
          description: 'Members reach goals and earn rewards.',
        },
        {
          slug: 'enable_gifting',
          name: 'Gifting',
          description: 'Members send credit to friends.',
        },
        {
          slug: 'enable_prepay',
          name: 'Prepay',
          description: 'Members buy credit with a bonus.',
        },
        {
          slug: 'enable_subscription',
          name: 'Membership',
          description: 'Members choose a plan with a higher rate.',
        },
        { ...referrals, data: { referral_bonus: 25, minimum_spend: 50, offer_amount: 25 } },
        restaurantLeads,
        discoveryHome,
        exploreMap,
        {
          slug: 'enable_experiences',
          name: 'Experiences',
          description: 'Restaurants offer events to book.',
        },
        amplitude,
        {
          slug: 'enable_claimable_offers_materialized_view',
          name: 'Prepared offers',
          description: 'The server keeps the list of claimable offers ready.',
        },
      ]),
    },
    {
      id: 2,
      app_id: 'tolvo',
      domain: 'tolvo.example',
      name: 'tolvo',
      app_store_url: 'https://apps.tolvo.example/ios',
      play_store_url: 'https://apps.tolvo.example/android',
      exclude_brand_ids: [],
      required_email_ending: ['.edu', '@tolvo.example', '@savora.example', '@campus.example'],
      required_email_display: ['.edu'],
      app_themes: 'light',
      primary_color: '#FFFFFF',
      accent_color: '#E02900',
      primary_action_color: '#000000',
      primary_action_text_color: '#FFFFFF',
      secondary_action_color: '#6699FF',
      secondary_action_text_color: '#000000',
      knowledge_base_url: 'https://help.tolvo.example',
      terms_url: 'https://www.tolvo.example/terms',
      privacy_url: 'https://www.tolvo.example/privacy',
      incentive_notice_url: 'https://www.tolvo.example/privacy#incentives',
      support_url: 'https://help.tolvo.example/contact',
      policies_url: 'https://www.tolvo.example/policies',
      support_email: 'support@tolvo.example',
      discount_percent: 0.2,
      ...times,
      deleted_at: null,
      bundle_ids: [
        `${TOLVO_BUNDLE_PREFIX}.app`,
        `${TOLVO_BUNDLE_PREFIX}.app.staging`,
        `${TOLVO_BUNDLE_PREFIX}.app.demo`,
      ],
      discount_label: '20% Student Dining Savings',
      deeplink_bundle_ids: ['com.tolvo.app'],
      deeplink_package_names: ['com.tolvo.app'],
      from_email: 'hello@tolvo.example',
      from_email_name: 'tolvo',
      app_store_id: '1000000002',
      preview_text: 'Students dine for less.',
      enterprise_features: featuresOf(2, [
        offers,
        {
          ...onboardingOffers,
          data: {
            name: 'Welcome to tolvo',
            details: 'Get $10 off your first bill of $25 or more.',
            amount: 10,
            minimum_spend: 25,
          },
        },
        {
          ...referrals,
          data: { referral_bonus: '25.0', minimum_spend: '30.0', offer_amount: '25.0' },
        },
        restaurantLeads,
        discoveryHome,
        exploreMap,
        {
          slug: 'enable_email_confirmation',
          name: 'E-mail confirmation',
          description: 'Members confirm their student address.',
        },
        amplitude,
      ]),
    },
  ],
} satisfies { enterprises: (EnterpriseRecord & Record<string, unknown>)[] };
