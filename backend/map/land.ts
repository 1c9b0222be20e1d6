import { readFileSync } from 'node:fs';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import { cutToSquare, type Shape, type Spot, toShape } from './geometry';

/** From this zoom on the finer atlas is read. */
const FINE_FROM = 6;

/** Tiles nearer than this share the land of the one above them. */
const KEPT_TO = 10;

const known = new Map<string, Shape[]>();

/** The coasts in and just around a tile. */
export const landOf = (zoom: number, column: number, row: number) =>
  cutLand(zoom < FINE_FROM ? 'land-50m' : 'land-10m', zoom, column, row);

/** A tile's land is cut from that of the tile above it, so a continent is gone through once. */
function cutLand(atlas: string, zoom: number, column: number, row: number): Shape[] {
  const above = () => cutLand(atlas, zoom - 1, column >> 1, row >> 1);
  if (zoom > KEPT_TO) return above();
  const key = [atlas, zoom, column, row].join();
  const side = 2 ** -zoom;
  const corner = { x: (column - 0.1) * side, y: (row - 0.1) * side };
  const land =
    known.get(key) ??
    (zoom === 0 ? readAtlas(atlas) : above())
      .map((ring) => cutToSquare(ring, corner, 1.2 * side))
      .filter((ring) => ring.length > 0);
  known.set(key, land);
  return land;
}

function readAtlas(name: string): Shape[] {
  const file = require.resolve(`world-atlas/${name}.json`);
  const atlas: Topology<{ land: GeometryCollection }> = JSON.parse(readFileSync(file, 'utf8'));
  return feature(atlas, atlas.objects.land)
    .features.flatMap(({ geometry }) =>
      geometry.type === 'MultiPolygon' ? geometry.coordinates.flat() : [],
    )
    .flatMap((ring) => {
      const shape = toShape(withoutJumps(ring));
      // What reaches over the date line, or comes near it, shows at both ends of the world.
      const turned = [-1, 1]
        .filter((turn) => shape.some(({ x }) => Math.abs(x + turn - 0.5) < 0.7))
        .map((turn) => shape.map(({ x, y }) => ({ x: x + turn, y })));
      return [shape, ...turned];
    });
}

/** A ring that crosses the date line would be drawn right across the world. */
function withoutJumps(ring: number[][]): Spot[] {
  let last = ring[0]?.[0] ?? 0;
  return ring.map(([longitude = 0, latitude = 0]) => {
    last = longitude + 360 * Math.round((last - longitude) / 360);
    return [latitude, last];
  });
}
