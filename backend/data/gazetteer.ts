// The places of the made-up world by their names: cities, districts, streets and their houses.
import type { Point } from '@/platform/position/geocoder.types';
import {
  type City,
  citiesAbroad,
  type District,
  homeCities,
  otherCities,
  type Street,
} from './streets';

type Spot = {
  id: string;
  name: string;
  /** Where it lies: "New York, NY 10014, USA". */
  area: string;
  country: string;
  point: Point;
  /** From its middle to its edge, in degrees. */
  reach: number;
};

type Road = { city: City; district: District; street: Street };

const cities = [...homeCities, ...otherCities, ...citiesAbroad];

const districts = cities.flatMap((city) => city.districts.map((district) => ({ city, district })));

const roads: Road[] = districts.flatMap(({ city, district }) =>
  [...new Set(district.streets)].map((street) => ({ city, district, street })),
);

const fold = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^a-z0-9]+/g, ' ')
    .trim();

const middle = (points: Point[]): Point => ({
  latitude: points.reduce((sum, { latitude }) => sum + latitude, 0) / points.length,
  longitude: points.reduce((sum, { longitude }) => sum + longitude, 0) / points.length,
});

/** A number beyond the street's own lies at its end; without one, its middle. */
function pointOn({ from, to, numbers: [first, last] }: Street, number = (first + last) / 2): Point {
  const along = Math.min(1, Math.max(0, (number - first) / (last - first)));
  const between = (start: number, end: number) =>
    Number((start + (end - start) * along).toFixed(6));
  return { latitude: between(from[0], to[0]), longitude: between(from[1], to[1]) };
}

const middleOfDistrict = ({ streets }: District) => middle(streets.map((one) => pointOn(one)));
const middleOfCity = (city: City) => middle(city.districts.map(middleOfDistrict));

/** A postal code, a district or a city. A code that no street bears counts by its first digits. */
export function findArea(text: string): Point | undefined {
  const name = fold(text);
  const city = cities.find((one) =>
    [one.name, `${one.name} ${one.state}`].map(fold).includes(name),
  );
  if (city) return middleOfCity(city);
  const found =
    districts.find(({ district }) => [district.zip, district.name].map(fold).includes(name)) ??
    districts.find(
      ({ district }) => /^\d{5}$/.test(name) && district.zip.startsWith(name.slice(0, 3)),
    );
  return found && middleOfDistrict(found.district);
}

const countryOf = ({ country }: City) => (country === 'US' ? 'USA' : country);

const areas: Spot[] = [
  ...cities.map((city, index) => ({
    id: `city-${index}`,
    name: city.name,
    area: `${city.state}, ${countryOf(city)}`,
    country: city.country,
    point: middleOfCity(city),
    reach: 0.06,
  })),
  ...districts.map(({ city, district }, index) => ({
    id: `district-${index}`,
    name: district.name,
    area: `${city.name}, ${city.state} ${district.zip}, ${countryOf(city)}`,
    country: city.country,
    point: middleOfDistrict(district),
    reach: 0.01,
  })),
];

const spotOn = (road: Road, number?: number): Spot => ({
  id: ['street', roads.indexOf(road), number].filter((part) => part !== undefined).join('-'),
  name: [number, road.street.name].filter(Boolean).join(' '),
  area: `${road.city.name}, ${road.city.state} ${road.district.zip}, ${countryOf(road.city)}`,
  country: road.city.country,
  point: pointOn(road.street, number),
  reach: number ? 0.0013 : 0.004,
});

export function spotWithId(id: string): Spot | undefined {
  const [kind, index, number] = id.split('-');
  const road = kind === 'street' ? roads[Number(index)] : undefined;
  return road ? spotOn(road, Number(number) || undefined) : areas.find((area) => area.id === id);
}

/** Up to five: each word of the text begins one of their words. A house number comes first. */
export function suggestSpots(text: string, countries: string[]): Spot[] {
  const words = fold(text).split(' ');
  const number = /^\d{1,4}$/.test(words[0] ?? '') ? Number(words[0]) : undefined;
  const fits = ({ name, area, country }: Spot) =>
    countries.includes(country) &&
    words.every((word) => ` ${fold(`${name} ${area}`)}`.includes(` ${word}`));
  const isNamed = ({ name }: Spot) => Number(fold(name).startsWith(fold(text)));
  return [...(number ? [] : areas), ...roads.map((road) => spotOn(road, number))]
    .filter(fits)
    .sort((one, other) => isNamed(other) - isNamed(one))
    .slice(0, 5);
}

/**
 * The house that a line such as "84 Bedford St, New York, NY, 10014" names. It needs a number, and
 * a postal code or a city; on a street that isn't known here it stands in the district's middle.
 */
export function findHouse(line: string) {
  const [house = '', ...rest] = line.split(',');
  const [, number, streetName = ''] = /^(\d+) (.+)$/.exec(fold(house)) ?? [];
  const names = (name: string) => ` ${fold(rest.join(' '))} `.includes(` ${fold(name)} `);
  const byZip = districts.filter(({ district }) => names(district.zip));
  const near = [...byZip, ...districts.filter(({ city }) => names(city.name))];
  const streetIn = ({ streets }: District) => streets.find(({ name }) => fold(name) === streetName);
  const found = near.find(({ district }) => streetIn(district)) ?? near[0];
  if (!number || !found) return undefined;

  const { city, district } = found;
  const street = streetIn(district);
  return {
    address_line1: house.trim(),
    city: city.name,
    state: city.state,
    country: city.country,
    postal_code: district.zip,
    ...(street ? pointOn(street, Number(number)) : middleOfDistrict(district)),
  };
}
