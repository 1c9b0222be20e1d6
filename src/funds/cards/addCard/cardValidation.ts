import valid from 'card-validator';
import type { Validation } from '@/ui/fields/formInput';

const formats: [start: RegExp, mask: string, cvvLength: number][] = [
  [/^3[47]/, '[0000] [000000] [00000]', 4],
  [/^[46]\d/, '[0000] [0000] [0000] [0000] [999]', 3],
  [/^3[068]/, '[0000] [0000] [0000] [0099]', 3],
];

export function getCardFormat(number: string) {
  const [, mask = '[0000] [0000] [0000] [0000]', cvvLength = 3] =
    formats.find(([start]) => start.test(number)) ?? [];
  return { mask, cvvLength };
}

/** A saved card shows as "Visa *4242". */
export const validateCardNumber = (number: string) =>
  number.includes('*') || valid.number(number).isValid;

export function validateExpiry(text: string): Validation {
  const { isValid, isPotentiallyValid } = valid.expirationDate(text);
  // The library hopes for a year of four digits, which the field doesn't take.
  const isUnfinished = text.length < 'MM/YY'.length && (isPotentiallyValid || text === '');
  return isValid || (!isUnfinished && 'This expiration date is not valid');
}

export const validateCVV = (cvv: string, number: string) =>
  valid.cvv(cvv, getCardFormat(number).cvvLength).isValid;
