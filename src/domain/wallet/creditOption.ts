import { amountOf } from '@/core/money';
import type { CreditOption } from '@/store/records/cash';

/** Prepaid credit on sale, for the cash balance or for one group's account. */
export type CreditOptionRecord = {
  gco_id: number;
  pay_amount: number | string;
  get_amount: number | string;
  bonus_amount: number | string;
  /** The credit before a sale. */
  strike_through_get?: number | string | null;
  bonus_percent: number | string;
  /** Offered in the default list. */
  display?: boolean | null;
};

export const toCreditOption = (record: CreditOptionRecord): CreditOption => ({
  id: record.gco_id,
  payAmount: amountOf(record.pay_amount) ?? 0,
  creditAmount: amountOf(record.get_amount) ?? 0,
  bonusAmount: amountOf(record.bonus_amount) ?? 0,
  bonus: amountOf(record.bonus_percent) ?? 0,
  previousCreditAmount: amountOf(record.strike_through_get) || null,
});
