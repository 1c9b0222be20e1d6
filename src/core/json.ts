import { isMoney, money } from './money';

type Tagged = { $money: number } | { $date: string };

/** JSON text in which money and dates are marked, so that `parse` gives them back as themselves. */
export const stringify = (value: unknown): string =>
  JSON.stringify(value, function (this: Record<string, unknown>, key, plain) {
    // `plain` has been through toJSON already; the holder still has the value itself.
    const own = this[key];
    if (isMoney(own)) return { $money: own.value } satisfies Tagged;
    if (own instanceof Date) return { $date: own.toISOString() } satisfies Tagged;
    return plain;
  });

export const parse = (text: string): unknown =>
  JSON.parse(text, (_, value: Partial<{ $money: number; $date: string }> | null) => {
    if (value?.$money !== undefined) return money(value.$money);
    if (value?.$date !== undefined) return new Date(value.$date);
    return value;
  });
