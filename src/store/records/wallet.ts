import { remoteImage } from '@/core/images';
import {
  choice,
  either,
  flag,
  list,
  number,
  optional,
  record,
  type Shape,
  savedDate,
  type TypeOf,
  text,
} from '@/core/shapes';
import type { FeatureFlag } from './features';

const timeRange = record({ start: text, end: text });

export interface TimeRange extends TypeOf<typeof timeRange> {}

const daySchedule = record({ day: text, timeRanges: list(timeRange) });

/** A day ("MONDAY") and the times it is open. */
export interface DaySchedule extends TypeOf<typeof daySchedule> {}

export const offer = record({
  id: number,
  name: text,
  code: text,
  type: text,
  details: text,
  claimable: flag,
  /** What is left of a claimed offer, else the offer's own amount. */
  amount: number,
  requiresEmailVerification: flag,
  amountLabel: text,
  eligibleLocations: list(number),
  groupId: optional(number),
  brandSlugs: optional(list(text)),
  isPassOffer: flag,
  howToRedeem: text,
  claimId: optional(number),
  status: optional(text),
  originalAmount: optional(number),
  minimumSpend: optional(number),
  /** Text once it has been saved and restored. */
  expiresAt: optional(savedDate),
  startAt: optional(number),
  endAt: optional(savedDate),
  notifyCount: optional(number),
  validFrom: optional(text),
  restrictedToNewUsers: optional(flag),
  validForDineIn: flag,
  validForTakeout: flag,
  validForDelivery: flag,
  requiresProximity: flag,
  logo: optional(either(remoteImage, choice(null))),
  manualClaimable: flag,
  redeemableDaysLabel: optional(text),
  redeemableHoursLabel: optional(text),
  redeemableDaysAndHoursLabel: optional(text),
  shoulderHours: optional(flag),
  redeemableHours: optional(list(daySchedule)),
  redeemableDaysShort: optional(text),
  redeemableDaysShorter: optional(text),
  redeemableDetails: optional(text),
  redeemableDetailsShort: optional(text),
  deeplink: optional(text),
  manuallyClaimableRadius: number,
  expiration: optional(record({ mode: optional(text) })),
  offerDesignTreatment: optional(text),
});

/** A reward that the member can claim or has claimed. */
export interface Offer extends TypeOf<typeof offer> {}

const noGroups: Shape<[]> = (value): value is [] => Array.isArray(value);

export const houseAccount = record({
  id: number,
  name: text,
  /** The key of the account in the wallet. */
  type: text,
  balance: number,
  selling: optional(flag),
  groupIds: list(number),
  groups: noGroups,
});

/** Prepaid balance that is valid at one or more restaurant groups. */
export interface HouseAccount extends TypeOf<typeof houseAccount> {}

/** What one heartbeat brings of the member's wallet. */
export type WalletCache = {
  offers: Offer[];
  features: FeatureFlag[];
  cacheInvalidateAt?: number;
  lastUpdatedAt: number;
  accounts: Record<string, HouseAccount>;
  /** Absent when the server sent no readable amount: the stored balance stays. */
  cashBalance?: number;
};
