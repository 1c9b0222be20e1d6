import {
  choice,
  either,
  type Fields,
  flag,
  list,
  number,
  optional,
  record,
  savedDate,
  text,
} from '@/core/shapes';
import type { Address, PaymentMethod, User, UserStats } from '../records/user';
import { image } from './image';

export const paymentMethod = record<PaymentMethod>({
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

const address = record<Address>({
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

const userStats = record<UserStats>({
  billsPaidCount: number,
  totalSavings: number,
  visitedLocationsCount: number,
  totalUnspentCashback: number,
  totalUnspentCashbackBonusPercentage: number,
});

export const userFields: Fields<User> = {
  id: number,
  firstName: text,
  lastName: text,
  email: text,
  country: text,
  token: text,
  phoneNumber: optional(text),
  avatar: optional(image),
  referralCode: optional(text),
  gaIdentifier: optional(text),
  subscriberId: optional(text),
  deviceTokens: list(text),
  createdAt: optional(number),
  isVerified: flag,
  paymentMethods: list(paymentMethod),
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
  dietaryRestrictions: list(record({ name: text, slug: text })),
  birthday: optional(text),
  stats: optional(userStats),
};
