import type { RawBrand } from '@/store/records/catalog';
import type { Brand } from '../entities';

type Added = Pick<
  Brand,
  | 'groupSlug'
  | 'groupName'
  | 'brandVisitCount'
  | 'firstVisitOfferAvailable'
  | 'tags'
  | 'locations'
  | 'getGroup'
>;

/** A brand as screens see it, with the locations that can do this or that. */
export function toBrand(raw: RawBrand, added: Added): Brand {
  const { locations, brandVisitCount = 0 } = added;
  const orderLocations = locations.filter(({ onlineOrderEnabled }) => onlineOrderEnabled);
  const checkoutLocations = locations.filter(({ checkoutSupported }) => checkoutSupported);
  const menuLocations = locations.filter(({ menuSupported }) => menuSupported);
  const reservationLocations = locations.filter(
    ({ reservationsSupported }) => reservationsSupported,
  );
  // The record's own fields stand last: others added after them take ten times as long.
  return {
    groupSlug: added.groupSlug,
    groupName: added.groupName,
    brandVisitCount: added.brandVisitCount,
    hasVisited: brandVisitCount > 0,
    firstVisitOfferAvailable: added.firstVisitOfferAvailable,
    tags: added.tags,
    locations,
    orderLocations,
    onlineOrderSupported: orderLocations.length > 0,
    checkoutLocations,
    checkoutSupported: checkoutLocations.length > 0,
    reservationLocations,
    reservationsSupported: reservationLocations.length > 0,
    menuLocations,
    menuSupported: menuLocations.length > 0,
    priorityReservationsSupported: false,
    getGroup: added.getGroup,
    ...raw,
  };
}
