import { isMoney, money } from './money';
import { stableHash } from './stableHashing';

/** JSON text in which money and dates are tagged, so that `parse` gives them back as themselves. */
export const stringify = (value: unknown): string =>
  JSON.stringify(value, function (this: Record<string, unknown>, key, plain) {
    // `plain` has been through toJSON already; the holder still has the value itself.
    const own = this[key];
    if (isMoney(own)) return { __type: 'currency', value: own.value };
    if (own instanceof Date)
      return Number.isNaN(own.getTime()) ? undefined : { __type: 'Date', value: own.toISOString() };
    return plain;
  });

export const parse = (text: string): unknown =>
  JSON.parse(text, (_, saved: { __type?: unknown; value?: unknown } | null) => {
    if (saved?.__type === 'currency' && typeof saved.value === 'number') return money(saved.value);
    if (saved?.__type === 'Date' && typeof saved.value === 'string') return new Date(saved.value);
    return saved;
  });

/** For saved text of too many forms to check field by field: puts a checksum in front of it. */
export const seal = (text: string): string => `${stableHash(text)}:${text}`;

/** The text as it was sealed. Nothing when it has changed since. */
export function unseal(sealed = ''): string | undefined {
  const text = sealed.slice(sealed.indexOf(':') + 1);
  return seal(text) === sealed ? text : undefined;
}
