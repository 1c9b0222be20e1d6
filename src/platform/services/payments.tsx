import { openKeyValueStore } from '../storage/keyValueStore';
import type { Payments } from './payments.types';

// A browser has no wallet. A test gives it one by setting "wallet" to "accepts" or "cancels", and
// finds the sheet that it would have shown under "walletSheet".
const kept = openKeyValueStore('device');

export const payments: Payments = {
  async initialise() {},
  Provider: ({ children }) => <>{children}</>,
  isWalletSupported: async () => kept.getString('wallet') !== undefined,
  async createWalletToken(sheet) {
    kept.set('walletSheet', JSON.stringify(sheet));
    return kept.getString('wallet') === 'accepts' ? 'tok_wallet' : undefined;
  },
};
