/*
 * Supplies three states of a member's credit back, each built on the one before by spreading it:
 * none, one earned amount, and a longer history with the same balance.
 */
import type { CreditBackReply } from '@/funds/cash/creditBackQuery';

const DAY = 86_400_000;

export const noCreditBack: CreditBackReply = {
  offer_name: 'Savora Cash Back',
  balance: 0,
  balance_expiration_date: null,
  balance_expiration_days: 60,
  history: [],
};

/** What a member has earned on the one bill that they have paid. */
export const firstCreditBack = (time: number): CreditBackReply => ({
  ...noCreditBack,
  balance: '12.35',
  balance_expiration_date: new Date(time + 57 * DAY).toISOString(),
  history: [
    {
      type: 'Cash Back',
      title: 'Osteria Lucia',
      amount: '12.35',
      parsed_date: 'Three days ago',
      action_label: 'Earned',
      completed_at_date: new Date(time - 3 * DAY).toISOString(),
      brand_name: 'Osteria Lucia',
      tx_type: 'credit',
      credit_transaction_id: 8001,
    },
  ],
});

/** The same balance, after a friend's bonus has come and been spent. */
export function creditBackOfRegular(time: number): CreditBackReply {
  const latest = firstCreditBack(time);
  const ago = (days: number) => ({
    parsed_date: `${days} days ago`,
    completed_at_date: new Date(time - days * DAY).toISOString(),
  });
  // Amounts have no sign, so tx_type is what tells that this one was taken off.
  const spent = {
    ...ago(19),
    type: 'Redeemed',
    title: 'Sushi Koyo',
    amount: 25,
    action_label: 'Redeemed',
    brand_name: 'Sushi Koyo',
    tx_type: 'debit',
    credit_transaction_id: '8009',
  };
  const bonus = {
    ...ago(21),
    type: 'Referral',
    title: 'Cleo L. joined Savora',
    amount: '25.00',
    action_label: 'Completed',
    brand_name: null,
    referral_offer_claim_id: 16_103,
  };
  // Newest first: 3, 19 and 21 days ago. The balance needs no change, as 25 came in and 25 went
  // out, which leaves 12.35.
  return { ...latest, history: [...latest.history, spent, bonus] };
}
