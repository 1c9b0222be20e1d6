import { DateTime } from 'luxon';
import { convertLocalDateStringToISO } from '@/core/dates';
import { validateBirthday } from '../fields/validators';

export const isCompleteDate = (text: string) => text.length === 10;

type Entry = { text: string; country: string; disableFutureDates?: boolean };

/** What a typed birthday says so far, in ISO order, or why it can't stand. */
export function readDateEntry({ text, country, disableFutureDates }: Entry) {
  const value = text && convertLocalDateStringToISO(text, country);
  if (!isCompleteDate(text)) return { value };

  const verdict = validateBirthday(value, country);
  // Without the flag a day that doesn't exist is left to the form's own validator.
  const counts = disableFutureDates || DateTime.fromISO(value).isValid;
  return typeof verdict === 'string' && counts ? { error: verdict } : { value };
}
