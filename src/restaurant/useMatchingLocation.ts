import { useDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import { useClosestLocation } from '@/domain/position/proximityHooks';
import { getBrand, getBrandGroup, getLocation, useSelector } from '@/domain/storeHooks';
import type { GroupDetailParams } from '@/shell/routes';
import type { Subject } from './blocks/blockProps';

type Wanted = Pick<GroupDetailParams, 'locationId' | 'brandId' | 'groupId' | 'groupSlug'>;

const onlyOne = <T>(list: T[] | undefined) => (list?.length === 1 ? list[0] : undefined);

/** The most specific of what is named decides; the rest follows from it as far as it can. */
export function useMatchingLocation(wanted: Wanted): Partial<Subject> {
  const namedLocation = getLocation(wanted.locationId);
  const namedBrand = getBrand(namedLocation?.brandSlug ?? wanted.brandId);
  const group = getBrandGroup(namedBrand?.groupId ?? wanted.groupId ?? wanted.groupSlug);
  const brand = namedBrand ?? onlyOne(group?.brands);

  const isInUS = useSelector(({ user }) => user.country === 'US');
  const closest = useClosestLocation(isInUS && !namedLocation ? brand?.locations : undefined);
  const location = namedLocation ?? onlyOne(brand?.locations) ?? closest;
  const detailed = useDetailedLocation(location?.id).location;
  return { group, brand, location: detailed ?? location };
}
