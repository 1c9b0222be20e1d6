import type { Hono } from 'hono';
import { citiesAbroad, homeCities, otherCities } from '../data/streets';
import { refuse } from './replies';

type Point = { latitude: number; longitude: number };

const fold = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^a-z0-9]+/g, ' ')
    .trim();

const middle = (points: Point[]): Point => ({
  latitude: points.reduce((sum, { latitude }) => sum + latitude, 0) / points.length,
  longitude: points.reduce((sum, { longitude }) => sum + longitude, 0) / points.length,
});

/** Postal codes, districts and cities, each by the names that people type. */
const known = new Map<string, Point>();
/** By the first three digits of a postal code, for the codes that no street here bears. */
const regions = new Map<string, Point>();
for (const city of [...citiesAbroad, ...otherCities, ...homeCities].reverse()) {
  const districts = city.districts.map((district) => {
    const ends = district.streets.flatMap(({ from, to }) => [from, to]);
    const point = middle(ends.map(([latitude, longitude]) => ({ latitude, longitude })));
    for (const name of [district.zip, district.name]) known.set(fold(name), point);
    regions.set(district.zip.slice(0, 3), point);
    return point;
  });
  for (const name of [city.name, `${city.name} ${city.state}`])
    known.set(fold(name), middle(districts));
}

/** Stands in for the outside service that finds the place that a text names. */
export function addPlaceRoutes(app: Hono) {
  app.get('/geocode', (c) => {
    const name = fold(c.req.query('q') ?? '');
    const place = known.get(name) ?? (/^\d{5}$/.test(name) && regions.get(name.slice(0, 3)));
    return place
      ? c.json(place)
      : refuse(c, 404, ['Not found', 'No such place is known here.', 'place_not_found']);
  });
}
