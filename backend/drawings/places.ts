/*
 * Draws a restaurant's dining room and its street front as SVG strings, about 1000 wide around x =
 * 0. Each picks one set of matching colours first, then builds its pieces around their own origins
 * and moves them into place with `at`. What is joined later covers what came before, so walls come
 * first, furniture and plants later, and a wash of daylight last.
 */
import type { Random } from '../random';
import { at, ball, blob, box, circle, ellipse, line, number, path, times } from './shapes';

/**
 * `long` is the height at which the open lower edge of the shade hangs. The cord runs 600 up from
 * there, beyond the visible room. The glow lies behind the shade, and the pale ellipse over its
 * edge looks like the lit opening.
 */
const lamp = (random: Random, x: number, long: number, color: string) => {
  const shade = random.pick([
    () => path('M-22 0Q-20 -22 0 -24Q20 -22 22 0Z', color),
    () => path('M-26 0L-8 -22H8L26 0Z', color),
    () => circle(15, '#ffe3a3', 0, -6),
  ])();
  return at(
    x,
    long,
    line(`M0 -600V-22`, '#140a04', 1.6) +
      circle(92, 'url(#glow)', 0, 8, 'opacity=".85"') +
      shade +
      ellipse(18, 4, '#fff3cf', 0, 1),
  );
};

/**
 * The foot of the pot is at the origin, so callers pass the height of the ground, and a smaller
 * size still stands on it. The pot is drawn after the leaves to hide where they start.
 */
const plant = (random: Random, size = 1) =>
  at(
    0,
    0,
    times(11, (index) => {
      // Eleven leaves fan out from -75 to 75 degrees in steps of 15, each up to 8 off. A leaf's
      // base is its origin, so it turns around the rim of the pot.
      const turn = -75 + index * 15 + random.between(-8, 8);
      return at(
        0,
        -28,
        path('M0 0Q-14 -34 0 -66Q14 -34 0 0Z', random.pick(['#3f7d52', '#2c5c3e', '#5a9a5e'])) +
          line('M0 0V-58', '#fff', 0.8, 'opacity=".3"'),
        turn,
      );
    }) +
      path('M-19 -30H19L14 0H-14Z', random.pick(['#c8694a', '#e9e2d5', '#34404a'])) +
      path('M-19 -30H19L14 0H-14Z', 'url(#across)'),
    0,
    size,
  );

/**
 * Two chairs mirrored by `side`, with the table between them. Its top is at 40, which is where the
 * glassware has to stand.
 */
const table = (color: string, glassware: string) =>
  ellipse(66, 7, '#000', 0, 112, 'opacity=".28"') +
  [-1, 1]
    .map(
      (side) =>
        line(`M${side * 62} 22V110M${side * 62} 70H${side * 34}V110`, color, 5) +
        path(`M${side * 66} 18Q${side * 50} 12 ${side * 52} 66H${side * 66}Z`, color),
    )
    .join('') +
  box([-5, 46, 10, 62], '#2a1a12') +
  box([-24, 106, 48, 5], '#2a1a12', 2) +
  box([-46, 40, 92, 8], '#a8703e', 3) +
  box([-46, 40, 92, 8], 'url(#across)', 3) +
  glassware;

