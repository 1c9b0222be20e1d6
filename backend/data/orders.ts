import type { CreditBackReply } from '@/funds/cash/creditBackQuery';
import type { Restaurants } from './city';

const DAY = 86_400_000;

/** A bill by what the restaurant's own terminal calls the place and the bill. */
export type OpenBill = { external_location_id: string; ticket_number: string; lid: number };

export const createBills = ({ locations }: Restaurants): OpenBill[] =>
  locations
    .filter(({ brand_slug }) => brand_slug === 'osteria-lucia')
    .map(({ id }) => ({ external_location_id: 'LUCIA', ticket_number: '417', lid: id }));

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
