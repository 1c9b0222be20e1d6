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
  ticket?: Pick<Ticket, 'tipCalculationBase'>;
  partialContribution?: number | null;
};

/** In dollars. The percentage stays one of the same thing as when it was chosen. */
export function tipAtRate({ share, ofPart }: TipRate, bill: TippedBill): number | undefined {
  const { ticket, partialContribution: part } = bill;
  if (!ticket) return undefined;
  // A discount can make the bill smaller than what its tip is reckoned from.
  const usual = ticket.tipCalculationBase.value;
  // While the part's amounts are still being read, the usual base is that of the whole bill.
  const ofBill = part ? Math.min(usual, part) : usual;
  return money(part && ofPart ? part : ofBill).multiply(share).value;
}
