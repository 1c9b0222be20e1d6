/*
 * Turns numbers and colours into SVG markup. Small functions write one element each, and the
 * shaded and handmade shapes are built from them. Everything is a plain string, so drawings are
 * combined by joining, and the later one lies on top. Fills such as url(#round) need `gradients`
 * in the same document.
 */
import type { Random } from '../random';

/** What a picture shows, and how much of it: the length of the picture's shorter side. */
export type Scene = { drawing: string; side: number; middle?: [number, number] };

/** Gradients that every drawing may use. They fit themselves to the shape they fill. */
export const gradients = `<defs>
<radialGradient id="round" cx=".38" cy=".32" r=".72"><stop offset="0" stop-color="#fff" stop-opacity=".34"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset=".7" stop-color="#200" stop-opacity=".06"/><stop offset="1" stop-color="#200" stop-opacity=".38"/></radialGradient>
<radialGradient id="hollow" cx=".5" cy=".5" r=".5"><stop offset=".55" stop-color="#100" stop-opacity="0"/><stop offset="1" stop-color="#100" stop-opacity=".34"/></radialGradient>
<radialGradient id="soft"><stop offset=".5" stop-color="#100800" stop-opacity=".5"/><stop offset=".78" stop-color="#100800" stop-opacity=".26"/><stop offset="1" stop-color="#100800" stop-opacity="0"/></radialGradient>
<radialGradient id="glow"><stop offset="0" stop-color="#ffe9b8" stop-opacity=".95"/><stop offset=".25" stop-color="#ffd27a" stop-opacity=".45"/><stop offset="1" stop-color="#ffb547" stop-opacity="0"/></radialGradient>
<linearGradient id="down" x2="0" y2="1"><stop offset="0" stop-color="#100" stop-opacity="0"/><stop offset="1" stop-color="#100" stop-opacity=".42"/></linearGradient>
<linearGradient id="across"><stop offset="0" stop-color="#fff" stop-opacity=".28"/><stop offset=".35" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#100" stop-opacity=".3"/></linearGradient>
<linearGradient id="daylight" x2="1" y2="1"><stop offset="0" stop-color="#fff6e0" stop-opacity=".34"/><stop offset=".5" stop-color="#fff6e0" stop-opacity="0"/><stop offset="1" stop-color="#140a04" stop-opacity=".34"/></linearGradient>
</defs>`;

/**
 * One decimal is fine enough for a drawing and keeps the markup short: 3.47 becomes 3.5 and 12
 * stays 12.
 */
export const number = (value: number) => String(Math.round(value * 10) / 10);

/**
 * SVG applies the list from right to left: the drawing is scaled, then turned around its own
 * origin, then moved. So it should be drawn around 0, 0, and x and y are not scaled. Turns are
 * rounded to whole degrees, clockwise.
 */
export const at = (x: number, y: number, drawing: string, turn = 0, scale = 1) =>
  `<g transform="translate(${number(x)} ${number(y)})${turn ? ` rotate(${Math.round(turn)})` : ''}${scale === 1 ? '' : ` scale(${scale.toFixed(2)})`}">${drawing}</g>`;

export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * `more` is attribute text that goes in unchanged. It must not repeat an attribute already written
 * here, as XML allows each only once.
 */
export const path = (d: string, fill: string, more = '') =>
  `<path d="${d}" fill="${fill}" ${more}/>`;

export const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" ${more}/>`;

export const circle = (radius: number, fill: string, x = 0, y = 0, more = '') =>
  `<circle cx="${number(x)}" cy="${number(y)}" r="${number(radius)}" fill="${fill}" ${more}/>`;

export const ellipse = (width: number, height: number, fill: string, x = 0, y = 0, more = '') =>
  `<ellipse cx="${number(x)}" cy="${number(y)}" rx="${number(width)}" ry="${number(height)}" fill="${fill}" ${more}/>`;

