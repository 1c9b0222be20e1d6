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

/** What a member types is national. What the phone fills in may be whole, and names its country. */
export const typedPhoneNumber = (text: string, chosen: SupportedCountry) =>
  /\+.*\d/.test(text)
    ? readPhoneNumber(text, chosen)
    : { digits: withoutPrefix(text.replace(/\D/g, ''), chosen).slice(-10), country: chosen };

/** The country's own prefix, typed without its sign. No national number of ten digits begins with it. */
const withoutPrefix = (digits: string, { phoneNumberPrefix }: SupportedCountry) =>
  digits.length < 10
    ? digits
    : digits.replace(new RegExp(`^(00)?${phoneNumberPrefix.slice(1)}`), '');
