import type { TabRoutes } from '@/shell/routes';
import { ON_HOME, type Rows } from '../row';

const guide = { id: 901, name: 'Best Date Nights', slug: 'best_date_nights' };

export const tabs: Rows<TabRoutes> = {
  Discovery: { shows: ON_HOME },

  Wallet: [
    { flags: { enable_discovery_home: false }, shows: 'SAVORA CASH BACK' },
    { member: 'jack', shows: 'Need Help?', steps: [{ see: 'Best of New Zealand' }] },
    {
      member: 'isla',
      state: { members: { isla: { wallet: { accounts: [] } } } },
      shows: 'Regulars deserve Rewards',
    },
  ],

  Rewards: [
    { shows: 'Three dinners this month' },
    {
      member: 'kim',
      params: () => ({ scrollTo: 'rewards' }),
      shows: 'Limited Time Offer',
      steps: [{ press: 'Show more unclaimed offers' }, { see: 'Lunch to go' }],
    },
    {
      member: 'lena',
      flags: { 'variable-percent-back': 'treatment' },
      state: { members: { lena: { offers: [] } } },
      shows: 'Get Savora cash back at 7,500+ top-rated restaurants.',
      steps: [{ see: 'Earning up to 25% back' }],
    },
  ],

  Gifting: [
    { shows: 'available to gift' },
    {
      member: 'cleo',
      state: {
        members: { cleo: { wallet: { cash_balance: 0, bills_paid_count: 0 }, offers: [] } },
      },
      shows: 'Claim a gift or offer code',
    },
    {
      params: () => ({ giftCode: 'WRONG1', invalidGiftCode: true }),
      shows: 'Invalid Gift Code',
      steps: [{ press: 'Continue' }],
    },
  ],

  History: { flags: { enable_gifting: false }, shows: 'Past Transactions' },

  Explore: [
    { shows: 'Cuisine', steps: [{ press: 'Takeout' }, { see: 'Clear Filters' }] },
    {
      params: () => ({
        searchConfig: { guide, filters: [guide], label: guide.name, sort: 'guide' },
      }),
      shows: 'SAVORA GUIDE',
    },
    {
      member: 'cleo',
      flags: { enable_booking_assistant_modal: false },
      params: () => ({
        searchConfig: { rating: 4.5 },
        resetMapCenter: false,
        welcomeBackVariant: 'highlyRated',
      }),
      shows: 'Use filters to find the right spot.',
      steps: [{ press: 'Got it!' }, { see: 'Shop Now' }],
    },
    { flags: { enable_explore_map: false }, shows: 'Explore new House Accounts' },
  ],

  ExploreSearch: [
    {
      params: () => ({ searchConfig: { remoteQueryString: 'omakase' } }),
      shows: 'Omakase',
      steps: [{ type: 'osteria', into: 'Search' }, { see: 'Osteria Lucia' }],
    },
    {
      flags: { enable_ai_search: false },
      params: () => ({ searchConfig: { remoteQueryString: 'xyzzy' } }),
      shows: "Oops, we can't find any restaurants",
    },
  ],
};
