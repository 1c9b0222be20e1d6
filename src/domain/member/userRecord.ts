import { getAvatarImage } from '@/core/images';
import { dateOf, entryOf, idOf, listOf, numberOf, required, textOf } from '@/core/wire';
import type { Address, DietaryRestriction, User } from '@/store/records/user';

export type AddressRecord = {
  id: number;
  address_tag?: string;
  address_line1?: string;
  address_line2?: string;
  city?: string;
  state?: string;
  country?: string;
  postal_code?: string;
  latitude?: number;
  longitude?: number;
  delivery_instructions?: { delivery_method?: string; details?: string };
  last_selected_at?: string;
};

type ReferralRecord = {
  get?: number | null;
  give?: number | null;
  min_spend?: number | null;
  expiration?: string | null;
};

export type UserRecord = {
  id: number;
  first_name: string;
  last_name: string;
  email: string;
  location: { country: string };
  token: string;
  phone_number?: string;
  profile_picture?: { path: string } | null;
  referral_code?: string;
  details: { ga_identifier?: string };
  subscriber_id?: string;
  device_tokens?: unknown[];
  member_since?: string;
  email_verified_at?: string | null;
  referral?: ReferralRecord | null;
  dietary_restrictions?: DietaryRestriction[];
  birthday?: string | null; // "1990-04-30"
};

export const transformUser = (record: UserRecord): User => ({
  id: idOf(record.id),
  firstName: textOf(record.first_name) ?? '',
  lastName: textOf(record.last_name) ?? '',
  email: textOf(record.email) ?? '',
  country: textOf(required(record.location).country) ?? 'US',
  token: textOf(record.token) ?? '',
  phoneNumber: textOf(record.phone_number),
  avatar: getAvatarImage(textOf(record.profile_picture?.path)),
  referralCode: textOf(record.referral_code),
  gaIdentifier: textOf(required(record.details).ga_identifier),
  subscriberId: textOf(record.subscriber_id),
  deviceTokens: listOf(record.device_tokens, textOf),
  createdAt: Date.parse(textOf(record.member_since) ?? '') || undefined,
  isVerified: record.email_verified_at != null,
  paymentMethods: [],
  addresses: [],
  referral: entryOf(record.referral, toReferral),
  dietaryRestrictions: listOf(record.dietary_restrictions, toRestriction),
  birthday: textOf(record.birthday),
});

function toRestriction(record: DietaryRestriction): DietaryRestriction {
  const slug = required(textOf(record.slug));
  return { name: textOf(record.name) ?? slug, slug };
}

const toReferral = (record: ReferralRecord): User['referral'] => ({
  get: numberOf(record.get),
  give: numberOf(record.give),
  minSpend: numberOf(record.min_spend),
  endDate: textOf(record.expiration),
});

export function transformAddress(record: AddressRecord): Address {
  const addressLine1 = textOf(record.address_line1);
  const city = textOf(record.city);
  const postalCode = textOf(record.postal_code);
  return {
    id: idOf(record.id),
    tag: textOf(record.address_tag),
    label: [addressLine1, city, postalCode].filter((part) => part?.trim()).join(', '),
    city,
    state: textOf(record.state),
    country: textOf(record.country),
    postalCode,
    addressLine1,
    addressLine2: textOf(record.address_line2),
    latitude: numberOf(record.latitude),
    longitude: numberOf(record.longitude),
    deliveryMethod: textOf(record.delivery_instructions?.delivery_method),
    deliveryInstructions: textOf(record.delivery_instructions?.details),
    lastSelectedAt: dateOf(record.last_selected_at),
  };
}
