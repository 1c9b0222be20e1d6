import type { ModalRows } from '../row';

export const payment = {
  IssueSelectLocation: {
    params: () => ({ setLocation() {} }),
    shows: 'Choose the restaurant that your report is about.',
  },

  Pay: {
    params: (sample) => ({ locationId: sample.location().id }),
    shows: 'Find your bill, choose a tip and pay.',
  },

  TabDetail: {
    member: 'eva',
    params: (sample) => ({ status: 'open', transactionId: 1, locationId: sample.location().id }),
    shows: 'What is on your open tab.',
  },

  PaySuccess: {
    async params(sample) {
      const response = await sample.transaction();
      return {
        type: 'checkout',
        response,
        transactionId: response.id,
        closedAt: response.createdAt,
        totalSavings: 10,
      };
    },
    shows: 'What you paid, saved and earned.',
  },

  RedeemingModal: { shows: 'Please give us a moment.' },

  AddCard: { shows: 'Save a card to pay with.' },

  ExpensingOverlay: { shows: 'How to pay with your company’s card.' },
} satisfies Partial<ModalRows>;
