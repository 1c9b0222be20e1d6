import { idOf, numberOf, required } from '@/core/wire';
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
  id: idOf(record.gco_id),
  payAmount: required(numberOf(record.pay_amount)),
  creditAmount: required(numberOf(record.get_amount)),
  bonusAmount: numberOf(record.bonus_amount) ?? 0,
  bonus: numberOf(record.bonus_percent) ?? 0,
  previousCreditAmount: numberOf(record.strike_through_get) || null,
});
