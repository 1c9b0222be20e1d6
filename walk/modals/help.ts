import type { ModalRows } from '../row';

export const help = {
  LegacyPaymentAlert: { shows: 'After paying, show your server' },

  FCLInfo: { shows: 'How to use Savora here' },

  IntroToSavora: { shows: 'Paying with the app, step by step.' },

  CheckoutHelp: {
    params: (sample) => ({ checkoutHelpConfigs: sample.checkoutHelp(1, 2, 3) }),
    shows: 'The number stands at the top',
    steps: [{ press: 'My bill looks different' }, { see: 'OPTION 2' }],
  },

  CustomCuisine: {
    params: () => ({
      slug: 'cuisines',
      options: [{ label: 'Thai', value: 'thai' }],
      onOptionsAdded() {},
    }),
    shows: 'Find what you like.',
  },

  AboutSavora: { shows: 'What the network does for you.' },

  HowToPay: { shows: 'Paying with the app, step by step.' },
} satisfies Partial<ModalRows>;
