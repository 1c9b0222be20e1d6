import type { Payable } from '@/payment/transaction/payable';

type PaidBill = Pick<Payable, 'creditBackSupported' | 'currentCreditBackPercentLabel'>;

/** What a member has of paying as "Business". Without a valid plan the card earns nothing back. */
export function businessBenefit(bill: PaidBill): string {
  const saving = 'automatically saves your balance and rewards for personal use later.';
  return bill.creditBackSupported
    ? `Maximizes ${bill.currentCreditBackPercentLabel}% Savora Cash Back & ${saving}`
    : `Charges your card and ${saving}`;
}
