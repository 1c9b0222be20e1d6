import KDBush from 'kdbush';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { isLocated } from '@/domain/position/ruler';
import { selectAllLocations, selectLocationsSpatialIndex } from '@/domain/selectors';
import { regionAround, regionToBounds } from '@/locations/map/mapRegions';
import { store } from '@/store/store';
import { compare, type Measure } from '../measure';
import { processorTime, storeCatalog } from '../node';

/** From a few streets to the whole city, each at ten places. */
const regions = [0.005, 0.02, 0.08, 0.7].flatMap((delta) =>
  Array.from({ length: 10 }, (_, step) =>
    regionAround({ latitude: 40.72 + step * 0.004, longitude: -73.99 }, delta),
  ),
);

export const measure: Measure = async ({ size, rounds }) => {
  await storeCatalog(size);
  const index = selectLocationsSpatialIndex(store.getState());
  const points = selectAllLocations(store.getState())
    .map(({ location }) => location)
    .filter(isLocated);
  const tree = new KDBush(points.length);
  for (const { longitude, latitude } of points) tree.add(longitude, latitude);
  tree.finish();

  function plainly(region: Region) {
    const found = tree.range(...regionToBounds(region));
    const gaps = new Float64Array(points.length);
    for (const id of found) {
      const { latitude, longitude } = points[id] ?? region;
      gaps[id] = (latitude - region.latitude) ** 2 + (longitude - region.longitude) ** 2;
    }
    return found.sort((one, other) => (gaps[one] ?? 0) - (gaps[other] ?? 0));
  }

  return [
    await compare({
      what: 'the visible locations in order of distance',
      against: 'kdbush’s range and a sort by numbers',
      atMost: 2,
      rounds,
      subject: () => processorTime(() => regions.map((region) => index.locationsInRegion(region))),
      yardstick: () => processorTime(() => regions.map(plainly)),
    }),
  ];
};