export const box = (
  [x, y, width, height]: [number, number, number, number],
  fill: string,
  corner = 0,
  more = '',
) =>
  `<rect x="${number(x)}" y="${number(y)}" width="${number(width)}" height="${number(height)}" rx="${corner}" fill="${fill}" ${more}/>`;

/** A shape with volume: lit from above left, dark at the far edge. */
export const solid = (d: string, fill: string) => path(d, fill) + path(d, 'url(#round)');

export const ball = (radius: number, fill: string, x = 0, y = 0) =>
  circle(radius, fill, x, y) + circle(radius, 'url(#round)', x, y);

/** The soft shadow of something round that lies on a table. */
export const shadow = (width: number, height = width, x = 7, y = 10) =>
  ellipse(width * 1.16, height * 1.16, 'url(#soft)', x, y);

/** A round shape made by hand: no two are alike. */
export function blob(random: Random, width: number, height = width, wobble = 0.07, corners = 9) {
  // Corners are spread evenly and shifted by at most 0.18 of a step, so they keep their order and
  // the outline can't cross itself there. With 9 corners a step is 40 degrees and the shift up to
  // 7.2. One reach serves both axes, which moves a corner straight in or out.
  const points = Array.from({ length: corners }, (_, index) => {
    const angle = ((index + random.between(-0.18, 0.18)) / corners) * 2 * Math.PI;
    const reach = 1 + random.between(-wobble, wobble);
    return [Math.cos(angle) * width * reach, Math.sin(angle) * height * reach] as const;
  });
  return smooth(points);
}

type Point = readonly [number, number];

/** A closed curve through all points. */
export function smooth(points: Point[]) {
  // Wraps around in both directions: -1 is the last point, and an index past the end starts over.
  // That closes the curve without a special case. The list needs at least one point.
  const point = (index: number) => points.at(index % points.length) as Point;
  let d = `M${number(point(0)[0])} ${number(point(0)[1])}`;
  for (let i = 0; i < points.length; i++) {
    const [before, from, to, after] = [point(i - 1), point(i), point(i + 1), point(i + 2)];
    // A handle is a sixth of the way between a point's two neighbours, the Catmull-Rom rule. Both
    // curves that meet in a point thus share a direction, and no corner shows. With neighbours at
    // 0 and 60, a point at 30 gets its handles at 20 and 40.
    const pull = (one: Point, other: Point, axis: 0 | 1) => (other[axis] - one[axis]) / 6;
    d += `C${number(from[0] + pull(before, to, 0))} ${number(from[1] + pull(before, to, 1))} ${number(to[0] - pull(from, after, 0))} ${number(to[1] - pull(from, after, 1))} ${number(to[0])} ${number(to[1])}`;
  }
  return `${d}Z`;
}

/** Spreads things over a round plate so that they keep some distance from each other. */
export function scatter(
  random: Random,
  {
    count,
    reach,
    gap = 0,
    from = 0,
  }: { count: number; reach: number; gap?: number; from?: number },
  draw: (index: number) => string,
) {
  const places: Point[] = [];
  // Where the gap leaves too little room, the search ends after 25 tries per thing, and fewer than
  // `count` are drawn.
  for (let tries = 0; places.length < count && tries < count * 25; tries++) {
    const angle = random.between(0, 2 * Math.PI);
    // The root spreads the points evenly when `from` is 0; without it they would crowd in the
    // middle. With from 20 and reach 100, a draw of 0.25 gives 20 + 0.5 * 80 = 60.
    const far = from + Math.sqrt(random.next()) * (reach - from);
    const [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far];
    // The gap is measured between centres, so it has to allow for the size of the things. A gap of
    // 0 accepts every place.
    if (places.every(([a, b]) => Math.hypot(a - x, b - y) >= gap)) places.push([x, y]);
  }
  return places.map(([x, y], index) => at(x, y, draw(index), random.between(0, 360))).join('');
}
