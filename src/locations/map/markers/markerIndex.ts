import Supercluster, { type ClusterFeature as Cluster, type PointFeature } from 'supercluster';
import { oncePerRecord } from '@/domain/cachedSelector';
import type { Location } from '@/domain/entities';
import { type Coordinates, isLocated } from '@/domain/position/ruler';
import { project, TILE_SIZE } from '@/platform/map/mercator';
import type { Bounds } from '../mapRegions';

type Members = { locationIds: number[] };

/** Its `id` is that of its location. */
export type PinFeature = PointFeature<Members>;
export type ClusterFeature = Cluster<Members>;
export type MapFeature = PinFeature | ClusterFeature;

export const isCluster = (feature: MapFeature): feature is ClusterFeature =>
  'cluster' in feature.properties;

export function coordinateOf({ geometry }: Pick<MapFeature, 'geometry'>): Coordinates {
  const [longitude = 0, latitude = 0] = geometry.coordinates;
  return { latitude, longitude };
}

/** A marker keeps its list of ids for as long as its index stands, so that tells markers apart. */
export const areSameFeatures = (some: MapFeature[], others: MapFeature[]) =>
  some === others ||
  (some.length === others.length &&
    some.every(
      ({ properties }, at) => properties.locationIds === others[at]?.properties.locationIds,
    ));

type MarkerIndex = {
  locations: Record<number, Location>;
  markersIn(bounds: Bounds, zoom: number): MapFeature[];
  pinsOf(clusterId: number): PinFeature[];
};

/** Pins nearer to each other than the radius, in points, become one. */
export const CLUSTERING = { radius: 44, extent: TILE_SIZE, maxZoom: 17 };

/** Built once for a list, whichever maps show it. Locations without coordinates get no marker. */
export const markerIndexOf = oncePerRecord((list: Location[], clusters: boolean): MarkerIndex => {
  const locations: Record<number, Location> = {};
  const pins: PinFeature[] = [];
  for (const place of list) {
    const { id, location } = place;
    if (!isLocated(location)) continue;
    locations[id] = place;
    pins.push({
      type: 'Feature',
      id,
      properties: { locationIds: [id] },
      geometry: { type: 'Point', coordinates: [location.longitude, location.latitude] },
    });
  }
  if (!clusters) return { locations, markersIn: () => pins, pinsOf: () => [] };

  const tree = new Supercluster<Members, Members>({
    ...CLUSTERING,
    // Gathered here, the ids needn't be looked up whenever the map moves.
    reduce(cluster, { locationIds }) {
      cluster.locationIds = cluster.locationIds.concat(locationIds);
    },
  }).load(pins);
  return {
    locations,
    markersIn: (bounds, zoom) => tree.getClusters(bounds, zoom),
    pinsOf: (clusterId) => tree.getLeaves(clusterId, Number.POSITIVE_INFINITY),
  };
});

/** The room that a pin takes with its label, in points. */
export const LABELLED_PIN = { width: 100, height: 60 };

/** The ids of the pins that no other marker comes near. */
export function findLonePins(features: MapFeature[], zoom: number): number[] {
  const side = TILE_SIZE * 2 ** zoom;
  const spots = features
    .map((feature) => ({ feature, ...project(coordinateOf(feature)), isAlone: true }))
    .sort((one, other) => one.x - other.x);
  spots.forEach((spot, index) => {
    for (let at = index + 1; at < spots.length; at += 1) {
      const next = spots[at];
      if (!next || (next.x - spot.x) * side >= LABELLED_PIN.width) break;
      if (Math.abs(next.y - spot.y) * side >= LABELLED_PIN.height) continue;
      spot.isAlone = false;
      next.isAlone = false;
    }
  });
  return spots.flatMap(({ feature, isAlone }) =>
    isAlone && !isCluster(feature) ? feature.properties.locationIds : [],
  );
}
