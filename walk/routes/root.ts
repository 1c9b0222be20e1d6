import type { RootRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const root: Rows<RootRoutes> = {
  App: { shows: 'Two Rivers Brewing East Village' },

  Login: { member: null, shows: 'Sign in or sign up' },

  NoConnection: {
    member: null,
    faults: [{ path: '/health', status: 403 }],
    shows: 'Unsupported Network',
  },

  Loading: { leadsOn: true, shows: 'Two Rivers Brewing East Village' },

  NetworkConfig: { member: null, shows: 'Network Config' },

  TolvoTombstone: { member: null, shows: 'Download Savora' },

  Onboarding: { leadsOn: true, shows: 'Welcome, Ana' },
};
