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

  Onboarding: [
    {
      shows: 'anytime you pay',
      steps: [{ press: 'Continue' }, { see: 'Savora is accepted at' }],
    },
    {
      member: 'hugo',
      state: { members: { hugo: { offers: [], wallet: { cash_balance: '0.00', accounts: [] } } } },
      shows: 'Enter it below or continue.',
      steps: [
        { type: 'GIFTFOR-YOU1-0008002', into: '(optional)' },
        { press: 'Claim' },
        { see: 'YOUR BALANCE' },
      ],
    },
  ],
};
