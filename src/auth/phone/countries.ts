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

const regions: Record<string, string> = { NZ: 'NZL', AU: 'AUS' };

/** What the sign-in form starts with when a link brings a number such as "+64211234567". */
export function readPhoneNumber(phone: string) {
  const parsed = parsePhoneNumberFromString(phone);
  return {
    digits: parsed?.nationalNumber ?? '',
    country: findCountry(regions[parsed?.country ?? '']),
  };
}
