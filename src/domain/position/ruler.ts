import CheapRuler from 'cheap-ruler';

type RulerUnit = 'miles' | 'kilometers';
export type Coordinates = { latitude: number; longitude: number };
type Point = readonly [latitude: number, longitude: number];

/** Measures on a plane: fast, and exact enough within a city. */
type Ruler = { distance(one: Point, other: Point): number };

const rulers = new Map<string, Ruler>();

export function getRuler(latitude: number, unit: RulerUnit): Ruler {
  const key = `${latitude} ${unit}`;
  let ruler = rulers.get(key);
  if (!ruler) {
    const plane = new CheapRuler(latitude, unit);
    ruler = { distance: ([y1, x1], [y2, x2]) => plane.distance([x1, y1], [x2, y2]) };
    rulers.set(key, ruler);
  }
  return ruler;
}

export const getDistance = (one: Coordinates, other: Coordinates, unit: RulerUnit): number =>
  getRuler(one.latitude, unit).distance(
    [one.latitude, one.longitude],
    [other.latitude, other.longitude],
  );

/** Where a position is unknown the records also hold 0. */
export const isLocated = <T extends Partial<Coordinates>>(
  place: T | null | undefined,
): place is T & Coordinates => Boolean(place?.latitude && place.longitude);
