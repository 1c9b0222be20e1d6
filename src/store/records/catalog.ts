import { remoteImage } from '@/core/images';
import {
  choice,
  either,
  flag,
  index,
  list,
  number,
  optional,
  type RecordOf,
  record,
  type Shape,
  type TypeOf,
  text,
} from '@/core/shapes';
import { creditOption } from './cash';

const tag = record({
  id: number,
  name: text,
  slug: text,
  /** "Awards", "Order", "Marketing Guide", "Tag Category" or another. */
  category: optional(text),
  color: optional(either(text, choice(null))),
  icon: optional(record({ uri: text })),
});

export interface Tag extends TypeOf<typeof tag> {}

const tagReference = record({ id: number, feat: optional(flag) });

/** A tag as a brand or location names it; `feat` marks it as one to show first. */
export interface TagReference extends TypeOf<typeof tagReference> {}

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

const pacingStatus: Shape<PacingStatus> = number;

const logoPair = record({ dark: optional(remoteImage), light: optional(remoteImage) });

const brandingImages = {
  thumbnail: optional(remoteImage),
  header: optional(remoteImage),
  headerVideo: record({ source: optional(remoteImage), poster: optional(remoteImage) }),
  logo: logoPair,
  wideLogo: logoPair,
};

export interface BrandingImages extends RecordOf<typeof brandingImages> {}

const rawBrandGroup = record({
  ...brandingImages,
  id: number,
  name: text,
  slug: text,
  groupSlug: text,
  /** The keys of the group's accounts in the member's wallet. */
  accountTypes: list(text),
  isDiscoverable: flag,
  isSelling: flag,
  isLoyalty: flag,
  brandSlugs: list(text),
  locationsLength: number,
  creditOptions: list(creditOption),
});

export interface RawBrandGroup extends TypeOf<typeof rawBrandGroup> {}

const rawBrand = record({
  ...brandingImages,
  id: number,
  slug: text,
  groupId: number,
  name: text,
  /** Where the brand is hidden, a bit for each surface. */
  vm: optional(number),
  location_ids: list(number),
  isSelling: flag,
  isLoyalty: flag,
  isDiscoverable: flag,
  priorityReservationsPromptLabel: choice(null),
  tagIds: list(tagReference),
  gallery: list(record({ thumbnail: optional(remoteImage), full: optional(remoteImage) })),
  pacingStatus,
  checkAverage: optional(choice(...checkAverages)),
  firstVisitOfferAmount: optional(number),
  firstVisitOfferMinSpend: optional(number),
  /** Credit-back rates as fractions, Sunday first. */
  creditBackSchedule: optional(list(number)),
});

export interface RawBrand extends TypeOf<typeof rawBrand> {}

const locationAddress = record({
  street: text,
  city: text,
  zipCode: text,
  country: text,
  latitude: optional(number),
  longitude: optional(number),
  state: optional(text),
  stateCode: text,
  timezone: optional(text),
  cityState: text,
});

export interface LocationAddress extends TypeOf<typeof locationAddress> {}

const dayParts = {
  breakfast: flag,
  brunch: flag,
  lunch: flag,
  dinner: flag,
  nightlife: flag,
  happyHour: flag,
  lateNight: flag,
};

export type DayPart = keyof typeof dayParts;

const rawLocation = record({
  id: number,
  name: text,
  brandSlug: text,
  groupId: number,
  brandId: optional(number),
  groupName: optional(text),
  brandName: optional(text),
  tagIds: list(tagReference),
  vm: optional(number),
  pacingStatus,
  checkAverage: optional(choice(...checkAverages)),
  rating: number,
  ranking: optional(number),
  popularityScoreA: optional(number),
  popularityScoreB: optional(number),
  reviewCount: number,
  supportedDayParts: record(dayParts),
  location: locationAddress,
  wifi: optional(record({ ssid: optional(text), password: optional(text) })),
  integratedOrderingSupported: flag,
  onlineOrderEnabled: flag,
  menuSupported: flag,
  pickupSupported: flag,
  deliverySupported: flag,
  reservationsSupported: flag,
  isLoyalty: flag,
  isSelling: flag,
  checkoutSupported: flag,
  openTabSupported: flag,
  hasIntegratedMenu: flag,
  /** Seven letters, Sunday first, "1" for open. Absent: open every day. */
  openDays: optional(text),
  creditBackSchedule: optional(list(number)),
});

export interface RawLocation extends TypeOf<typeof rawLocation> {}

const posHelpConfig = record({
  id: number,
  text,
  image: text,
  imageText: text,
  headerText: text,
  buttonAction: text,
  terminalType: text,
  posProviderId: number,
});

/** A card that helps the member to find their bill at a kind of terminal. */
export interface PosHelpConfig extends TypeOf<typeof posHelpConfig> {}

export const catalogCache = record({
  tags: optional(index(tag)),
  groups: index(rawBrandGroup),
  brands: index(rawBrand),
  locations: index(rawLocation),
  posHelps: index(posHelpConfig),
  /** When it was built; 0 means never. */
  lastUpdatedAt: number,
  /** The app version that built it. */
  version: optional(text),
  /** Whose restaurants it holds, beside those of the US. */
  country: optional(text),
});

export interface CatalogCache extends TypeOf<typeof catalogCache> {}
