import type { ModalRows } from '../row';

export const help = {
  LegacyPaymentAlert: { shows: 'After paying, show your server' },

  FCLInfo: { shows: 'How to use Savora here' },

  IntroToSavora: {
    shows: 'Ready to pay?',
    steps: [{ press: 'Next' }, { see: 'Find your check number' }],
  },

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
    shows: 'More options',
    steps: [{ press: 'Thai' }],
  },

  AboutSavora: {
    shows: 'We fund restaurants',
    steps: [{ press: 'Next' }, { see: 'Your dining powers the partnership' }],
  },

  HowToPay: {
    flags: { 'variable-percent-back': 'treatment' },
    shows: 'Ask for your check',
    steps: [
      { press: 'Next' },
      { see: 'Enter the check number' },
      { press: 'Next' },
      { see: 'Go through checkout' },
      { press: 'Next' },
      { see: 'Earn up to 25% back' },
    ],
  },
} satisfies Partial<ModalRows>;
