import { formatCurrency, money } from '@/core/money';

/** An amount in dollars, with the text that shows it. Null: the field is empty. */
export type CurrencyInputValue = { label: string; value: number | null };

export const noAmount: CurrencyInputValue = { label: '', value: null };

export function parseCurrencyInput(amount: number | string): CurrencyInputValue {
  if (typeof amount === 'number') return { label: formatCurrency(amount), value: amount };
  return { label: amount, value: /\d/.test(amount) ? money(amount).value : null };
}

const MOST_DIGITS = 9;

/** Digits come in from the right, as on a card terminal: 1, 2, 5 is $1.25. */
export function typedAmount(text: string): CurrencyInputValue {
  const digits = text.replace(/\D/g, '');
  if (!digits) return noAmount;
  const cents = String(Number(digits)).slice(0, MOST_DIGITS);
  return parseCurrencyInput(money(cents).divide(100).value);
}
