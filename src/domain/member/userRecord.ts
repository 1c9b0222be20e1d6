import { getAvatarImage } from '@/core/images';
import type { Address, User } from '@/store/records/user';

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
  referral?: { get: number; give: number; min_spend: number; expiration?: string } | null;
  dietary_restrictions?: string[];
  birthday?: string | null; // "1990-04-30"
};

export const transformUser = (record: UserRecord): User => ({
  id: record.id,
  firstName: record.first_name,
  lastName: record.last_name,
  email: record.email,
  country: record.location.country,
  token: record.token,
  phoneNumber: record.phone_number,
  avatar: getAvatarImage(record.profile_picture?.path),
  referralCode: record.referral_code,
  gaIdentifier: record.details.ga_identifier,
  subscriberId: record.subscriber_id,
  deviceTokens: record.device_tokens ?? [],
  createdAt: Date.parse(record.member_since ?? ''),
  isVerified: record.email_verified_at != null,
  paymentMethods: [],
  addresses: [],
  referral: record.referral
    ? {
        get: record.referral.get,
        give: record.referral.give,
        minSpend: record.referral.min_spend,
        endDate: record.referral.expiration,
      }
    : undefined,
  dietaryRestrictions: record.dietary_restrictions ?? [],
  birthday: record.birthday ?? undefined,
});

export const transformAddress = (record: AddressRecord): Address => ({
  id: record.id,
  tag: record.address_tag,
  label: [record.address_line1, record.city, record.postal_code]
    .filter((part) => part?.trim())
    .join(', '),
  city: record.city,
  state: record.state,
  country: record.country,
  postalCode: record.postal_code,
  addressLine1: record.address_line1,
  addressLine2: record.address_line2,
  latitude: record.latitude,
  longitude: record.longitude,
  deliveryMethod: record.delivery_instructions?.delivery_method,
  deliveryInstructions: record.delivery_instructions?.details,
  lastSelectedAt: new Date(record.last_selected_at ?? Number.NaN),
});
