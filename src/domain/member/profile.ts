import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';
import { DateTime } from 'luxon';
import { regionOf } from '@/core/countries';
import type { RemoteImage } from '@/core/images';
import type { User } from '@/store/records/user';

/** What members change of their own record, in the server's names. */
export type ProfileChanges = {
  first_name?: string;
  last_name?: string;
  country?: string;
  /** "1990-04-30", or empty. */
  birthday?: string;
  phone_number?: string;
  dietary_restrictions?: string[];
};

/** The profile form's texts. */
type ProfileEntries = {
  firstName: string;
  lastName: string;
  country: string;
  birthday: string;
  phoneNumber: string;
};

type Stored = Partial<User>;

export const changesToSend = (entries: ProfileEntries, stored: Stored): ProfileChanges => ({
  first_name: entries.firstName.trim(),
  last_name: entries.lastName.trim(),
  country: entries.country,
  birthday: entries.birthday,
  ...(entries.phoneNumber !== (stored.phoneNumber ?? '') && {
    phone_number: toInternational(entries.phoneNumber, entries.country),
  }),
});

const toInternational = (number: string, country: string) =>
  parsePhoneNumberFromString(number, regionOf(country) as CountryCode)?.number;

/** In the order in which dates are typed in that country. */
export const formatBirthday = (birthday: string, country: string) =>
  DateTime.fromISO(birthday).toFormat(country === 'US' ? 'MM/dd/yyyy' : 'dd/MM/yyyy');

/** Only support can change a birthday once it is saved, so the member is asked first. */
export const isNewBirthday = (birthday: string, stored: Stored): boolean =>
  birthday !== '' && birthday !== stored.birthday;

/** A picture from the phone's library or camera. */
export type PickedPicture = RemoteImage & { base64: string };
