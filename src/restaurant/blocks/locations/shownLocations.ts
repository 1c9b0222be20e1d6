import type { BrandGroup, Location } from '@/domain/entities';
import type { Coordinates } from '@/domain/position/ruler';

type Branches = {
  /** The page's own. */
  location?: Location;
  /** The brand's, in its own order. */
  visible: Location[];
  nearestFirst: Location[];
};

/** Those under the map, and how many there are to list in all. */
export function listLocations({ location, visible, nearestFirst }: Branches, count: number) {
  if (!location) return { listed: nearestFirst.slice(0, count), total: visible.length };
  const isOther = ({ id }: Location) => id !== location.id;
  const others = count > 1 ? visible.slice(0, count).filter(isOther) : [];
  return { listed: [location, ...others], total: 1 + visible.filter(isOther).length };
}

export const groupLocations = ({ brands }: BrandGroup) =>
  brands.flatMap(({ locations }) => locations.slice(0, 2));

const OVERSEAS = 3000;
const WITHIN_REACH = 300;

/** What the preview and the large map bring into view. `miles` is the way to the first pin. */
export function pointsToFit(pins: Coordinates[], member?: Coordinates, miles?: number) {
  const preview = member && (miles ?? 0) <= OVERSEAS ? [member, ...pins] : pins;
  const isNear = miles !== undefined && miles < WITHIN_REACH;
  return { preview, large: isNear ? preview.slice(0, 2) : preview };
}
