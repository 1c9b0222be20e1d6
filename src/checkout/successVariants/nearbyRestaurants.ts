import { useMemo } from 'react';
import type { Money } from '@/core/money';
import type { Brand, Location } from '@/domain/entities';
import type { GeoSpatialIndex } from '@/domain/position/GeoSpatialIndex';
import { type Coordinates, isLocated } from '@/domain/position/ruler';
import { selectAllLocations, selectLocationsSpatialIndex, useSelector } from '@/domain/selectors';
import type { CheckAverage } from '@/store/records/catalog';
import { getAffordableCheckAverages } from '../success/paySuccessVariant';

const MOST_CARDS = 5;
const MOST_BRANDS = 12;

type Surroundings = {
  locations: Location[];
  index: GeoSpatialIndex;
  position?: Partial<Coordinates>;
};

/** So many brands, each by the nearest of its locations that fit. None without a position. */
function nearestByBrand(
  { locations, index, position }: Surroundings,
  count: number,
  fits: (location: Location) => boolean,
): Map<string, Location> {
  const found = new Map<string, Location>();
  if (!isLocated(position)) return found;
  const isWanted = (location?: Location): location is Location =>
    location !== undefined && !found.has(location.brandSlug) && fits(location);

  // The index calls its filter in no order of distance, so a brand is taken only from its answers.
  // When a chain has filled those, it is asked again for the brands that are left.
  while (found.size < count) {
    const asked = 2 * (count - found.size);
    const nearest = index.around(position, asked, undefined, (at) => isWanted(locations[at]));
    for (const location of nearest.map((at) => locations[at]))
      if (found.size < count && isWanted(location)) found.set(location.brandSlug, location);
    if (nearest.length < asked) break;
  }
  return found;
}

/** One location a brand, nearest first. Those whose distance isn't known come last. */
export function findAffordableLocations(surroundings: Surroundings, tiers: CheckAverage[]) {
  if (tiers.length === 0) return [];
  const fits = ({ checkAverage }: Location) => !!checkAverage && tiers.includes(checkAverage);
  const found = nearestByBrand(surroundings, MOST_CARDS, fits);
  for (const location of surroundings.locations) {
    if (found.size === MOST_CARDS) break;
    if (fits(location) && !found.has(location.brandSlug)) found.set(location.brandSlug, location);
  }
  return [...found.values()];
}

/** The nearest brands that have a picture to show. */
export function findNearbyBrands(surroundings: Surroundings): Brand[] {
  const found = nearestByBrand(surroundings, MOST_BRANDS, (one) => !!one.getBrand()?.header);
  return [...found.values()].flatMap((location) => location.getBrand() ?? []);
}

function useSurroundings(): Surroundings {
  const locations = useSelector(selectAllLocations);
  const index = useSelector(selectLocationsSpatialIndex);
  const position = useSelector(({ geolocation }) => geolocation.position);
  return useMemo(() => ({ locations, index, position }), [locations, index, position]);
}

/** The restaurants nearby whose usual bill the balance covers. */
export function useAffordableLocations(balance: Money) {
  const surroundings = useSurroundings();
  return useMemo(() => {
    const affordableTiers = getAffordableCheckAverages(balance);
    const affordableLocations = findAffordableLocations(surroundings, affordableTiers);
    return { affordableTiers, affordableLocations };
  }, [surroundings, balance]);
}

export function useNearbyBrands(): Brand[] {
  const surroundings = useSurroundings();
  return useMemo(() => findNearbyBrands(surroundings), [surroundings]);
}