/** A dining room in the evening. The floor line is at 110. */
export function dining(random: Random): string {
  const look = random.pick([
    { wall: '#23443f', trim: '#e3b768', seat: '#c8694a', floor: '#6b4226' },
    { wall: '#7c3528', trim: '#f0c58a', seat: '#2c4a52', floor: '#4a2d1b' },
    { wall: '#e6d3b6', trim: '#a8633a', seat: '#4c7a5e', floor: '#a9774a' },
    { wall: '#2b3348', trim: '#e8b35a', seat: '#b5533f', floor: '#5a3a26' },
    { wall: '#c98468', trim: '#fbe6cd', seat: '#34504a', floor: '#7a4e30' },
  ]);
  // A frame is 102 wide and the arches are 130 apart, which leaves 28 of wall between two. Shelf
  // and view are both built whichever is shown, so each arch makes the same calls on the random
  // source.
  const arch = (x: number) => {
    const inside = random.pick(['shelf', 'window', 'window'] as const);
    const opening = 'M-44 92V-34Q-44 -84 0 -84Q44 -84 44 -34V92Z';
    // Shelves lie at -10, 30 and 70, and bottles stand 2 higher, on the upper edge of the board.
    const bottles = times(
      3,
      (row) =>
        line(`M-43 ${-10 + row * 40}H43`, look.trim, 3) +
        times(7, (index) => {
          // With 6 more for the neck, the tallest bottle reaches 32 and stays below the next
          // shelf, 40 up.
          const high = random.between(15, 26);
          const color = random.pick([
            '#8d2b1c',
            '#3f6f4a',
            '#e0a13c',
            '#dfe8e4',
            '#5a3a6a',
            '#c9661c',
          ]);
          return (
            box([-37 + index * 11, -12 + row * 40 - high, 7.5, high], color, 2) +
            box([-35 + index * 11, -12 + row * 40 - high - 6, 3.5, 7], color, 1) +
            box([-37 + index * 11, -12 + row * 40 - high, 2, high], '#fff', 1, 'opacity=".35"')
          );
        }),
    );
    // An evening street. The houses start between -12 and 34 and are 130 long, so they end at 118
    // or lower, under the floor that is laid later from 104. The lit windows are strewn without
    // regard to the houses, and the bars come last to lie in front.
    const outside =
      path(opening, '#1f3a5c') +
      circle(60, 'url(#glow)', 6, 60, 'opacity=".7"') +
      times(5, (index) => box([-42 + index * 18, 34 - random.between(0, 46), 15, 130], '#152238')) +
      times(18, () =>
        box(
          [random.between(-38, 34), random.between(10, 76), 3.4, 4.4],
          '#ffd98a',
          0,
          'opacity=".85"',
        ),
      ) +
      line('M0 -84V92M-44 -20H44M-44 36H44', look.trim, 2.6);
    return at(
      x,
      0,
      path('M-51 96V-34Q-51 -91 0 -91Q51 -91 51 -34V96Z', look.trim) +
        (inside === 'shelf'
          ? path(opening, '#1d1410') + circle(70, 'url(#glow)', 0, -10, 'opacity=".6"') + bottles
          : outside) +
        path(opening, 'none', 'stroke="#000" stroke-opacity=".3" stroke-width="2"'),
    );
  };
  // A clear glass, a filled one and a candle, all with their feet at 40, the table's top. It is a
  // function so that each table gets its own drink.
  const glassware = () =>
    at(-16, 40, path('M-5 -20H5L3 -8H-3ZM-1 -8H1V-1H-1Z', '#fff', 'opacity=".65"')) +
    at(
      18,
      40,
      path(
        'M-5 -20H5L3 -8H-3ZM-1 -8H1V-1H-1Z',
        random.pick(['#e8637a', '#f3c45a', '#fff']),
        'opacity=".85"',
      ),
    ) +
    at(
      1,
      40,
      box([-3, -9, 6, 9], '#f3ede2', 1) +
        circle(15, 'url(#glow)', 0, -12) +
        ellipse(1.8, 4, '#fff3cf', 0, -13),
    );
  // Arches, lamps and tables share the positions -390 to 390 in steps of 130, so a lamp hangs
  // above every table. The plants stand halfway between two arches. The floor's seams are 44 apart
  // at the wall and 160 apart at 600, which gives the depth.
  return (
    box([-500, -600, 1000, 720], look.wall) +
    times(25, (index) => line(`M${-480 + index * 40} 60V110`, '#000', 1.4, 'opacity=".16"')) +
    line('M-500 60H500', look.trim, 2.6, 'opacity=".6"') +
    times(7, (index) => arch(-390 + index * 130)) +
    box([-500, 104, 1000, 500], look.floor) +
    times(15, (index) =>
      line(
        `M${number((index - 7) * 44)} 104L${(index - 7) * 160} 600`,
        '#140a04',
        1.6,
        'opacity=".3"',
      ),
    ) +
    box([-500, 104, 1000, 200], 'url(#glow)', 0, 'opacity=".25"') +
    times(7, (index) => lamp(random, -390 + index * 130, random.between(-46, -30), look.trim)) +
    [-195, 65, 325].map((x) => at(x, 112, plant(random, 0.8))).join('') +
    times(7, (index) => at(-390 + index * 130, 46, table(look.seat, glassware()), 0, 0.8)) +
    box([-500, -600, 1000, 1200], 'url(#daylight)', 0, 'opacity=".6"')
  );
}

