import { mapInPieces } from '@/core/async';
import { now } from '@/core/clock';
import { getCloudinaryURL } from '@/core/images';
import {
  entryOf,
  flagOf,
  idOf,
  listOf,
  numberOf,
  oneOf,
  recordOf,
  required,
  textOf,
} from '@/core/wire';
import { device } from '@/platform/system/device';
import {
  type CatalogCache,
  checkAverages,
  type LocationAddress,
  PacingStatus,
  type PosHelpConfig,
  type RawBrand,
  type RawBrandGroup,
  type RawLocation,
  type Tag,
  type TagReference,
} from '@/store/records/catalog';
import { once } from '../cachedSelector';
import { toCreditOption } from '../wallet/creditOption';
import { toBrandingImages, toGallery } from './branding';
import { buildEntityIndex } from './buildEntityIndex';
import type {
  AddressRecord,
  BrandRecord,
  CatalogReply,
  CheckoutHelpReply,
  GroupRecord,
  LocationRecord,
  PosHelpRecord,
  TagRecord,
  TagReferenceRecord,
} from './catalogRecords';
import { states } from './places';

type Brands = Record<string, RawBrand>;
type Groups = Record<string, RawBrandGroup>;

/** The catalog as the app keeps it. */
export async function buildV6Cache(
  reply: CatalogReply,
  posHelps: CheckoutHelpReply['pos_helps'],
): Promise<CatalogCache> {
  if (!isWhole(reply)) throw new Error('The catalog lacks a required part');
  const tags = await indexInPieces('id', reply.tags, toTag);
  const brands = await indexInPieces('slug', reply.brands, convertV6BrandType);
  const groups = await indexInPieces('id', reply.groups, convertV6GroupType(brands));
  const locations = await indexInPieces(
    'id',
    reply.locations,
    convertV6LocationType(groups, brands),
  );
  return {
    tags,
    groups,
    brands,
    locations,
    posHelps: buildEntityIndex('id', Object.values(posHelps), (help) =>
      entryOf(help, transformPosHelpConfig),
    ),
    lastUpdatedAt: now(),
    version: device.version,
  };
}

/** A reply that lacks one of these must not take the place of the stored catalog. */
const isWhole = ({ brands, groups, locations }: CatalogReply) =>
  [brands, groups, locations].every(Array.isArray) &&
  groups.every((group) => !recordOf(group) || Array.isArray(group.brand_slugs)) &&
  locations.every(
    (location) =>
      !recordOf(location) || (recordOf(location.address) && recordOf(location.day_parts)),
  );

async function indexInPieces<Key extends string, Item, Entity extends Record<Key, number | string>>(
  key: Key,
  list: Item[] | null | undefined,
  convert: (item: Item) => Entity | undefined,
): Promise<Record<string, Entity>> {
  const items = Array.isArray(list) ? list : [];
  const entities = await mapInPieces(items, (item) => entryOf(item, convert));
  return buildEntityIndex(key, entities, (entity) => entity);
}

function toTag(record: TagRecord): Tag {
  const { icon } = record;
  const color = textOf(record.color);
  return {
    id: idOf(record.id),
    name: required(textOf(record.name)),
    slug: required(textOf(record.slug)),
    category: textOf(record.category),
    color: color && !color.startsWith('#') ? `#${color}` : color,
    icon: typeof icon === 'string' ? { uri: icon } : entryOf(textOf(icon?.path), getCloudinaryURL),
  };
}

// Thousands name the same few tags, and share one reference to each.
const featuredTag = once((id: number): TagReference => ({ id, feat: true }));
const plainTag = once((id: number): TagReference => ({ id }));

const toTagReference = ({ id, feat }: TagReferenceRecord) =>
  flagOf(feat) ? featuredTag(idOf(id)) : plainTag(idOf(id));

/** A rate's place tells its weekday, so none can be left out. */
function toSchedule(rates: number[] | null | undefined) {
  if (!Array.isArray(rates)) return undefined;
  return rates.every(Number.isFinite) ? rates : rates.map((rate) => numberOf(rate) ?? 0);
}

export const convertV6BrandType = (record: BrandRecord): RawBrand => ({
  id: idOf(record.id),
  slug: required(textOf(record.slug)),
  groupId: numberOf(record.group_id) ?? 0,
  name: textOf(record.name) ?? '',
  vm: numberOf(record.vm),
  location_ids: listOf(record.location_ids, numberOf),
  isSelling: !flagOf(record.sold_out),
  isLoyalty: flagOf(record.loyalty),
  isDiscoverable: true,
  priorityReservationsPromptLabel: null,
  tagIds: listOf(record.tags, toTagReference),
  gallery: toGallery(record.branding),
  pacingStatus: numberOf(record.ps) ?? PacingStatus.ON_TRACK,
  checkAverage: oneOf(record.check_average, checkAverages),
  firstVisitOfferAmount: numberOf(record.first_visit_offer?.amount),
  firstVisitOfferMinSpend: numberOf(record.first_visit_offer?.min_spend),
  creditBackSchedule: toSchedule(record.pbs),
  // Last, since fields added after a spread take far longer.
  ...toBrandingImages(record.branding),
});

