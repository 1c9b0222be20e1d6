import { formatCurrency, money, toCents } from '@/core/money';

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

/**
 * Follows what is typed into a field that shows an amount: the first digit starts a new one. A phone may
 * hand over the next key before it has drawn what we made of the last one. So the amount that makes way
 * can still stand before the new digits, and more than one of them.
 */
export function amountTyping() {
  let standing = '';
  let typed = '';
  let latestText = '';

  return {
    /** Tells which amount the field shows. One that wasn't typed makes way for the next digit. */
    show(text: string, isFocused: boolean) {
      if (isFocused && text === typed) return;
      standing = text;
      typed = '';
      latestText = text;
    },
    type(text: string): CurrencyInputValue {
      const known = [latestText, typed || standing];
      const isShortened = known.some((earlier) => earlier.startsWith(text));
      const lengths = known.map((earlier) => (text.startsWith(earlier) ? earlier.length : 0));
      const added = isShortened ? '' : text.slice(Math.max(...lengths));
      latestText = text;
      if (/^\D+$/.test(added)) return typedAmount(typed || standing);

      // Whoever has typed the same amount again adds to it with the next digit.
      const isOwn = typed === standing && text.length === standing.length + 1;
      if (isOwn || !text.startsWith(standing)) standing = '';
      // An amount that is pasted is written out: "$12". A key may leave "$1", where a double tap has
      // marked the digits.
      const isPasted = /\D/.test(added) && !/^\$\d$/.test(text);
      const digits = isPasted ? String(toCents(added)) : text.slice(standing.length);
      const amount = typedAmount(digits);
      typed = formatCurrency(amount.value);
      return amount;
    },
  };
}
