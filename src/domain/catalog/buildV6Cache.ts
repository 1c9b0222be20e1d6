import { mapInPieces } from '@/core/async';
import { now } from '@/core/clock';
import { getCloudinaryURL } from '@/core/images';
import { numberOf } from '@/core/wire';
import { device } from '@/platform/system/device';
import {
  type CatalogCache,
  type LocationAddress,
  PacingStatus,
  type PosHelpConfig,
  type RawBrand,
  type RawBrandGroup,
  type RawLocation,
  type Tag,
  type TagReference,
} from '@/store/records/catalog';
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

/** The catalog as the app keeps it. One record without a required part fails it as a whole. */
export async function buildV6Cache(
  reply: CatalogReply,
  posHelps: CheckoutHelpReply['pos_helps'],
): Promise<CatalogCache> {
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
    posHelps: buildEntityIndex('id', Object.values(posHelps), transformPosHelpConfig),
    lastUpdatedAt: now(),
    version: device.version,
  };
}

const indexInPieces = async <Key extends string, Item, Entity extends Record<Key, number | string>>(
  key: Key,
  list: Item[],
  convert: (item: Item) => Entity | undefined,
): Promise<Record<string, Entity>> =>
  buildEntityIndex(key, await mapInPieces(list, convert), (entity) => entity);

const toTag = ({ icon, color, ...record }: TagRecord): Tag => ({
  ...record,
  color: color && !color.startsWith('#') ? `#${color}` : color,
  icon: typeof icon === 'string' ? { uri: icon } : icon ? getCloudinaryURL(icon.path) : undefined,
});

const toTagReferences = (tags: TagReferenceRecord[] | null | undefined): TagReference[] =>
  (tags ?? []).map(({ id, feat }) => ({ id, feat: feat ?? undefined }));

export const convertV6BrandType = (record: BrandRecord): RawBrand => ({
  id: record.id,
  slug: record.slug,
  groupId: record.group_id,
  name: record.name,
  vm: record.vm ?? undefined,
  location_ids: record.location_ids,
  isSelling: !record.sold_out,
  isLoyalty: record.loyalty ?? false,
  isDiscoverable: true,
  priorityReservationsPromptLabel: null,
  tagIds: toTagReferences(record.tags),
  gallery: toGallery(record.branding),
  pacingStatus: record.ps ?? PacingStatus.ON_TRACK,
  checkAverage: record.check_average ?? undefined,
  firstVisitOfferAmount: numberOf(record.first_visit_offer?.amount),
  firstVisitOfferMinSpend: numberOf(record.first_visit_offer?.min_spend),
  creditBackSchedule: record.pbs ?? undefined,
  // Last, since fields added after a spread take far longer.
  ...toBrandingImages(record.branding),
});

/** A group without a known brand is left out. */
export const convertV6GroupType =
  (brands: Brands) =>
  (record: GroupRecord): RawBrandGroup | undefined => {
    const brandSlugs = record.brand_slugs.filter((slug) => brands[slug]);
    if (!brandSlugs.length) return undefined;
    return {
      id: record.id,
      name: record.name,
      slug: record.group_slug,
      groupSlug: record.group_slug,
      accountTypes: [record.group_slug],
      isDiscoverable: true,
      isSelling: !record.sold_out,
      isLoyalty: record.loyalty ?? false,
      brandSlugs,
      locationsLength: brandSlugs.reduce(
        (total, slug) => total + (brands[slug]?.location_ids.length ?? 0),
        0,
      ),
      creditOptions: record.gcos?.filter(({ display }) => display).map(toCreditOption) ?? [],
      ...toBrandingImages(record.branding),
    };
  };

export const convertV6LocationType =
  (groups: Groups, brands: Brands) =>
  (record: LocationRecord): RawLocation => {
    const brand = brands[record.brand_slug];
    const parts = record.day_parts;
    const pickup = record.pickup ?? false;
    const delivery = record.delivery ?? false;
    const integratedMenu = record.integrated_menu ?? false;
    return {
      id: record.id,
      name: record.name,
      brandSlug: record.brand_slug,
      groupId: record.group_id,
      brandId: brand?.id,
      groupName: groups[record.group_id]?.name,
      brandName: brand?.name,
      tagIds: toTagReferences(record.tags),
      vm: record.vm ?? undefined,
      pacingStatus: record.ps ?? PacingStatus.ON_TRACK,
      checkAverage: brand?.checkAverage,
      rating: record.rating ?? 0,
      ranking: record.rr ?? undefined,
      popularityScoreA: record.pop_scr_a ?? undefined,
      popularityScoreB: record.pop_scr_b ?? undefined,
      reviewCount: record.review_count ?? 0,
      supportedDayParts: {
        breakfast: parts.breakfast ?? false,
        brunch: parts.brunch ?? false,
        lunch: parts.lunch ?? false,
        dinner: parts.dinner ?? false,
        nightlife: parts.nightlife ?? false,
        happyHour: parts.happy_hour ?? false,
        lateNight: parts.late_night ?? false,
      },
      location: toAddress(record.address),
      wifi: record.wifi ?? undefined,
      integratedOrderingSupported: pickup || delivery,
      onlineOrderEnabled: pickup || delivery,
      menuSupported: integratedMenu || (record.menu ?? false),
      pickupSupported: pickup,
      deliverySupported: delivery,
      reservationsSupported: record.reservation ?? false,
      isLoyalty: record.loyalty ?? false,
      isSelling: !record.sold_out,
      checkoutSupported: record.checkout ?? false,
      openTabSupported: record.open_tab ?? false,
      hasIntegratedMenu: integratedMenu,
      openDays: record.open_days ?? undefined,
      creditBackSchedule: record.pbs ?? brand?.creditBackSchedule,
    };
  };

function toAddress(record: AddressRecord): LocationAddress {
  const city = record.city ?? '';
  const stateCode = record.state_code ?? '';
  return {
    street: record.street ?? '',
    city,
    zipCode: record.zip_code ?? '',
    country: record.country_code ?? '',
    latitude: record.latitude ?? undefined,
    longitude: record.longitude ?? undefined,
    state: states[stateCode.toUpperCase()],
    stateCode,
    timezone: record.timezone ?? undefined,
    cityState: `${city} ${stateCode}`.toLowerCase().trim(),
  };
}

export const transformPosHelpConfig = (record: PosHelpRecord): PosHelpConfig => ({
  id: record.id,
  text: record.text,
  image: record.image,
  imageText: record.image_text,
  headerText: record.header_text,
  buttonAction: record.button_action,
  terminalType: record.terminal_type,
  posProviderId: record.pos_provider_id,
});
