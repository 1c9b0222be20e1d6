import currency from 'currency.js';

/** An amount in dollars, exact to the cent. */
export type Money = currency;

export const money = (value: Money | number | string | null | undefined): Money =>
  currency(value ?? 0);

export const isMoney = (value: unknown): value is Money => value instanceof currency;

export const sum = (amounts: (Money | number | string)[]): Money =>
  amounts.reduce<Money>((total, amount) => total.add(amount), money(0));

/** The amount in whole cents: a binary product would make 19.99 into 1998.9999999999998. */
export const toCents = (amount: Money | number | string): number => money(amount).intValue;

/** 0.07 is 7 percent: a binary product would make it 7.000000000000001. */
export const percent = (fraction: number | string): number =>
  currency(fraction, { precision: 8 }).multiply(100).value;

/** "$1,234.50". A whole amount loses its cents unless they are forced. */
export function formatCurrency(
  value: Money | number | string | null | undefined,
  forceCents = true,
): string {
  const text = money(value).format();
  return forceCents || !Number.isInteger(Number(value ?? 0)) ? text : text.slice(0, -3);
}

export const useBalance = formatCurrency;
