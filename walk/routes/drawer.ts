import type { DrawerRoutes } from '@/shell/routes';
import { ON_HOME, type Rows } from '../row';

export const drawer: Rows<DrawerRoutes> = {
  Home: { shows: ON_HOME },

  AccountOverview: { shows: 'Account Settings' },

  DinePreferences: {
    params: () => ({ isEditPreferences: true }),
    shows: 'Help us make tailored suggestions',
    steps: [{ press: 'Distance' }, { see: '25 mins' }],
  },

  DeleteAccount: { shows: 'Deleting your account is permanent' },

  PaymentMethods: { shows: 'Linked cards' },

  PartnerRecommend: {
    shows: 'Get up to $1,000',
    steps: [{ press: 'Refer a restaurant' }, { see: 'Tell us a little more' }],
  },

  Referrals: {
    shows: 'Share referral',
    steps: [
      // They come with the link.
      { see: 'Your Referrals' },
      { press: 'Click to copy referral code' },
      { see: 'Copied to clipboard' },
    ],
  },

  HelpCenter: { shows: 'Support & Help' },

  Settings: {
    shows: 'Reload Cache',
    steps: [{ press: 'Dark' }, { press: 'Password Reset' }, { see: 'Please check your email' }],
  },

  Policy: { shows: 'Privacy Policy' },
};
