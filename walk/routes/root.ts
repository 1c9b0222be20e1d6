import type { RootRoutes } from '@/shell/routes';
import { ON_HOME, type Rows } from '../row';

export const root: Rows<RootRoutes> = {
  App: { shows: ON_HOME },

  Login: { member: null, shows: 'Sign in or sign up' },

  NoConnection: {
    member: null,
    faults: [{ path: '/health', status: 403 }],
    shows: 'Unsupported Network',
  },

  Loading: { leadsOn: true, shows: ON_HOME },

  NetworkConfig: { member: null, shows: 'Network Config' },

  TolvoTombstone: { member: null, shows: 'Download Savora' },

  Onboarding: { leadsOn: true, shows: ON_HOME },
};
