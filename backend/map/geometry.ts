import { project } from '@/platform/map/mercator';

export type Spot = [latitude: number, longitude: number];

/** On the square of the whole world, from 0 to 1, or on a tile. */
export type Point = { x: number; y: number };

/** A line, or a ring when it is filled. */
export type Shape = Point[];

export const toShape = (spots: Spot[]): Shape =>
  spots.map(([latitude, longitude]) => project({ latitude, longitude }));

/** The part of a ring where `inside` isn't negative. */
export function cut(ring: Shape, inside: (point: Point) => number): Shape {
  const isInside = (point: Point) => inside(point) >= 0;
  // Most rings of an atlas lie on one side: going through their lines takes seconds.
  if (ring.every(isInside)) return ring;
  if (!ring.some(isInside)) return [];
  return ring.flatMap((point, index) => {
    const next = ring[(index + 1) % ring.length] ?? point;
    const [here, there] = [inside(point), inside(next)];
    const kept = here >= 0 ? [point] : [];
    if (here >= 0 === there >= 0) return kept;
    const way = here / (here - there);
    return [
      ...kept,
      { x: point.x + (next.x - point.x) * way, y: point.y + (next.y - point.y) * way },
    ];
  });
}

/** The part of a ring within a square. */
export function cutToSquare(ring: Shape, corner: Point, side: number): Shape {
  const sides: ((point: Point) => number)[] = [
    ({ x }) => x - corner.x,
    ({ x }) => corner.x + side - x,
    ({ y }) => y - corner.y,
    ({ y }) => corner.y + side - y,
  ];
  return sides.reduce(cut, ring);
}

export function middleOf(shape: Shape): Point {
  const middle = (values: number[]) => (Math.min(...values) + Math.max(...values)) / 2;
  return { x: middle(shape.map(({ x }) => x)), y: middle(shape.map(({ y }) => y)) };
}
