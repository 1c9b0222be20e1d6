import type { RemoteImage } from '@/core/images';
import type { CreditOption } from './cash';

export type Tag = {
  id: number;
  name: string;
  slug: string;
  /** "Awards", "Order", "Marketing Guide", "Tag Category" or another. */
  category?: string;
  color?: string | null;
  icon?: { uri: string };
};

/** A tag as a brand or location names it; `feat` marks it as one to show first. */
export type TagReference = { id: number; feat?: boolean };

/** What a guest's bill comes to, from about 5 dollars to 100 and more. */
export const checkAverages = ['very_low', 'low', 'mid', 'high', 'very_high'] as const;
export type CheckAverage = (typeof checkAverages)[number];

export enum PacingStatus {
  AT_RISK = 0,
  UNDER_PERFORMING = 1,
  ON_TRACK = 2,
  OVER_PERFORMING = 3,
  TOO_HIGH = 4,
}

type LogoPair = { dark?: RemoteImage; light?: RemoteImage };

export type BrandingImages = {
  thumbnail?: RemoteImage;
  header?: RemoteImage;
  headerVideo: { source?: RemoteImage; poster?: RemoteImage };
  logo: LogoPair;
  wideLogo: LogoPair;
};

export type RawBrandGroup = BrandingImages & {
  id: number;
  name: string;
  slug: string;
  groupSlug: string;
  /** The keys of the group's accounts in the member's wallet. */
  accountTypes: string[];
  isDiscoverable: boolean;
  isSelling: boolean;
  isLoyalty: boolean;
  brandSlugs: string[];
  locationsLength: number;
  creditOptions: CreditOption[];
};

export type RawBrand = BrandingImages & {
  id: number;
  slug: string;
  groupId: number;
  name: string;
  /** Where the brand is hidden, a bit for each surface. */
  vm?: number;
  location_ids: number[];
  isSelling: boolean;
  isLoyalty: boolean;
  isDiscoverable: boolean;
  priorityReservationsPromptLabel: null;
  tagIds: TagReference[];
  gallery: { thumbnail?: RemoteImage; full?: RemoteImage }[];
  pacingStatus: PacingStatus;
  checkAverage?: CheckAverage;
  firstVisitOfferAmount?: number;
  firstVisitOfferMinSpend?: number;
  /** Credit-back rates as fractions, Sunday first. */
  creditBackSchedule?: number[];
};

export type LocationAddress = {
  street: string;
  city: string;
  zipCode: string;
  country: string;
  latitude?: number;
  longitude?: number;
  state?: string;
  stateCode: string;
  timezone?: string;
  cityState: string;
};

export type DayPart =
  'breakfast' | 'brunch' | 'lunch' | 'dinner' | 'nightlife' | 'happyHour' | 'lateNight';

export type RawLocation = {
  id: number;
  name: string;
  brandSlug: string;
  groupId: number;
  brandId?: number;
  groupName?: string;
  brandName?: string;
  tagIds: TagReference[];
  vm?: number;
  pacingStatus: PacingStatus;
  checkAverage?: CheckAverage;
  rating: number;
  ranking?: number;
  popularityScoreA?: number;
  popularityScoreB?: number;
  reviewCount: number;
  supportedDayParts: Record<DayPart, boolean>;
  location: LocationAddress;
  wifi?: { ssid?: string; password?: string };
  integratedOrderingSupported: boolean;
  onlineOrderEnabled: boolean;
  menuSupported: boolean;
  pickupSupported: boolean;
  deliverySupported: boolean;
  reservationsSupported: boolean;
  isLoyalty: boolean;
  isSelling: boolean;
  checkoutSupported: boolean;
  openTabSupported: boolean;
  hasIntegratedMenu: boolean;
  /** Seven letters, Sunday first, "1" for open. Absent: open every day. */
  openDays?: string;
  creditBackSchedule?: number[];
};

/** A card that helps the member to find their bill at a kind of terminal. */
export type PosHelpConfig = {
  id: number;
  text: string;
  image: string;
  imageText: string;
  headerText: string;
  buttonAction: string;
  terminalType: string;
  posProviderId: number;
};

export type CatalogCache = {
  tags?: Record<string, Tag>;
  groups: Record<string, RawBrandGroup>;
  brands: Record<string, RawBrand>;
  locations: Record<string, RawLocation>;
  posHelps: Record<string, PosHelpConfig>;
  /** When it was built; 0 means never. */
  lastUpdatedAt: number;
  /** The app version that built it. */
  version?: string;
  /** Whose restaurants it holds, beside those of the US. */
  country?: string;
};
