import type { MapRegion } from './map.types';
import { edgesOf, regionToBoundingBox, regionWithin } from './mercator';

/** Android's map takes and tells the mean of its edges in place of the middle of its picture. */
export function toAndroid(region: MapRegion): MapRegion {
  const { topLeft, bottomRight } = edgesOf(region);
  return { ...region, latitude: (topLeft.latitude + bottomRight.latitude) / 2 };
}

export function fromAndroid(region: MapRegion): MapRegion {
  const { longitudeDelta } = region;
  // East of New Zealand the right edge has the smaller longitude.
  const width = longitudeDelta < 0 ? longitudeDelta + 360 : longitudeDelta;
  return regionWithin(regionToBoundingBox({ ...region, longitudeDelta: width }));
}
