import type { AccountRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const account: Rows<AccountRoutes> = {
  Overview: { shows: 'Your profile and preferences.' },

  Profile: { shows: 'Your name, e-mail address and picture.' },

  DietaryRestrictions: { shows: 'What you don’t eat.' },

  DinePreferences: [
    {
      params: () => ({ isEditPreferences: true }),
      shows: 'Help us make tailored suggestions',
      steps: [{ press: 'Atmosphere' }, { see: 'What matters most to you' }],
    },
    {
      params: () => ({ isEditPreferences: true }),
      shows: 'Help us make tailored suggestions',
      steps: [{ press: 'Takeout' }, { see: 'Tell us about your week' }],
    },
  ],
};
