import type { HomeRoutes } from '@/shell/routes';
import { ON_HOME, type Rows } from '../row';

export const home: Rows<HomeRoutes> = {
  _Tabs: { shows: ON_HOME },

  DinePreferences: { shows: 'Get a more personalized Savora experience' },

  GroupDetail: [
    {
      params: (sample) => ({ groupId: sample.group().id, brandId: sample.brand().slug }),
      shows: 'Pasta rolled by hand every morning',
      steps: [{ press: 'Pasta by Hand' }, { see: 'Call Venue' }],
    },
    {
      flags: { enable_review_touts: true, 'variable-percent-back': 'treatment' },
      params: () => ({ locationId: 10_002 }),
      shows: 'Review Highlights',
      steps: [{ press: 'View more' }, { see: 'Hours & Savora Cash Back' }],
    },
    {
      state: { members: { ana: { wallet: { cash_balance: 0 } } } },
      params: () => ({
        groupSlug: 'slurp-station-group',
        blocks: ['brands', 'top-up', 'locations'],
      }),
      shows: 'Redeem your balance at multiple locations',
      steps: [{ see: 'Add to your available balance' }, { see: 'Redeemable at' }],
    },
    {
      // A rate that makes every restaurant a pick, whose title shimmers.
      state: { members: { ana: { wallet: { subscription: { credit_back_percent: 0.25 } } } } },
      params: () => ({ locationId: 10_004 }),
      shows: 'Savora Pick',
    },
    {
      // The catalog is loaded anew for the brand; then the group stands in for it.
      params: () => ({ groupSlug: 'slurp-station-group', brandId: 'not-yet-known' }),
      shows: 'Redeemable at',
    },
    {
      member: 'hugo',
      params: () => ({ brandId: 'mill-and-barley', blocks: ['gifting', 'top-up'] }),
      shows: 'Top up your House Account',
      steps: [{ see: 'Gift your dining credit' }],
    },
    {
      params: () => ({ groupSlug: 'harvest-room-group', blocks: ['top-up'] }),
      shows: 'Harvest Room',
      steps: [{ see: 'House Accounts are Sold Out' }],
    },
  ],

  OnlineOrder: [
    {
      params: (sample) => ({
        group: sample.group('corner-burger'),
        brand: sample.brand('corner-burger'),
      }),
      shows: 'Select Location',
      steps: [{ see: '3 Locations' }],
    },
    {
      params: (sample) => ({
        group: sample.group('olive-and-thyme'),
        brand: sample.brand('olive-and-thyme'),
        location: sample.location('olive-and-thyme'),
      }),
      shows: 'Order pickup',
      steps: [
        // In the morning the page opens with the breakfasts.
        { press: 'All Day' },
        { press: 'Chicken Shawarma Bowl' },
        { press: 'Side Size' },
        { press: 'To Share' },
        { press: 'Confirm • $5.50' },
        { see: 'To Share (+$5.50)' },
        { press: 'Add to order' },
        { see: 'Review order' },
        { press: 'Order pickup' },
        { press: 'Schedule' },
        { press: 'Confirm' },
        { press: 'Continue' },
        { see: 'Scheduled •' },
      ],
    },
    {
      params: (sample) => ({
        group: sample.group('noodle-republic'),
        brand: sample.brand('noodle-republic'),
      }),
      shows: '1 Location',
    },
    {
      params: (sample) => ({
        group: sample.group('olive-and-thyme'),
        brand: sample.brand('olive-and-thyme'),
        location: sample.location('olive-and-thyme'),
      }),
      shows: 'All Day',
      steps: [
        { type: 'Olive Oil Cake', into: 'Search menu' },
        { press: 'Olive Oil Cake' },
        { press: 'Add to order' },
        { press: 'Review order' },
        { see: 'Items Subtotal' },
        { press: 'Continue' },
        { see: 'Tip Amount' },
        { press: 'Continue' },
        { see: 'Total Due' },
      ],
    },
  ],

  PendingOrder: [
    {
      params: async (sample) => ({
        transaction: await sample.transaction(({ delivery }) => delivery),
      }),
      shows: 'Delivery Details',
    },
    {
      member: 'kim',
      params: async (sample) => ({ transaction: await sample.transaction(({ order }) => order) }),
      shows: 'Takeout Details',
      steps: [{ press: 'Get Help' }, { press: 'Order Questions' }, { see: 'Call Restaurant' }],
    },
  ],

  ReportIssue: {
    params: async (sample) => ({
      issue: 'Issue with takeout/delivery',
      // It isn't among the newest orders.
      transaction: await sample.transaction(({ id }) => id === 8001),
    }),
    shows: 'Osteria Lucia • ',
    steps: [{ press: 'Restaurant Order' }, { see: 'Ember Pizza • ' }, { see: 'Osteria Lucia • ' }],
  },

  History: [
    {
      params: () => ({ isSettingsMode: true }),
      shows: 'Past Transactions',
      steps: [
        { type: 'heron', into: 'Search box for your Savora history' },
        { press: 'Bill Paid' },
        { see: 'Tip, Service Charge & Fees' },
      ],
    },
    {
      member: 'eva',
      shows: 'In progress',
      steps: [{ press: 'In progress' }, { see: 'To close your tab' }],
    },
    { member: 'lena', shows: "You haven't dined anywhere yet." },
  ],

  HistoryDetail: [
    {
      params: async (sample) => ({
        transaction: await sample.transaction(({ id }) => id === 8009),
      }),
      shows: '$26.13*',
    },
    {
      params: async (sample) => ({
        transaction: await sample.transaction(({ id }) => id === 8016),
      }),
      shows: 'Dinner is on me!',
      steps: [{ press: 'Copy code' }, { press: 'Revoke Gift' }, { see: 'Gift Revoked' }],
    },
  ],

  PassMarketing: [
    {
      shows: 'Continue',
      steps: [
        { see: 'Unlock our best benefits' },
        { press: 'Continue' },
        { see: '1 Month Free Trial' },
      ],
    },
    { member: 'kim', params: () => ({ onboardingMode: true }), shows: 'Free membership enabled' },
  ],

  CashMarketing: [
    { shows: 'Get a bonus', steps: [{ press: 'Pay $100' }, { see: 'Savora Wallet' }] },
    {
      flags: { enable_new_prepurchase: true },
      shows: 'Get a bigger bonus',
      steps: [{ press: 'Pay $100' }, { see: 'You will NOT earn 20% back' }],
    },
  ],

  UniversalSettings: [
    {
      member: 'cleo',
      shows: 'Your Membership Benefits',
      steps: [{ see: '$9.99 / month • Renews' }],
    },
    {
      member: 'dan',
      // The alert of his tab would lie over the screen.
      state: { members: { dan: { tabs: [] } } },
      shows: 'Update Billing Info',
      steps: [
        { see: 'Unable to charge credit card' },
        { press: 'Manage membership' },
        { see: 'Cancel Membership' },
      ],
    },
    {
      member: 'eva',
      shows: 'Expired',
      steps: [
        { see: 'Membership expired' },
        { press: 'Join Savora Pass' },
        { see: 'Membership Terms' },
      ],
    },
  ],

  Referrals: { member: 'kim', shows: '2X BONUS ENDS' },

  UniversalFAQs: {
    shows: 'Savora Pass FAQs',
    steps: [{ press: 'Does my balance expire?' }, { see: 'valid for three years' }],
  },

  GiftingFAQ: {
    shows: 'Gifting FAQs',
    steps: [{ press: 'How can I contact Savora' }, { see: 'support@savora.example' }],
  },

  HouseAccounts: { shows: '$17.25' },
};
