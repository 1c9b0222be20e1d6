import type { AccountRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const account: Rows<AccountRoutes> = {
  Overview: { member: 'kim', shows: 'Gluten free, Vegetarian' },

  Profile: {
    shows: 'Update Profile',
    steps: [
      { type: 'Ana 2', into: 'First Name' },
      { see: 'No numbers allowed' },
      { press: 'Email' },
      { see: 'Change email address?' },
    ],
  },

  DietaryRestrictions: {
    shows: 'Always double check',
    steps: [{ press: 'Keto' }, { press: 'No dietary restrictions' }],
  },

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
