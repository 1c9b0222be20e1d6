// Streets for the map: those on which the restaurants stand, and made-up ones around them.
import { citiesAbroad, crossing, homeCities, otherCities } from '../data/streets';
import { cut, middleOf, type Point, type Shape, toShape } from './geometry';
import * as newYork from './newYork';

export type NamedStreet = { name: string; line: Shape };

/** Lanes and wider roads, which show within the area only. */
export type Grid = { area: Shape; lanes: Shape[]; roads: Shape[]; isInManhattan: boolean };

const cities = [...homeCities, ...otherCities, ...citiesAbroad];

export const districts = cities.flatMap((city) =>
  city.districts.map((district) => {
    const streets = [...new Set(district.streets)].map(
      ({ name, from, to }): NamedStreet => ({ name, line: toShape([from, to]) }),
    );
    return {
      name: district.name,
      city: city.name,
      streets,
      middle: middleOf(streets.flatMap(({ line }) => line)),
      isInManhattan: city.name === 'New York',
      hasNumberedStreets: streets.length > 8,
    };
  }),
);

/** Each at its first district. */
export const towns = districts
  .filter(({ city }, index) => city !== districts[index - 1]?.city)
  .map(({ city, middle }) => ({ name: city, middle }));

export const neighbours = Object.entries(newYork.neighbours).map(([name, spot]) => ({
  name,
  middle: middleOf(toShape([spot])),
}));

/** There and back again: a tile cuts every shape as a ring. */
export const highways = newYork.highways.map((way) => toShape([...way, ...[...way].reverse()]));

/** Between two lanes, on the square of the world. */
const BLOCK = 3.6e-6;
const REACH = 130;

const count = (length: number) => Array.from({ length }, (_, index) => index);
const squaredGap = (one: Point, other: Point) => (one.x - other.x) ** 2 + (one.y - other.y) ** 2;

const unnumbered = districts.filter(({ hasNumberedStreets }) => !hasNumberedStreets);

/** A district lays lanes along its first street, as far as it is the nearest district. */
function gridOf({ middle, streets, isInManhattan }: (typeof districts)[number]): Grid {
  const disc = count(24).map((step) => ({
    x: middle.x + REACH * BLOCK * Math.cos((step * Math.PI) / 12),
    y: middle.y + REACH * BLOCK * Math.sin((step * Math.PI) / 12),
  }));
  const area = unnumbered
    .filter((other) => other.isInManhattan === isInManhattan)
    .reduce(
      (rest, other) => cut(rest, (at) => squaredGap(at, other.middle) - squaredGap(at, middle)),
      disc,
    );

  const [from = middle, to = middle] = streets[0]?.line ?? [];
  const angle = Math.atan2(to.y - from.y, to.x - from.x);
  const at = (along: number, across: number): Point => ({
    x: from.x + BLOCK * (along * Math.cos(angle) - across * Math.sin(angle)),
    y: from.y + BLOCK * (along * Math.sin(angle) + across * Math.cos(angle)),
  });
  const end = REACH + 10;
  const lines = (every: number) =>
    count(2 * end + 1)
      .map((index) => index - end)
      .filter((step) => step % every === 0)
      .flatMap((step) => [
        [at(-end, step), at(end, step)],
        [at(step * 1.6, -end), at(step * 1.6, end)],
      ]);
  return { area, lanes: lines(1), roads: lines(7), isInManhattan };
}

const [FIRST_STREET, LAST_STREET] = [14, 230];
const [WEST, EAST] = [-0.04, 0.04];

const numberedStreet = (number: number) =>
  toShape([crossing(number, WEST), crossing(number, EAST)]);

const uptown: Grid = {
  area: [...numberedStreet(FIRST_STREET), ...numberedStreet(LAST_STREET).reverse()],
  lanes: count(LAST_STREET - FIRST_STREET).map((index) => numberedStreet(FIRST_STREET + index)),
  roads: [
    ...newYork.wideStreets.map(numberedStreet),
    ...newYork.avenues.map((east) =>
      toShape([crossing(FIRST_STREET, east), crossing(LAST_STREET, east)]),
    ),
  ],
  isInManhattan: true,
};

export const grids = [...unnumbered.map(gridOf), uptown];
