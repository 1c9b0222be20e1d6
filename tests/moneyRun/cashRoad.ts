import type { Road } from './road';

/** Often the same amount as the time before, which must not be taken for this one. */
const OPTIONS = [9001, 9002];

export const cashRoad: Road = {
  sends: ['/api/v5/savora_cash/purchase_offers'],
  asks: /history$|heartbeat$/,
  tells: /history$/,
  noun: 'purchase',

  plan(random) {
    let optionId = random.pick(OPTIONS);
    return {
      name: 'cash',
      isRepeatable: true,
      correct() {
        optionId = random.pick(OPTIONS);
      },
      open: async (app) => (await import('./cashPage')).openCashPage(app, optionId, random),
    };
  },
};
