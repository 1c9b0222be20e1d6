import type { WalletRoutes } from '@/shell/routes';
import { ON_HOME, type Rows } from '../row';

export const wallet: Rows<WalletRoutes> = {
  DiscoveryIndex: [
    {
      shows: ON_HOME,
      steps: [
        { see: 'Your Spots' },
        { press: 'Dinner' },
        { press: 'Add to favorites' },
        { press: 'Remove from favorites' },
        { press: 'View all' },
        { see: 'VIEW ALL' },
      ],
    },
    {
      flags: { enable_new_explore_screen: false },
      shows: 'Bonus week',
      steps: [{ press: 'View all' }, { see: 'VIEW ALL' }],
    },
  ],

  Wallet: [
    { shows: 'Total Balance', steps: [{ see: '$154.10' }] },
    { member: 'lena', shows: 'Pay or Refer to Earn' },
  ],

  PaymentMethods: {
    shows: 'Linked cards',
    steps: [{ see: '••••4444' }, { press: 'Add payment method' }, { see: 'Bank Level Security' }],
  },

  ExpiringCredit: [
    { member: 'finn', shows: '+ $12.35' },
    { member: 'lena', shows: 'No Transactions' },
  ],
};
