import type { DrawerRoutes } from '@/shell/routes';
import { ON_HOME, type Rows } from '../row';

export const drawer: Rows<DrawerRoutes> = {
  Home: { shows: ON_HOME },

  AccountOverview: { shows: 'Your profile and preferences.' },

  DinePreferences: {
    params: () => ({ isEditPreferences: true }),
    shows: 'Help us make tailored suggestions',
    steps: [{ press: 'Distance' }, { see: '25 mins' }],
  },

  DeleteAccount: { shows: 'Close your account for good.' },

  PaymentMethods: { shows: 'Linked cards' },

  PartnerRecommend: {
    shows: 'Get up to $1,000',
    steps: [{ press: 'Refer a restaurant' }, { see: 'Tell us a little more' }],
  },

  Referrals: {
    shows: 'Share referral',
    steps: [{ press: 'Click to copy referral code' }, { see: 'Copied to clipboard' }],
  },

  HelpCenter: { shows: 'Answers, and how to reach us.' },

  Settings: { shows: 'Theme, notifications and more.' },

  Policy: { shows: 'Our terms and how we handle your data.' },
};
