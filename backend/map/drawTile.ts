import { TILE_SIZE } from '@/platform/map/mercator';
import { cutToSquare, middleOf, type Point, type Shape, toShape } from './geometry';
import { landOf } from './land';
import * as newYork from './newYork';
import {
  districts,
  type Grid,
  grids,
  highways,
  type NamedStreet,
  neighbours,
  towns,
} from './towns';

const palettes = {
  light: {
    land: '#ECE9E2',
    water: '#AFD5EE',
    park: '#C9E5BE',
    lane: '#FFFFFF',
    road: '#FFFFFF',
    highway: '#FBE3A2',
    curb: '#D8D3C8',
    text: '#6B675F',
  },
  dark: {
    land: '#242F3E',
    water: '#132036',
    park: '#264240',
    lane: '#303B4A',
    road: '#3D4756',
    highway: '#746855',
    curb: '#1F2835',
    text: '#9CA5B3',
  },
};

export type Tile = { theme: keyof typeof palettes; zoom: number; column: number; row: number };

/** The zoom from which each of these shows. */
const FROM = {
  towns: 3,
  harbour: 8,
  neighbours: 9,
  roads: 10,
  suburbs: 11,
  lanes: 13,
  districts: 13,
  streets: 14,
  streetNames: 15,
};

/** They would stand on top of New York from afar. */
const suburbs = ['Brooklyn', 'Hoboken'];

/** One square of the map's ground, as SVG. */
export function drawTile(tile: Tile): string {
  const { zoom } = tile;
  const color = palettes[tile.theme];
  const { outline, fill, stroke, within, label } = penFor(tile);
  const weight = 1.6 ** (zoom - 14);

  const roads = (lines: Shape[]) =>
    join([
      zoom >= FROM.suburbs && stroke(lines, color.curb, 3 * weight + 1),
      stroke(lines, color.road, 3 * weight + 0.3),
    ]);

  const drawGrid = ({ area, lanes, roads: wide, isInManhattan }: Grid) => {
    if (zoom < FROM.roads || !outline([area])) return '';
    return within(
      [area],
      [
        // The numbered streets cover the lanes that reach up from downtown.
        isInManhattan && fill([area], color.land),
        zoom >= FROM.lanes && stroke(lanes, color.lane, 1.5 * weight),
        roads(wide),
        zoom >= FROM.lanes && stroke([area], color.road, 3 * weight),
      ],
    );
  };

  const streetName = ({ name, line }: NamedStreet) => {
    const [from = { x: 0, y: 0 }, to = from] = line;
    const turn = (Math.atan((to.y - from.y) / (to.x - from.x)) * 180) / Math.PI;
    return label(name, middleOf(line), 'font-size="10"', turn);
  };

  const names = () => {
    if (zoom >= FROM.streetNames)
      return districts.flatMap(({ streets }) => streets).map(streetName);
    if (zoom >= FROM.districts)
      return districts.map(({ name, middle }) =>
        label(name.toUpperCase(), middle, 'font-size="10" font-weight="600" letter-spacing="1"'),
      );
    return towns
      .filter(({ name }) => zoom >= (suburbs.includes(name) ? FROM.suburbs : FROM.towns))
      .map(({ name, middle }) => label(name, middle, 'font-size="13" font-weight="600"'));
  };

  const land = landOf(zoom, tile.column, tile.row);
  const hasHarbour = zoom >= FROM.harbour;
  const box = hasHarbour ? [toShape(newYork.box)] : [];
  const manhattan = toShape(newYork.manhattan);
  const ownStreets = districts.flatMap((one) => (one.hasNumberedStreets ? [] : one.streets));

  return join([
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${TILE_SIZE} ${TILE_SIZE}" width="${TILE_SIZE}" height="${TILE_SIZE}">`,
    `<rect x="-1" y="-1" width="102%" height="102%" fill="${color.water}"/>`,
    fill(land, color.land),
    fill(box, color.land),
    within([...land, ...box], grids.filter((grid) => !grid.isInManhattan).map(drawGrid)),
    hasHarbour &&
      join([
        fill([toShape(newYork.harbour)], color.water),
        fill(newYork.bays.map(toShape), color.water),
        fill([manhattan, ...newYork.islands.map(toShape)], color.land),
        within([manhattan], grids.filter((grid) => grid.isInManhattan).map(drawGrid)),
        fill(newYork.parks.map(toShape), color.park),
        fill(newYork.ponds.map(toShape), color.water),
        stroke(highways, color.curb, 4 * weight + 2.5),
        stroke(highways, color.highway, 4 * weight + 1.5),
      ]),
    zoom >= FROM.streets && roads(ownStreets.map(({ line }) => line)),
    `<g font-family="Helvetica,Arial,sans-serif" text-anchor="middle" fill="${color.text}" stroke="${color.land}" stroke-width="3" stroke-linejoin="round" paint-order="stroke">`,
    ...names(),
    ...(zoom >= FROM.neighbours ? neighbours : []).map(({ name, middle }) =>
      label(name, middle, 'font-size="12"'),
    ),
    '</g></svg>',
  ]);
}

const join = (parts: (string | false)[]) => parts.filter(Boolean).join('');

/** So far beyond its edges a tile is drawn, so that lines and words go on in the next one. */
const BLEED = { shapes: 24, words: 120 };

/** Draws shapes of the world onto a tile. */
function penFor({ zoom, column, row }: Tile) {
  const onTile = ({ x, y }: Point): Point => ({
    x: (x * 2 ** zoom - column) * TILE_SIZE,
    y: (y * 2 ** zoom - row) * TILE_SIZE,
  });

  const pathOf = (shape: Shape) => {
    const corner = { x: -BLEED.shapes, y: -BLEED.shapes };
    const points = cutToSquare(shape.map(onTile), corner, TILE_SIZE + 2 * BLEED.shapes)
      .map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`)
      .filter((point, index, all) => point !== all[index - 1]);
    return points.length > 1 ? `M${points.join('L')}Z` : '';
  };
  const outline = (shapes: Shape[]) => shapes.map(pathOf).join('');
  let clips = 0;

  return {
    outline,
    fill: (rings: Shape[], color: string) => `<path d="${outline(rings)}" fill="${color}"/>`,
    stroke: (lines: Shape[], color: string, width: number) =>
      `<path d="${outline(lines)}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round"/>`,
    within(rings: Shape[], layers: (string | false)[]) {
      if (!join(layers)) return '';
      clips += 1;
      const clip = `<clipPath id="clip${clips}"><path d="${outline(rings)}"/></clipPath>`;
      return `${clip}<g clip-path="url(#clip${clips})">${join(layers)}</g>`;
    },
    label(text: string, point: Point, font: string, turn = 0) {
      const { x, y } = onTile(point);
      if (Math.min(x, y) < -BLEED.words || Math.max(x, y) > TILE_SIZE + BLEED.words) return '';
      return `<text transform="translate(${x} ${y}) rotate(${turn})" dy=".35em" ${font}>${text}</text>`;
    },
  };
}
