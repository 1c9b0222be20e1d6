import type { ModalParams } from '@/ui/modals';
import type { ModalRows } from '../row';
import type { Samples } from '../samples';

type Success = ModalParams['PaySuccess'];

/** The member's latest bill, or order, as if it had just been paid. */
const paid =
  (given: Partial<Success> = {}) =>
  async (sample: Samples): Promise<Success> => {
    const response = await sample.transaction(({ order, delivery, ticket, tip }) =>
      given.type === 'order' ? delivery : !order && ticket && tip,
    );
    return {
      type: 'checkout',
      response,
      transactionId: response.id,
      closedAt: response.createdAt,
      totalSavings: 10,
      creditBackEarned: 12.34,
      issueEncountered: false,
      ...given,
    };
  };

export const success = {
  PaySuccess: [
    {
      params: paid({ posClosed: false }),
      shows: 'Total Settled',
      steps: [
        { press: "I've Shown My Server" },
        { see: 'Savora Cash Back Earned' },
        { press: 'Done' },
      ],
    },
    {
      state: { members: { ana: { user: { location: { country: 'NZL' } } } } },
      params: paid({ posClosed: false }),
      shows: 'Vyn Business pays vendors',
    },
    { params: paid({ type: 'order' }), shows: 'Delivery Location' },
    { params: paid({ checkoutType: 'qr_pay' }), shows: 'View Bill' },
    {
      flags: { enable_pay_success_variant: 'cashback' },
      params: paid(),
      shows: 'Make the most of your',
    },
    { flags: { enable_pay_success_variant: 'next_spot' }, params: paid(), shows: 'View All' },
    {
      flags: { enable_pay_success_variant: 'counter' },
      params: paid(),
      shows: 'earned enough for a',
    },
  ],

  RedeemingModal: { shows: 'Please give us a moment.' },
} satisfies Partial<ModalRows>;
