import type { Location } from '@/domain/entities';
import type { DistanceTable } from '@/domain/position/distanceTable';
import type { CarouselTile } from '../feed/carouselTiles';

/** The featured rail shows these whatever its rules say, in this order. */
export const PINNED_LOCATION_IDS = [7506, 4947];

type Front = {
  /** Where the member can use an offer. */
  offerLocations: Location[];
  pinned: Location[];
  distances?: DistanceTable;
};

/** The popular view of the featured rail begins with the nearest offer, and then the pinned places. */
export function withFeaturedFront(
  tiles: CarouselTile[],
  { offerLocations, pinned, distances }: Front,
) {
  const offered = new Set(offerLocations.map(({ id }) => id));
  const inRail = tiles.filter(({ location }) => offered.has(location.id));
  const candidates = inRail.length > 0 ? inRail : offerLocations.map(toTile);
  const promoted = nearest(candidates, distances);

  const ordered = promoted ? [promoted, ...tiles.filter((tile) => tile !== promoted)] : tiles;
  const unpinned = ordered.filter(({ location }) => !pinned.some(({ id }) => id === location.id));
  const ahead = promoted ? 1 : 0;
  return [...unpinned.slice(0, ahead), ...pinned.map(toTile), ...unpinned.slice(ahead)];
}

const toTile = (location: Location): CarouselTile => ({ location });

/** Of several that are as near, the first. */
function nearest(tiles: CarouselTile[], distances?: DistanceTable): CarouselTile | undefined {
  const milesTo = ({ location }: CarouselTile) =>
    distances?.(location)?.value ?? Number.POSITIVE_INFINITY;
  if (tiles.length === 0) return undefined;
  return tiles.reduce((best, tile) => (milesTo(tile) < milesTo(best) ? tile : best));
}
