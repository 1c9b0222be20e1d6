import type { ModalRows } from '../row';

export const payment = {
  IssueSelectLocation: {
    params: (sample) => ({ setLocation: ({ name }) => sample.tell(`Reporting on ${name}`) }),
    shows: 'Select Location',
    steps: [
      { type: 'Lucia', into: 'Search name or zip code' },
      { press: 'Osteria Lucia, ' },
      { see: 'Reporting on Osteria Lucia' },
    ],
  },

  Pay: [
    {
      // The title is shorter on a narrow phone.
      shows: 'Select ',
      steps: [
        { type: 'Lucia', into: 'Search name or zip code' },
        { press: 'Osteria Lucia, ' },
        { type: '420', into: 'Enter your Check Number' },
        { press: 'Next' },
        { see: 'Multiple checks with this ticket code' },
      ],
    },
    {
      params: () => ({ brandSlug: 'juniper-and-rye' }),
      shows: '2 Locations',
      steps: [
        { press: 'Juniper & Rye SoHo' },
        { see: 'check number start?' },
        { press: '45' },
        { see: 'Enter the remainder of your Check Number' },
      ],
    },
    {
      params: (sample) => ({ locationId: sample.location().id, tableNumber: '9' }),
      shows: 'Multiple checks found at your table',
    },
    {
      params: () => ({ brandSlug: 'ember-pizza' }),
      shows: 'open ticket(s) at this venue',
      steps: [{ press: 'Bill $50.00' }, { see: 'Continue' }],
    },
    {
      params: (sample) => ({ locationId: sample.location('sushi-koyo').id }),
      shows: 'Scan to pay your bill',
      steps: [
        { press: 'Enable Camera' },
        { press: 'Or enter check number manually' },
        { see: 'Enter your Check Number' },
      ],
    },
    {
      params: (sample) => sample.card().then(() => ({ brandSlug: 'noodle-republic' })),
      shows: 'Pay at Noodle Republic',
      steps: [{ press: 'Charge full bill to card' }, { see: "Scan & tip on the store's register" }],
    },
    {
      params: () => ({ brandSlug: 'golden-pagoda' }),
      shows: 'Enter your exact bill amount',
      steps: [
        { type: '4200', into: '$0' },
        { press: 'Next' },
        { see: 'After paying, show your server' },
      ],
    },
    { params: () => ({ brandSlug: 'smoke-bbq' }), shows: 'Pay at the counter' },
    {
      flags: { enable_async_payments: false },
      params: (sample) => ({ locationId: sample.location().id, ticketCode: '419' }),
      shows: 'Review transaction',
      steps: [
        { press: 'Review transaction' },
        { press: 'Apply All Savings' },
        { press: 'Change Savings' },
        { press: 'Don’t use available balance' },
        { press: 'Review Bill' },
        { press: 'Pay $331.50' },
        { see: 'Payment Successful' },
      ],
    },
    {
      flags: { enable_new_checkout_flow: 'treatment' },
      state: { members: { ana: { ledger: { cardRefusals: { 1010: 'cc_incorrect_zip' } } } } },
      params: (sample) => ({ locationId: sample.location().id, ticketCode: '419' }),
      shows: 'Continue to Savings',
      steps: [
        { press: 'Continue to Savings' },
        { press: 'Welcome to Savora' },
        { press: 'Use my Savora balance' },
        { press: 'Savora Cash Back' },
        { press: 'Pay $207.00' },
        { see: 'Wrong zip code' },
        { press: 'Done' },
        { see: 'Update payment card to complete checkout' },
      ],
    },
    {
      params: (sample) => ({ locationId: sample.location().id, ticketCode: '419' }),
      shows: 'Additional Tip amount',
      steps: [
        { press: 'Split Bill' },
        { type: '5000', into: 'Bill Portion' },
        { press: 'None' },
        { see: '100% of your tip goes to staff' },
        { press: 'View Receipt' },
        { see: 'Back to payment' },
      ],
    },
    {
      flags: { enable_new_checkout_flow: 'treatment' },
      params: (sample) => ({ locationId: sample.location().id, ticketCode: '417' }),
      shows: 'View your bill',
      steps: [
        { press: 'Custom' },
        { type: '30', into: 'Tip' },
        { see: 'A tip should be at least $0.51' },
        { press: 'Business' },
        { see: 'BUSINESS EXPENSE' },
      ],
    },
    {
      member: 'eva',
      params: () => ({ brandSlug: 'casa-marisol' }),
      shows: 'Enter your exact bill amount',
      steps: [
        { type: '11800', into: '$0' },
        { press: 'Next' },
        { see: 'There is an 18% service charge on your bill' },
        { press: 'Select your server' },
        { see: 'Bar team' },
      ],
    },
    {
      params: (sample) => ({ locationId: sample.location('velvet-room').id, openTab: true }),
      shows: 'Choose one per visit',
      steps: [
        { press: 'Apply available rewards' },
        { press: 'Open Tab' },
        { see: 'Share this payment code with staff' },
      ],
    },
  ],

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
      shows: 'Card declined',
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
