import type { ModalRows } from '../row';

export const help = {
  LegacyPaymentAlert: { shows: 'Show the confirmation to your server.' },

  FCLInfo: { shows: 'How to order at this restaurant.' },

  IntroToSavora: { shows: 'Paying with the app, step by step.' },

  CheckoutHelp: {
    params: () => ({ checkoutHelpConfigs: [] }),
    shows: 'Where to find your bill’s number.',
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
