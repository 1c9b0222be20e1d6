import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';
import { utoa } from '@/core/base64';
import { config } from '@/core/config';
import { regionOf } from '@/core/countries';
import { isWebAddress } from '@/core/links';
import type { User } from '@/store/records/user';

type Guest = Partial<Pick<User, 'firstName' | 'lastName' | 'email' | 'phoneNumber' | 'country'>>;

/** A secure page on a host below Tablz's domain, which may be told who the member is. */
export function isTablzAddress(address: string): boolean {
  if (!isWebAddress(address) || !/^https?:\/\/[^/?#@\\]+\//i.test(address)) return false;
  const { protocol, hostname } = new URL(address);
  // What is sent to the local backend's stand-in never leaves the computer.
  const isSecure = protocol === 'https:' || hostname.endsWith('.localhost');
  return isSecure && hostname.toLowerCase().endsWith(`.${config.TABLZ_DOMAIN}`);
}

/** Saves the member from typing name, e-mail address and number. Other hosts learn nothing. */
export function withMemberToken(address: string, member: Guest): string {
  if (!isTablzAddress(address)) return address;
  const kept = [...new URL(address).searchParams].filter(([name]) => name !== 'token');
  const query = [...kept, ['token', memberToken(member)]]
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
  return address.replace(/(\?[^#]*)?(?=#|$)/, () => `?${query}`);
}

function memberToken({ firstName, lastName, email, phoneNumber, country = 'US' }: Guest) {
  const phone = parsePhoneNumberFromString(phoneNumber ?? '', regionOf(country) as CountryCode);
  const guest = {
    first_name: firstName,
    last_name: lastName,
    email,
    phone: phone?.formatInternational(),
  };
  return utoa(JSON.stringify(guest)).replaceAll('=', '~');
}
