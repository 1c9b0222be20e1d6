import type { AccountRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const account: Rows<AccountRoutes> = {
  Overview: { shows: 'Your profile and preferences.' },

  Profile: { shows: 'Your name, e-mail address and picture.' },

  DietaryRestrictions: { shows: 'What you don’t eat.' },

  DinePreferences: { shows: 'Tell us what you like to eat.' },
};
