import { type Money, money } from '@/core/money';
import type { Ticket } from '@/store/records/ticket';

type TippedBill = {
  ticket?: Pick<Ticket, 'tipCalculationBase'>;
  partialContribution?: number | null;
};

/** What a tip is a percentage of, on its button and later on alike. */
export const tipBaseOf = ({ ticket, partialContribution }: TippedBill): Money =>
  money(partialContribution || ticket?.tipCalculationBase);

/** In dollars. 0.2 is 20 percent. */
export const tipAtRate = (share: number, bill: TippedBill): number | undefined =>
  bill.ticket && tipBaseOf(bill).multiply(share).value;
