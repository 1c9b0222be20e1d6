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
  text,
} from '@/core/shapes';
import {
  type BrandingImages,
  type CatalogCache,
  checkAverages,
  type LocationAddress,
  type PosHelpConfig,
  type RawBrand,
  type RawBrandGroup,
  type RawLocation,
  type Tag,
  type TagReference,
} from '../records/catalog';
import { creditOption } from './cash';
import { image } from './image';

const tag = record<Tag>({
  id: number,
  name: text,
  slug: text,
  category: optional(text),
  color: optional(either(text, choice(null))),
  icon: optional(record({ uri: text })),
});

const tagReference = record<TagReference>({ id: number, feat: optional(flag) });

const logoPair = record<BrandingImages['logo']>({ dark: optional(image), light: optional(image) });

const branding: Fields<BrandingImages> = {
  thumbnail: optional(image),
  header: optional(image),
  headerVideo: record({ source: optional(image), poster: optional(image) }),
  logo: logoPair,
  wideLogo: logoPair,
};

const group = record<RawBrandGroup>({
  ...branding,
  id: number,
  name: text,
  slug: text,
  groupSlug: text,
  accountTypes: list(text),
  isDiscoverable: flag,
  isSelling: flag,
  isLoyalty: flag,
  brandSlugs: list(text),
  locationsLength: number,
  creditOptions: list(creditOption),
});

const brand = record<RawBrand>({
  ...branding,
  id: number,
  slug: text,
  groupId: number,
  name: text,
  vm: optional(number),
  location_ids: list(number),
  isSelling: flag,
  isLoyalty: flag,
  isDiscoverable: flag,
  priorityReservationsPromptLabel: choice(null),
  tagIds: list(tagReference),
  gallery: list(record({ thumbnail: optional(image), full: optional(image) })),
  pacingStatus: number,
  checkAverage: optional(choice(...checkAverages)),
  firstVisitOfferAmount: optional(number),
  firstVisitOfferMinSpend: optional(number),
  creditBackSchedule: optional(list(number)),
});

const address = record<LocationAddress>({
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

const location = record<RawLocation>({
  id: number,
  name: text,
  brandSlug: text,
  groupId: number,
  brandId: optional(number),
  groupName: optional(text),
  brandName: optional(text),
  tagIds: list(tagReference),
  vm: optional(number),
  pacingStatus: number,
  checkAverage: optional(choice(...checkAverages)),
  rating: number,
  ranking: optional(number),
  popularityScoreA: optional(number),
  popularityScoreB: optional(number),
  reviewCount: number,
  supportedDayParts: record({
    breakfast: flag,
    brunch: flag,
    lunch: flag,
    dinner: flag,
    nightlife: flag,
    happyHour: flag,
    lateNight: flag,
  }),
  location: address,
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
  openDays: optional(text),
  creditBackSchedule: optional(list(number)),
});

const posHelp = record<PosHelpConfig>({
  id: number,
  text: text,
  image: text,
  imageText: text,
  headerText: text,
  buttonAction: text,
  terminalType: text,
  posProviderId: number,
});

export const catalogCache = record<CatalogCache>({
  tags: optional(index(tag)),
  groups: index(group),
  brands: index(brand),
  locations: index(location),
  posHelps: index(posHelp),
  lastUpdatedAt: number,
  version: optional(text),
  country: optional(text),
});
