import {
  choice,
  either,
  type Fields,
  flag,
  index,
  list,
  number,
  optional,
  record,
  savedDate,
  text,
} from '@/core/shapes';
import type { DaySchedule, HouseAccount, Offer, TimeRange } from '../records/wallet';
import type { WalletState } from '../walletSlice';
import { image } from './image';

const timeRange = record<TimeRange>({ start: text, end: text });

const daySchedule = record<DaySchedule>({ day: text, timeRanges: list(timeRange) });

const offer = record<Offer>({
  id: number,
  name: text,
  code: text,
  type: text,
  details: text,
  claimable: flag,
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
  logo: optional(either(image, choice(null))),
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

const houseAccount = record<HouseAccount>({
  id: number,
  name: text,
  type: text,
  balance: number,
  selling: optional(flag),
  groupIds: list(number),
  groups: (value): value is [] => Array.isArray(value),
});

export const walletFields: Fields<WalletState> = {
  offers: list(offer),
  accounts: index(houseAccount),
  lastUpdatedAt: number,
  cacheInvalidateAt: optional(number),
  disabledOffers: index(number),
  dismissedOffers: index(number),
};
