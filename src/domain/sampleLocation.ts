import type { Location } from './entities';

/** For tests: half a degree from its centre to each edge. */
export const sampleRegion = { latitude: 40, longitude: -74, latitudeDelta: 1, longitudeDelta: 1 };

/** For tests: a location of a brand of its own, so many degrees north of that region's centre. */
export const sampleLocation = (id: number, own: Partial<Location> = {}, north = 0) =>
  ({
    id,
    brandSlug: `brand-${id}`,
    groupId: id,
    tags: [],
    brandTags: [],
    supportedDayParts: {},
    location: { latitude: 40 + north, longitude: -74 },
    ...own,
  }) as Location;
