import type { ModalRows } from '../row';

export const rewards = {
  RewardDetail: {
    params: (sample) => ({ offer: sample.offer() }),
    shows: 'How and where to use this reward.',
  },

  OfferAlert: {
    params: (sample) => ({ offer: sample.offer() }),
    shows: 'A reward that waits for you.',
  },

  OffersSheet: {
    params: (sample) => ({ offers: [sample.offer()] }),
    shows: 'Your rewards at this restaurant.',
  },
} satisfies Partial<ModalRows>;
