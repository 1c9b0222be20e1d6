import type { User } from '@/store/records/user';
import type { Member } from './data/members';

/**
 * What the app keeps of a signed-in member in the browser's local storage. A page that finds it
 * there starts signed in.
 */
export function signedInStorage({ user }: Member): Record<string, string> {
  const kept: User = {
    id: user.id,
    firstName: user.first_name,
    lastName: user.last_name,
    email: user.email,
    country: user.location.country,
    token: user.token,
    phoneNumber: user.phone_number,
    referralCode: user.referral_code,
    deviceTokens: [],
    createdAt: Date.parse(user.member_since),
    isVerified: Boolean(user.email_verified_at),
    paymentMethods: [],
    addresses: [],
    dietaryRestrictions: user.dietary_restrictions ?? [],
  };
  const slice = (name: string, value: object) => [
    `redux:persist/persist:reducer:${name}`,
    `s${JSON.stringify(value)}`,
  ];
  return Object.fromEntries([
    slice('user', kept),
    slice('settings', { country: user.location.country }),
  ]);
}