/** A group without a known brand is left out. */
export const convertV6GroupType =
  (brands: Brands) =>
  (record: GroupRecord): RawBrandGroup | undefined => {
    const brandSlugs = listOf(record.brand_slugs, textOf).filter((slug) => brands[slug]);
    if (!brandSlugs.length) return undefined;
    const slug = required(textOf(record.group_slug));
    return {
      id: idOf(record.id),
      name: textOf(record.name) ?? '',
      slug,
      groupSlug: slug,
      accountTypes: [slug],
      isDiscoverable: true,
      isSelling: !flagOf(record.sold_out),
      isLoyalty: flagOf(record.loyalty),
      brandSlugs,
      locationsLength: brandSlugs.reduce(
        (total, slug) => total + (brands[slug]?.location_ids.length ?? 0),
        0,
      ),
      creditOptions: listOf(record.gcos, (option) =>
        option.display ? toCreditOption(option) : undefined,
      ),
      ...toBrandingImages(record.branding),
    };
  };

export const convertV6LocationType =
  (groups: Groups, brands: Brands) =>
  (record: LocationRecord): RawLocation => {
    const brandSlug = textOf(record.brand_slug) ?? '';
    const groupId = numberOf(record.group_id) ?? 0;
    const brand = brands[brandSlug];
    const wifi = recordOf(record.wifi);
    const pickup = flagOf(record.pickup);
    const delivery = flagOf(record.delivery);
    const integratedMenu = flagOf(record.integrated_menu);
    return {
      id: idOf(record.id),
      name: textOf(record.name) ?? '',
      brandSlug,
      groupId,
      brandId: brand?.id,
      groupName: groups[groupId]?.name,
      brandName: brand?.name,
      tagIds: listOf(record.tags, toTagReference),
      vm: numberOf(record.vm),
      pacingStatus: numberOf(record.ps) ?? PacingStatus.ON_TRACK,
      checkAverage: brand?.checkAverage,
      rating: numberOf(record.rating) ?? 0,
      ranking: numberOf(record.rr),
      popularityScoreA: numberOf(record.pop_scr_a),
      popularityScoreB: numberOf(record.pop_scr_b),
      reviewCount: numberOf(record.review_count) ?? 0,
      supportedDayParts: toDayParts(record.day_parts),
      location: toAddress(record.address),
      wifi: wifi && { ssid: textOf(wifi.ssid), password: textOf(wifi.password) },
      integratedOrderingSupported: pickup || delivery,
      onlineOrderEnabled: pickup || delivery,
      menuSupported: integratedMenu || flagOf(record.menu),
      pickupSupported: pickup,
      deliverySupported: delivery,
      reservationsSupported: flagOf(record.reservation),
      isLoyalty: flagOf(record.loyalty),
      isSelling: !flagOf(record.sold_out),
      checkoutSupported: flagOf(record.checkout),
      openTabSupported: flagOf(record.open_tab),
      hasIntegratedMenu: integratedMenu,
      openDays: textOf(record.open_days),
      creditBackSchedule: toSchedule(record.pbs) ?? brand?.creditBackSchedule,
    };
  };

const dayParts = [
  'breakfast',
  'brunch',
  'lunch',
  'dinner',
  'nightlife',
  'happy_hour',
  'late_night',
] as const;

function toDayParts(record: LocationRecord['day_parts']): RawLocation['supportedDayParts'] {
  let bits = 0;
  for (const part of dayParts) bits = bits * 2 + (flagOf(record[part]) ? 1 : 0);
  return dayPartsOf(bits);
}

// Thousands serve the same meals, and share one record of them.
const dayPartsOf = once((bits: number) => ({
  breakfast: (bits & 64) > 0,
  brunch: (bits & 32) > 0,
  lunch: (bits & 16) > 0,
  dinner: (bits & 8) > 0,
  nightlife: (bits & 4) > 0,
  happyHour: (bits & 2) > 0,
  lateNight: (bits & 1) > 0,
}));

// Thousands lie in the same few cities, and share one text of each.
const stateOf = once((stateCode: string) => ({
  state: states[stateCode.toUpperCase()],
  cityStateOf: once((city: string) => `${city} ${stateCode}`.toLowerCase().trim()),
}));

function toAddress(record: AddressRecord): LocationAddress {
  const city = textOf(record.city) ?? '';
  const stateCode = textOf(record.state_code) ?? '';
  const { state, cityStateOf } = stateOf(stateCode);
  return {
    street: textOf(record.street) ?? '',
    city,
    zipCode: textOf(record.zip_code) ?? '',
    country: textOf(record.country_code) ?? '',
    latitude: numberOf(record.latitude),
    longitude: numberOf(record.longitude),
    state,
    stateCode,
    timezone: textOf(record.timezone),
    cityState: cityStateOf(city),
  };
}

export const transformPosHelpConfig = (record: PosHelpRecord): PosHelpConfig => ({
  id: idOf(record.id),
  text: textOf(record.text) ?? '',
  image: textOf(record.image) ?? '',
  imageText: textOf(record.image_text) ?? '',
  headerText: textOf(record.header_text) ?? '',
  buttonAction: textOf(record.button_action) ?? '',
  terminalType: textOf(record.terminal_type) ?? '',
  posProviderId: numberOf(record.pos_provider_id) ?? 0,
});
