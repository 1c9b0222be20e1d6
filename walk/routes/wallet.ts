import type { WalletRoutes } from '@/shell/routes';
import type { Rows } from '../row';

export const wallet: Rows<WalletRoutes> = {
  DiscoveryIndex: { shows: 'Two Rivers Brewing East Village' },

  Wallet: { shows: 'Your balances, credit back and cards in one place.' },

  PaymentMethods: { shows: 'Your saved cards: add one, remove one or choose the default.' },

  ExpiringCredit: { shows: 'What you have earned, and when it expires.' },
};
