/*
 * Sample replies about a member's credit back: an empty one, and one built on it with a single
 * earned entry, dated relative to the given time.
 */
import type { CreditBackReply } from '@/funds/cash/creditBackQuery';

const DAY = 86_400_000;

/**
 * The spread in firstCreditBack keeps offer_name and the 60 days from here.
 */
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
