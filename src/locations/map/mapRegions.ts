const MILES_PER_DEGREE = 69;

/** How many degrees such a distance is. A degree of longitude is shorter the farther from the equator. */
export const getDeltaForMiles = (miles: number, latitude: number) => ({
  latitudeDelta: miles / MILES_PER_DEGREE,
  longitudeDelta: miles / (Math.cos((latitude * Math.PI) / 180) * MILES_PER_DEGREE),
});
