import { percent } from '@/core/money';
import type { Ticket } from '@/store/records/ticket';

const SHARES = [0.25, 0.33, 0.5, 0.66, 0.75];

/** The parts of a bill that are offered as buttons, in dollars. Others may have paid some of it. */
export function billShares(ticket: Pick<Ticket, 'billTotalAmount' | 'billRemaining'>) {
  const remaining = ticket.billRemaining.value;
  return SHARES.map((share) => {
    const { value } = ticket.billTotalAmount.multiply(share);
    return {
      label: `${percent(share)}%`,
      value,
      payable: Math.min(value, remaining),
      isTooMuch: remaining > 0 && value > remaining,
    };
  });
}
