import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';
import { DateTime } from 'luxon';
import { now } from '@/core/clock';
import { regionOf } from '@/core/countries';
import type { Validation } from './formInput';

const emailForm =
  /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d](?:[a-z\d-]*[a-z\d])?(?:\.[a-z\d](?:[a-z\d-]*[a-z\d])?)+$/i;

/** For an e-mail address, in some editions only with one of certain endings. */
export const createEmailValidator =
  (endings: string[] = [], message = 'Please enter a valid email address') =>
  (address: string): Validation => {
    const isAdmitted = endings.length === 0 || endings.some((ending) => address.endsWith(ending));
    if (!address || !isAdmitted) return message;
    return emailForm.test(address) || 'Email is not valid';
  };

export const validateHasValue = (value: string): Validation =>
  value.startsWith(' ') ? 'No spaces allowed' : value !== '';

export function validateName(name = ''): Validation {
  if (/\d/.test(name)) return 'No numbers allowed';
  if (/[:/;()£$&@"!?]/.test(name)) return 'No symbols allowed';
  if (/[|\u{1F300}-\u{1F64F}\u{1F680}-\u{1FAFF}]/u.test(name)) return 'No emojis allowed';
  return name.trim() !== '';
}

/** How many digits a number has without its prefixes; ten where nothing else is said. */
const lengths: Record<string, number[]> = { NZL: [8, 9, 10], AUS: [9] };

export function validatePhoneNumber(number: string, country: string): boolean {
  const region = regionOf(country) as CountryCode;
  const digits = parsePhoneNumberFromString(number, region)?.nationalNumber.length ?? 0;
  return (lengths[country] ?? [10]).includes(digits);
}

export function validatePassword(password: string): Validation {
  if (!password) return false;
  return (
    (/\d/.test(password) && password.length >= 8) ||
    'Password must contain a number and be 8 or more characters.'
  );
}

/** How members type a date: the month first in the US, the day first elsewhere. */
export const dateFormat = (country: string) => (country === 'US' ? 'MM/DD/YYYY' : 'DD/MM/YYYY');

export const dateFormatError = (country: string) =>
  `Date must be entered as ${dateFormat(country)}`;

/** For a date such as "1990-04-30". Members see it in the order of their country. */
export function validateBirthday(date: string, country = 'US'): Validation {
  if (date?.length !== 10) return false;
  const day = DateTime.fromFormat(date, 'yyyy-MM-dd');
  if (!day.isValid || day.year < 1900) return dateFormatError(country);
  return day.toMillis() <= now() || 'Birthday cannot be in the future';
}

/** A gift code has 6 characters, or 20; it may also be left out. */
export const validateGiftCode = (code: string) => [0, 6, 20].includes(code.length);