/** The house from the street, with its lights on. The pavement begins at 92. */
export function front(random: Random, name: string): string {
  const look = random.pick([
    { wall: '#8f3f2e', door: '#1f4a44', awning: '#f1e4cf', sky: '#2a3a66' },
    { wall: '#e3d5bf', door: '#7c2f24', awning: '#c8553d', sky: '#f0a26a' },
    { wall: '#2f4a54', door: '#e0a13c', awning: '#e9b54a', sky: '#473a6a' },
    { wall: '#46504a', door: '#c8694a', awning: '#e9e2d5', sky: '#d9806a' },
    { wall: '#c9907c', door: '#2b3348', awning: '#2f6d74', sky: '#5a86a8' },
  ]);
  // Twenty courses, 19 high. Odd rows move by 19, half of the 38 from brick to brick, so that the
  // joints don't line up. At this low opacity black and white only darken or lighten the wall's
  // own colour.
  const bricks = times(
    20,
    (row) =>
      line(`M-500 ${-290 + row * 19}H500`, '#000', 1, 'opacity=".13"') +
      times(14, (index) =>
        box(
          [-260 + index * 38 + (row % 2) * 19, -289 + row * 19, random.between(16, 36), 17],
          random.pick(['#000', '#fff']),
          1,
          'opacity=".05"',
        ),
      ),
  );
  // `side` is -1 for the left seat and 1 for the right. The head shifts 2 towards the table and
  // the hair 1 away from it, so the two guests seem to face each other.
  const guest = (side: number) => {
    const color = random.pick(['#4a1f14', '#6a3018', '#3a1a24', '#2a2430']);
    return at(
      side * 21,
      74 + random.between(0, 5),
      ellipse(6, 7.5, color, side * -2, -37) +
        path(blob(random, 7.5, 7, 0.12), color, `transform="translate(${side} -40)"`) +
        path('M-12 0Q-13 -26 -2 -28Q11 -27 12 0Z', color),
    );
  };
  const guests = [-42, 42]
    .map((x) =>
      at(
        x,
        0,
        `<g opacity=".8">${guest(-1)}${guest(1)}</g>` +
          box([-17, 60, 34, 20], '#fff4dc', 1) +
          circle(12, 'url(#glow)', 0, 52) +
          box([-2, 52, 4, 8], '#c8553d', 1),
      ),
    )
    .join('');
  // `x` is the left edge of the pane, but `inside` is drawn around its middle: the guests' tables
  // at -42 and 42 count from there. The bar and the slanted gleam follow, so the guests look as if
  // they sit behind the glass.
  const glass = (x: number, wide: number, inside: string) =>
    box([x - 5, -33, wide + 10, 112], look.door, 3) +
    box([x, -28, wide, 102], '#f3ae4b') +
    at(x + wide / 2, 0, ellipse(wide * 0.6, 62, 'url(#glow)', 0, -8) + inside) +
    line(`M${x + wide / 2} -28V74`, look.door, 3) +
    path(`M${x + 8} 74L${x + 40} -28H${x + 58}L${x + 26} 74Z`, '#fff', 'opacity=".14"');
  // Stripes are 22 wide at the top and 22.4 at the bottom, so the awning widens a little as it
  // comes forward. Each begins where the last one ended, and the curve gives it a rounded hem.
  const stripes = times(14, (index) =>
    path(
      `M${-152 + index * 22} -66H${-130 + index * 22}L${-128 + index * 22.4} -36Q${-139.2 + index * 22.4} -26 ${-150.4 + index * 22.4} -36Z`,
      index % 2 ? look.awning : '#fffaf0',
    ),
  );
  const upper = times(7, (index) =>
    at(
      -252 + index * 84,
      -172,
      box([-21, -34, 42, 68], '#fffaf0', 2, 'opacity=".85"') +
        box([-17, -30, 34, 60], random.pick(['#f7c66b', '#26344c', '#3a4a64']), 1) +
        line('M0 -30V30M-17 0H17', '#fffaf0', 2.4) +
        box([-25, 32, 50, 6], '#fffaf0', 1),
    ),
  );
  // Keeps a long name on the board, which is 344 wide. Up to 15 letters get the full 21; 20
  // letters get 330 / 20 = 16.5.
  const size = Math.min(21, 330 / name.length);
  // The awning follows the window and the door because it hangs in front of them, and the pavement
  // covers the foot of the house before the plants are set on it. The baseline lies 0.34 of the
  // type's size below -86, the middle of the board, which centres the letters by height.
  return (
    box([-500, -700, 1000, 800], look.sky) +
    box([-500, -300, 1000, 400], look.wall) +
    bricks +
    upper +
    box([-172, -104, 344, 36], look.door, 3) +
    box([-172, -104, 344, 36], 'url(#down)', 3, 'opacity=".6"') +
    `<text y="${number(-86 + size * 0.34)}" text-anchor="middle" font-family="Georgia, 'Liberation Serif', serif" font-weight="700" font-size="${number(size)}" letter-spacing="1.6" fill="#ffe9b8">${name.replaceAll('&', '&amp;')}</text>` +
    glass(
      -146,
      176,
      guests +
        line('M-30 -28V-14M30 -28V-14', '#3a1a10', 1.4) +
        ball(6, '#fff0c4', -30, -9) +
        ball(6, '#fff0c4', 30, -9),
    ) +
    box([52, -33, 66, 125], look.door, 2) +
    box([60, -24, 50, 66], '#f6bd62', 2) +
    circle(44, 'url(#glow)', 85, 4) +
    box([60, 50, 50, 34], '#000', 2, 'opacity=".18"') +
    circle(3, '#ffe9b8', 105, 48) +
    stripes +
    box([-152, -36, 308, 16], 'url(#down)', 0, 'opacity=".4"') +
    box([-500, 92, 1000, 500], '#6d6a70') +
    box([-500, 92, 1000, 7], '#b9b2ab') +
    times(12, (index) =>
      line(`M${-440 + index * 80} 99L${-620 + index * 112} 400`, '#000', 1.4, 'opacity=".2"'),
    ) +
    ellipse(230, 34, 'url(#glow)', 0, 112, 'opacity=".55"') +
    at(140, 97, plant(random, 0.72)) +
    at(-172, 97, plant(random, 0.72)) +
    at(40, 97, plant(random, 0.5)) +
    times(
      15,
      (index) =>
        circle(11, 'url(#glow)', -252 + index * 36, -124 + Math.sin(index * 1.1) * 6) +
        circle(2.6, '#fff3cf', -252 + index * 36, -124 + Math.sin(index * 1.1) * 6),
    ) +
    box([-500, -700, 1000, 1300], 'url(#daylight)', 0, 'opacity=".5"')
  );
}
