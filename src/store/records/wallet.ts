import type { RemoteImage } from '@/core/images';
import type { FeatureFlag } from './features';

export type TimeRange = { start: string; end: string };

/** A day ("MONDAY") and the times it is open. */
export type DaySchedule = { day: string; timeRanges: TimeRange[] };

/** A reward that the member can claim or has claimed. */
export type Offer = {
  id: number;
  name: string;
  code: string;
  type: string;
  details: string;
  claimable: boolean;
  /** What is left of a claimed offer, else the offer's own amount. */
  amount: number;
  requiresEmailVerification: boolean;
  amountLabel: string;
  eligibleLocations: number[];
  groupId?: number;
  brandSlugs?: string[];
  isPassOffer: boolean;
  howToRedeem: string;
  claimId?: number;
  status?: string;
  originalAmount?: number;
  minimumSpend?: number;
  /** Text once it has been saved and restored. */
  expiresAt?: Date | string;
  startAt?: number;
  endAt?: Date | string;
  notifyCount?: number;
  validFrom?: string;
  restrictedToNewUsers?: boolean;
  validForDineIn: boolean;
  validForTakeout: boolean;
  validForDelivery: boolean;
  requiresProximity: boolean;
  logo?: RemoteImage | null;
  manualClaimable: boolean;
  redeemableDaysLabel?: string;
  redeemableHoursLabel?: string;
  redeemableDaysAndHoursLabel?: string;
  shoulderHours?: boolean;
  redeemableHours?: DaySchedule[];
  redeemableDaysShort?: string;
  redeemableDaysShorter?: string;
  redeemableDetails?: string;
  redeemableDetailsShort?: string;
  deeplink?: string;
  manuallyClaimableRadius: number;
  expiration?: { mode?: string };
  offerDesignTreatment?: string;
};

/** Prepaid balance that is valid at one or more restaurant groups. */
export type HouseAccount = {
  id: number;
  name: string;
  /** The key of the account in the wallet. */
  type: string;
  balance: number;
  selling?: boolean;
  groupIds: number[];
  groups: [];
};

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
