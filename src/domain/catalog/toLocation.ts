import type { RawLocation } from '@/store/records/catalog';
import type { Location } from '../entities';

type Complete<T> = { [Field in keyof Required<T>]: T[Field] };

type Added = Pick<Location, 'brandVisitCount' | 'tags' | 'brandTags' | 'getBrand' | 'getGroup'>;

/**
 * A location as screens see it. Naming each field takes a tenth of the time of a spread, which
 * counts for 10,000 of them.
 */
export function toLocation(raw: RawLocation, added: Added): Location {
  const { street, city, stateCode } = raw.location;
  const names = [raw.name, raw.brandName, raw.groupName, city].join('');
  const tagNames = added.tags.map(({ name }) => name).join('-');
  const location: Complete<Location> = {
    id: raw.id,
    name: raw.name,
    brandSlug: raw.brandSlug,
    groupId: raw.groupId,
    brandId: raw.brandId,
    groupName: raw.groupName,
    brandName: raw.brandName,
    tagIds: raw.tagIds,
    vm: raw.vm,
    pacingStatus: raw.pacingStatus,
    checkAverage: raw.checkAverage,
    rating: raw.rating,
    ranking: raw.ranking,
    popularityScoreA: raw.popularityScoreA,
    popularityScoreB: raw.popularityScoreB,
    reviewCount: raw.reviewCount,
    supportedDayParts: raw.supportedDayParts,
    location: raw.location,
    wifi: raw.wifi,
    integratedOrderingSupported: raw.integratedOrderingSupported,
    onlineOrderEnabled: raw.onlineOrderEnabled,
    menuSupported: raw.menuSupported,
    // Delivery alone counts as well.
    pickupSupported: raw.onlineOrderEnabled,
    deliverySupported: raw.deliverySupported,
    reservationsSupported: raw.reservationsSupported,
    isLoyalty: raw.isLoyalty,
    isSelling: raw.isSelling,
    checkoutSupported: raw.checkoutSupported,
    openTabSupported: raw.openTabSupported,
    hasIntegratedMenu: raw.hasIntegratedMenu,
    openDays: raw.openDays,
    creditBackSchedule: raw.creditBackSchedule,
    searchKey: (names + tagNames).toLowerCase(),
    address: `${street}, ${city}, ${stateCode}`,
    brandVisitCount: added.brandVisitCount,
    tags: added.tags,
    brandTags: added.brandTags,
    getBrand: added.getBrand,
    getGroup: added.getGroup,
  };
  return location;
}
