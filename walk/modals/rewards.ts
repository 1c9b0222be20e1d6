import type { ModalRows } from '../row';

export const rewards = {
  RewardDetail: [
    {
      params: (sample) => ({ offer: sample.offer() }),
      shows: 'Toward your next $60.00+ meal',
      steps: [{ press: 'Picture 1 of' }, { press: 'Close pictures' }, { see: 'How it works' }],
    },
    {
      params: async (sample) => ({ reward: await sample.challenge(7002) }),
      shows: '4 of 15 visits',
      steps: [{ press: 'Show the locations on a map' }, { see: 'Challenge Locations' }],
    },
  ],

  OfferAlert: [
    {
      params: (sample) => ({
        offer: sample.offer(),
        showClaimAction: true,
        onDismiss: () => sample.tell('Dismissed'),
      }),
      shows: '$15 ON US',
      steps: [{ press: 'Claim now' }, { see: 'Dismissed' }],
    },
    { params: (sample) => ({ offer: sample.offer(501) }), shows: 'restaurants, bars & cafes' },
  ],

  OffersSheet: {
    params: (sample) => ({ offers: [sample.offer(), sample.offer(501)] }),
    shows: 'Oyster hour at Blue Heron',
  },
} satisfies Partial<ModalRows>;
