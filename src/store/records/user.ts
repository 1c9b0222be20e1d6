import type { RemoteImage } from '@/core/images';

/** A saved card, or the phone's own wallet (type "Native", id -1). */
export type PaymentMethod = {
  id: number;
  nickname?: string;
  zip?: string;
  type: 'CreditCard' | 'Native';
  label: string;
  name: string;
  expiry: string;
  icon: string;
  isDefault: boolean;
  createdAt: string | number;
};

export type Address = {
  id: number;
  tag?: string;
  label: string;
  city?: string;
  state?: string;
  country?: string;
  postalCode?: string;
  addressLine1?: string;
  addressLine2?: string;
  latitude?: number;
  longitude?: number;
  deliveryMethod?: string;
  deliveryInstructions?: string;
  lastSelectedAt?: Date | string;
};

export type UserStats = {
  billsPaidCount: number;
  totalSavings: number;
  visitedLocationsCount: number;
  totalUnspentCashback: number;
  totalUnspentCashbackBonusPercentage: number;
};

export type DietaryRestriction = { name: string; slug: string };

export type User = {
  id: number;
  firstName: string;
  lastName: string;
  email: string;
  /** "US", "CAN", "AUS" or "NZL". */
  country: string;
  token: string;
  phoneNumber?: string;
  avatar?: RemoteImage;
  referralCode?: string;
  gaIdentifier?: string;
  subscriberId?: string;
  deviceTokens: string[];
  createdAt?: number;
  isVerified: boolean;
  paymentMethods: PaymentMethod[];
  /** Until the server has listed the cards once, an empty list is only an unknown one. */
  wereCardsRead?: boolean;
  addresses: Address[];
  referral?: { get?: number; give?: number; minSpend?: number; endDate?: string };
  dietaryRestrictions: DietaryRestriction[];
  birthday?: string;
  stats?: UserStats;
};
