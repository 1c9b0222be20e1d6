import { around, distance } from 'geokdbush';
import KDBush from 'kdbush';
import type { RawLocation } from '@/store/records/catalog';
import { type Coordinates, isLocated } from './ruler';

/** A part of the map: its centre, and how many degrees it spans. */
export type Region = Coordinates & { latitudeDelta: number; longitudeDelta: number };

const KILOMETERS_PER_MILE = 1.60934;
const MILES_PER_KILOMETER = 0.621371;
/** Nothing on Earth is further away, in kilometers. */
const FURTHEST = 20_000;

type Vector = { x: number; y: number; z: number };

function toVector({ latitude, longitude }: Coordinates): Vector {
  const [north, east] = [(latitude * Math.PI) / 180, (longitude * Math.PI) / 180];
  const radius = Math.cos(north);
  return { x: radius * Math.cos(east), y: radius * Math.sin(east), z: Math.sin(north) };
}

/**
 * Finds the places of a fixed list in a region or around a point. Answers are positions in that
 * list. Places without coordinates are never found.
 */
export class GeoSpatialIndex {
  private readonly tree: KDBush;
  /** The list's positions by the tree's own. */
  private readonly positions: number[] = [];
  /** Where each place lies on a ball of radius 1, by the tree's positions. */
  private readonly onGlobe: Vector[] = [];

  constructor(locations: Pick<RawLocation, 'location'>[]) {
    locations.forEach(({ location }, position) => {
      if (isLocated(location)) this.positions.push(position);
    });
    this.tree = new KDBush(this.positions.length);
    for (const position of this.positions) {
      const { longitude = 0, latitude = 0 } = locations[position]?.location ?? {};
      this.tree.add(longitude, latitude);
      this.onGlobe.push(toVector({ latitude, longitude }));
    }
    this.tree.finish();
  }

  /** The padding cuts off so large a part of the region's height. What is nearest to `from` comes first. */
  locationsInRegion(
    region: Region,
    sort = true,
    padding = { top: 0, bottom: 0 },
    from: Coordinates = region,
  ): number[] {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
    const found = this.tree.range(
      longitude - longitudeDelta / 2,
      latitude - latitudeDelta / 2 + padding.bottom * latitudeDelta,
      longitude + longitudeDelta / 2,
      latitude + latitudeDelta / 2 - padding.top * latitudeDelta,
    );
    if (!sort) return this.inList(found);
    // The straight way through the globe grows with the way along it, and needs no sines.
    const center = toVector(from);
    const gaps = new Float64Array(this.positions.length);
    for (const id of found) {
      const { x, y, z } = this.onGlobe[id] ?? center;
      gaps[id] = (x - center.x) ** 2 + (y - center.y) ** 2 + (z - center.z) ** 2;
    }
    return this.inList(found.sort((one, other) => (gaps[one] ?? 0) - (gaps[other] ?? 0)));
  }

  around(
    { latitude, longitude }: Coordinates,
    count?: number,
    miles = Number.POSITIVE_INFINITY,
    filter?: (position: number) => boolean,
  ): number[] {
    if (count === 0) return [];
    const kilometers = miles * KILOMETERS_PER_MILE;
    return this.inList(
      around(
        this.tree,
        longitude,
        latitude,
        count,
        kilometers < FURTHEST ? kilometers : undefined,
        filter && ((id) => filter(this.positions[id] as number)),
      ),
    );
  }

  closest(
    point: Coordinates,
    miles?: number,
    filter?: (position: number) => boolean,
  ): number | undefined {
    return this.around(point, 1, miles, filter)[0];
  }

  /** In miles, along the surface. */
  static distance(one: Coordinates, other: Coordinates): number {
    const kilometers = distance(one.longitude, one.latitude, other.longitude, other.latitude);
    return kilometers * MILES_PER_KILOMETER;
  }

  private inList(ids: number[]): number[] {
    return ids.map((id) => this.positions[id] as number);
  }
}
