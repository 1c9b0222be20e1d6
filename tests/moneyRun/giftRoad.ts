import type { Road } from './road';

const GIFT_GROUP = 'osteria-lucia-group';

export type PlannedGift = {
  account: 'cash' | typeof GIFT_GROUP;
  giftType: 'existing' | 'purchase';
  recipient: string;
  /** Of a gift out of a balance. */
  dollars: number;
  /** On a later day: the giver sees its code once the e-mail has been scheduled. */
  isByEmail: boolean;
};

/** A gift of cash or of a group's credit, out of the balance or bought. */
export const giftRoad: Road = {
  sends: [
    '/api/v5/savora_cash/gifts',
    '/api/v5/savora_cash/purchases',
    '/api/v2/credit_gifts.json',
    '/api/v5/current_user/gifts',
  ],
  asks: /history$|send_grid_email$|heartbeat$/,
  tells: /history$|send_grid_email$/,
  noun: 'gift',

  plan(random, { state }, { wallet }) {
    // Enough for a second gift: else the server would refuse what the app must not send.
    wallet.cash_balance = '500.00';
    wallet.accounts = (state.members.kim?.wallet.accounts ?? [])
      .filter(({ account_type }) => account_type === GIFT_GROUP)
      .map((account) => ({ ...account, balance: 500 }));
    const gift: PlannedGift = {
      account: random.pick(['cash', GIFT_GROUP] as const),
      giftType: random.pick(['existing', 'purchase'] as const),
      // Often the recipient and amount of the gift before, which must not be taken for this one.
      recipient: random.pick(['Sam', 'Sam', 'Noor']),
      dollars: random.chance(0.5) ? 40 : random.integer(100, 10_000) / 100,
      isByEmail: random.chance(0.5),
    };
    return {
      isRepeatable: true,
      correct() {
        gift.dollars = random.integer(100, 10_000) / 100;
        gift.recipient = random.pick(['Sam', 'Noor']);
      },
      name: `${gift.giftType} gift of ${gift.account}`,
      open: async (app) => (await import('./giftPage')).openGiftPage(app, gift, random),
    };
  },
};
