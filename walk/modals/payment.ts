import type { ModalRows } from '../row';

export const payment = {
  IssueSelectLocation: {
    params: () => ({ setLocation() {} }),
    shows: 'Choose the restaurant that your report is about.',
  },

  Pay: {
    params: (sample) => ({ locationId: sample.location().id }),
    shows: 'Checkout',
  },

  TabDetail: [
    {
      member: 'eva',
      params: () => ({ transactionId: 901, paymentNumber: '417 901' }),
      shows: 'To close your tab, speak with your server.',
    },
    {
      member: 'eva',
      params: (sample) => ({
        status: 'stripe_error_no_holds',
        transactionId: 901,
        locationId: sample.location('velvet-room').id,
      }),
      faults: [{ path: '/api/v5/history/transactions/*', status: 500 }],
      shows: 'Your charges will appear here.',
      steps: [{ see: 'Card declined' }],
    },
  ],

  AddCard: [
    {
      shows: 'Enable quick checkout',
      steps: [
        { type: '4000000000000069', into: 'Card number' },
        { type: '1240', into: 'Expiry date' },
        { type: '123', into: 'Security code' },
        { type: '10014', into: 'Zip Code' },
        { press: 'Add Card' },
        { see: 'This card has expired.' },
      ],
    },
    {
      params: () => ({ skippable: true }),
      shows: 'Skip',
      steps: [
        { press: 'Bank Level Security' },
        { see: 'How secure is my card?' },
        { press: 'Go back' },
        { press: 'Skip' },
        { see: 'Are you sure?' },
      ],
    },
    {
      member: 'dan',
      params: async (sample) => ({ card: await sample.card() }),
      shows: 'Enter a zip code for your payment card.',
    },
  ],

  ExpensingOverlay: { member: 'cleo', shows: 'NEW PAYMENT FEATURE' },
} satisfies Partial<ModalRows>;
