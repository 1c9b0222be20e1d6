import { parsePhoneNumberFromString } from 'libphonenumber-js';
import type { ComponentType } from 'react';
import { AustraliaFlag, NewZealandFlag, UnitedStatesFlag } from './flags';

export type SupportedCountry = {
  value: string;
  label: string;
  phoneNumberPrefix: string;
  icon: ComponentType;
};

const unitedStates: SupportedCountry = {
  value: 'US',
  label: 'US',
  phoneNumberPrefix: '+1',
  icon: UnitedStatesFlag,
};

/** Where members can sign in. The first one holds where none is known. */
export const SUPPORTED_COUNTRIES: [SupportedCountry, ...SupportedCountry[]] = [
  unitedStates,
  { value: 'NZL', label: 'NZL', phoneNumberPrefix: '+64', icon: NewZealandFlag },
  { value: 'AUS', label: 'AUS', phoneNumberPrefix: '+61', icon: AustraliaFlag },
];

export const findCountry = (value?: string) =>
  SUPPORTED_COUNTRIES.find((country) => country.value === value) ?? SUPPORTED_COUNTRIES[0];

/** A whole number such as "+64211234567". That of a country where nobody can sign in has no digits. */
export function readPhoneNumber(phone: string, countryOfRest = unitedStates) {
  const parsed = parsePhoneNumberFromString(phone);
  const country = SUPPORTED_COUNTRIES.find(
    ({ phoneNumberPrefix }) => phoneNumberPrefix === `+${parsed?.countryCallingCode}`,
  );
  return {
    digits: (country && parsed?.nationalNumber) ?? '',
    country: country ?? countryOfRest,
  };
}

/**
 * What a member types is national, unless it begins with "+". That stays until a country's prefix and a
 * digit have followed. The number of a country where nobody can sign in stays whole, and goes nowhere.
 */
export function typedPhoneNumber(text: string, chosen: SupportedCountry) {
  const typed = text.replace(/[^\d+]/g, '');
  if (!typed.startsWith('+'))
    return { digits: withoutPrefix(text.replace(/\D/g, ''), chosen).slice(0, 10), country: chosen };
  const country = SUPPORTED_COUNTRIES.find(
    ({ phoneNumberPrefix: prefix }) => typed.startsWith(prefix) && typed !== prefix,
  );
  if (!country) return { digits: typed, country: chosen };
  const digits =
    parsePhoneNumberFromString(typed)?.nationalNumber ??
    typed.slice(country.phoneNumberPrefix.length);
  return { digits: digits.slice(0, 10), country };
}

/** Whether a number that begins with "+" can't become one of a country where members sign in. */
export const isForeign = (typed: string) =>
  typed.startsWith('+') &&
  !SUPPORTED_COUNTRIES.some(({ phoneNumberPrefix }) => phoneNumberPrefix.startsWith(typed));

/**
 * The country's own prefix, typed without its sign. No national number of ten digits begins with it. In New
 * Zealand ten digits can also follow the 0 for calls within the country.
 */
function withoutPrefix(digits: string, { value, phoneNumberPrefix }: SupportedCountry) {
  if (digits.length < 10) return digits;
  const national = digits.replace(new RegExp(`^(00)?${phoneNumberPrefix.slice(1)}`), '');
  return value === 'NZL' ? national.replace(/^0(?=\d{10})/, '') : national;
}
