import { remoteImage } from '@/core/images';
import {
  choice,
  either,
  flag,
  list,
  number,
  optional,
  type RecordOf,
  record,
  savedDate,
  type TypeOf,
  text,
} from '@/core/shapes';

export const paymentMethod = record({
  id: number,
  nickname: optional(text),
  zip: optional(text),
  type: choice('CreditCard', 'Native'),
  label: text,
  name: text,
  expiry: text,
  icon: text,
  isDefault: flag,
  createdAt: either(text, number),
});

/** A saved card, or the phone's own wallet (type "Native", id -1). */
export interface PaymentMethod extends TypeOf<typeof paymentMethod> {}

const address = record({
  id: number,
  tag: optional(text),
  label: text,
  city: optional(text),
  state: optional(text),
  country: optional(text),
  postalCode: optional(text),
  addressLine1: optional(text),
  addressLine2: optional(text),
  latitude: optional(number),
  longitude: optional(number),
  deliveryMethod: optional(text),
  deliveryInstructions: optional(text),
  lastSelectedAt: optional(savedDate),
});

export interface Address extends TypeOf<typeof address> {}

const userStats = record({
  billsPaidCount: number,
  totalSavings: number,
  visitedLocationsCount: number,
  totalUnspentCashback: number,
  totalUnspentCashbackBonusPercentage: number,
});

export interface UserStats extends TypeOf<typeof userStats> {}

const dietaryRestriction = record({ name: text, slug: text });

export interface DietaryRestriction extends TypeOf<typeof dietaryRestriction> {}

export const userFields = {
  id: number,
  firstName: text,
  lastName: text,
  email: text,
  /** "US", "CAN", "AUS" or "NZL". */
  country: text,
  token: text,
  phoneNumber: optional(text),
  avatar: optional(remoteImage),
  referralCode: optional(text),
  gaIdentifier: optional(text),
  subscriberId: optional(text),
  deviceTokens: list(text),
  createdAt: optional(number),
  isVerified: flag,
  paymentMethods: list(paymentMethod),
  /** Until the server has listed the cards once, an empty list is only an unknown one. */
  wereCardsRead: optional(flag),
  addresses: list(address),
  referral: optional(
    record({
      get: optional(number),
      give: optional(number),
      minSpend: optional(number),
      endDate: optional(text),
    }),
  ),
  dietaryRestrictions: list(dietaryRestriction),
  birthday: optional(text),
  stats: optional(userStats),
};

export interface User extends RecordOf<typeof userFields> {}
