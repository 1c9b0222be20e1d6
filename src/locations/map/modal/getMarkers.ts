import type { Money } from '@/core/money';
import { checkLocationVisiblity } from '@/domain/catalog/visibilityMask';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { isLocated } from '@/domain/position/ruler';
import { getGroupLocations } from '@/domain/storeHooks';

/** "CUSTOM" is one brand or group. */
export type MapFilter = 'ALL' | 'MY_ACCOUNTS' | 'NEW_ACCOUNTS' | 'CUSTOM' | 'PASS';

/** The locations that the map and its tiles show. The balances are by group id. */
export function getMarkers(
  balances: Record<number, Money>,
  results: Location[],
  filter: MapFilter,
  group?: BrandGroup,
  brand?: Brand,
  selectedLocation?: Location,
): Location[] {
  const hasBalance = ({ groupId }: Location) => Boolean(balances[groupId]?.intValue);
  switch (filter) {
    case 'MY_ACCOUNTS':
      return results.filter(hasBalance);
    case 'NEW_ACCOUNTS':
      return results.filter((location) => !hasBalance(location) && location.getGroup()?.isSelling);
    case 'CUSTOM':
      if (!brand)
        return getGroupLocations(group)?.filter(({ location }) => isLocated(location)) ?? [];
      return brand.locations.filter(
        (location) =>
          location.id === selectedLocation?.id ||
          !checkLocationVisiblity(location, 'hideOnBrandScreen'),
      );
    default:
      return results;
  }
}
