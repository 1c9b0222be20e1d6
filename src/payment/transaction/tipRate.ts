import { money } from '@/core/money';
import { flag, number, record, type TypeOf } from '@/core/shapes';
import type { Ticket } from '@/store/records/ticket';

/** A tip that was chosen as a percentage: its amount follows the bill. */
export const tipRate = record({
  /** 0.2 is 20 percent. */
  share: number,
  /** While the bill is split: of all that the member pays, and not of what tips usually apply to. */
  ofPart: flag,
});

export type TipRate = TypeOf<typeof tipRate>;

type TippedBill = {
  ticket?: Pick<Ticket, 'tipCalculationBase' | 'currentTransaction'>;
  partialContribution?: number | null;
};

/** In dollars. The percentage stays one of the same thing as when it was chosen. */
export function tipAtRate({ share, ofPart }: TipRate, bill: TippedBill): number | undefined {
  const { ticket, partialContribution } = bill;
  if (!ticket) return undefined;
  const paid = money(partialContribution || ticket.currentTransaction.totalAmount);
  // While the part's amounts are still being read, the base is that of the whole bill.
  const isOfPaid = ofPart && Boolean(partialContribution);
  const base = isOfPaid ? paid.value : Math.min(ticket.tipCalculationBase.value, paid.value);
  return money(base).multiply(share).value;
}
