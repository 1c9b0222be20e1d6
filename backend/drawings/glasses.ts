/*
 * Composes two kinds of picture as SVG strings: a trio of drinks on a bar counter, and a burger
 * beside fries. Both paint from back to front, so the order of the joined pieces decides what
 * covers what. The `Random` passed in is handed down to the helpers and supplies colours,
 * positions and tilts as the pieces are evaluated. Fills such as `url(#across)` refer to ids that
 * the SVG holding the result has to define.
 */
import type { Random } from '../random';
import { at, blob, box, circle, ellipse, line, number, path, solid, times } from './shapes';

/** A counter in the evening, with the room's lights out of focus behind it. */
function counter(random: Random): string {
  const [sky, low] = random.pick([
    ['#1c1420', '#5a2a1c'],
    ['#10212a', '#2f4a48'],
    ['#2a1420', '#7c3a2c'],
    ['#1a1c2c', '#4a3a5c'],
  ] as const);
  // Even the lowest, largest light ends at y 66 (40 + 26), above the counter's edge at 78.
  const lights = times(30, () =>
    circle(
      random.between(6, 26),
      random.pick(['#ffcf7a', '#ff9d52', '#ffe6b8', '#f27a54']),
      random.between(-260, 260),
      random.between(-190, 40),
      `opacity="${random.between(0.08, 0.34).toFixed(2)}"`,
    ),
  );
  return (
    box([-400, -500, 800, 1000], sky) +
    ellipse(420, 190, low, 0, 60, 'opacity=".75"') +
    ellipse(260, 190, 'url(#glow)', random.between(-120, 120), -60, 'opacity=".5"') +
    lights +
    box([-400, 78, 800, 430], '#2b1810') +
    box([-400, 78, 800, 3], '#f0b878', 0, 'opacity=".5"') +
    box([-400, 81, 800, 60], 'url(#glow)', 0, 'opacity=".2"') +
    box([-400, 78, 800, 430], 'url(#down)')
  );
}

const shine = (d: string) => line(d, '#fff', 3, 'opacity=".55"');

const ice = (random: Random, x: number, y: number) =>
  at(
    x,
    y,
    box([-13, -13, 26, 26], '#fff', 4, 'opacity=".34"') +
      box([-13, -13, 26, 26], 'none', 4, 'stroke="#fff" stroke-opacity=".6" stroke-width="1.2"') +
      line('M-8 -7H3', '#fff', 2, 'opacity=".7"'),
    random.between(-25, 25),
  );

/**
 * Eight wedges turned 45 apart close the full circle, leaving the pale disc visible between them
 * as pith.
 */
const slice = (color: string) =>
  circle(17, color) +
  circle(14.6, '#fff6d8') +
  times(8, (index) => at(0, 0, path('M0 -1.5L-4.4 -10.4Q0 -13.4 4.4 -10.4Z', color), index * 45));

const sprig = () =>
  line('M0 0V-22', '#3f7d32', 2) +
  times(4, (index) =>
    at(
      0,
      -4 - index * 6,
      path('M0 0Q7 -9 14 -4Q9 4 0 0Z', '#5a9a3a') + path('M0 0Q-7 -9 -14 -4Q-9 4 0 0Z', '#77ad45'),
    ),
  );

const foot = ellipse(44, 6, '#000', 0, 81, 'opacity=".4"');

/**
 * All glasses share one frame, with x 0 as their middle and the base near y 79, so `drinks` can
 * swap them freely. A function added here joins the draw by itself and must keep to that frame.
 */
const glasses = {
  coupe(random: Random) {
    // The drink's outline is painted twice, first in flat colour and then with the gradient for
    // shading; both paths must stay identical. The garnishes are wrapped in functions so that only
    // the picked one is built.
    const drink = random.pick(['#f2a0a8', '#f6c04d', '#c7283f', '#f3e3b0', '#8f5ab0']);
    return (
      foot +
      ellipse(30, 5, '#fff', 0, 78, 'opacity=".35"') +
      line('M0 18V76', '#fff', 3.6, 'opacity=".55"') +
      path('M-52 -36Q-46 18 0 20Q46 18 52 -36Z', '#fff', 'opacity=".14"') +
      path('M-49 -24Q-42 16 0 17Q42 16 49 -24Z', drink) +
      path('M-49 -24Q-42 16 0 17Q42 16 49 -24Z', 'url(#across)') +
      ellipse(49, 7, '#fff8ec', 0, -24, 'opacity=".8"') +
      ellipse(52, 8, 'none', 0, -36, 'stroke="#fff" stroke-opacity=".7" stroke-width="1.6"') +
      shine('M-41 -16Q-36 4 -20 10') +
      at(
        22,
        -32,
        random.pick([
          () => at(0, 0, slice('#f0a02b')),
          () => at(0, 0, sprig(), 20),
          () => circle(7, '#8d1226') + line('M0 -6Q6 -22 16 -26', '#5a3312', 1.6),
        ])(),
      )
    );
  },
  rocks(random: Random) {
    // The ice follows the drink because its cubes are mostly transparent and let the colour
    // through. The orange peel is one curve stroked twice, wide and then narrow.
    const drink = random.pick(['#c8692a', '#a63a1c', '#e0a13c']);
    return (
      foot +
      path('M-42 -22L-38 79H38L42 -22Z', '#fff', 'opacity=".17"') +
      path('M-40 6L-37 72H37L40 6Z', drink, 'opacity=".93"') +
      path('M-40 6L-37 72H37L40 6Z', 'url(#across)') +
      ice(random, -14, 20) +
      ice(random, 16, 30) +
      ice(random, -6, 48) +
      ellipse(40, 6, '#ffd9a0', 0, 6, 'opacity=".55"') +
      ellipse(42, 7, 'none', 0, -22, 'stroke="#fff" stroke-opacity=".7" stroke-width="1.6"') +
      shine('M-34 -8L-31 60') +
      at(
        26,
        -16,
        line('M-14 12Q-10 -16 12 -12Q22 -6 14 6', '#f0892b', 8) +
          line('M-14 12Q-10 -16 12 -12Q22 -6 14 6', '#ffd9a0', 2),
      )
    );
  },
  highball(random: Random) {
    // Ice alternates between x -9 and 9 while stepping down 18, from y -46 to 44, which keeps the
    // cubes' centres within the drink's span of -62 to 73. The straw comes after the ice and
    // bubbles, and the rim after the straw.
    const drink = random.pick(['#bfe0b0', '#f4c9b0', '#f2df9a', '#d8eef0', '#f08a5a']);
    return (
      foot +
      path('M-31 -86L-28 79H28L31 -86Z', '#fff', 'opacity=".17"') +
      path('M-30 -62L-27 73H27L30 -62Z', drink, 'opacity=".8"') +
      path('M-30 -62L-27 73H27L30 -62Z', 'url(#across)') +
      times(6, (index) => ice(random, index % 2 ? 9 : -9, -46 + index * 18)) +
      times(3, (index) =>
        at(
          index % 2 ? -11 : 12,
          -34 + index * 32,
          path('M-12 0Q0 -11 12 0Q0 11 -12 0Z', '#4f8d2c', 'opacity=".75"'),
          40 * index,
        ),
      ) +
      times(14, () =>
        circle(1.4, '#fff', random.between(-24, 24), random.between(-50, 64), 'opacity=".8"'),
      ) +
      line('M10 -106L-2 30', '#f3ede2', 4, 'opacity=".9"') +
      ellipse(31, 5, 'none', 0, -86, 'stroke="#fff" stroke-opacity=".7" stroke-width="1.6"') +
      shine('M-24 -70L-22 58') +
      at(-14, -84, sprig(), -18) +
      at(27, -84, slice(random.pick(['#7fae3a', '#f0b92b'])))
    );
  },
  wine(random: Random) {
    const drink = random.pick(['#7c1429', '#f1dc97', '#f0a9a0']);
    return (
      foot +
      ellipse(32, 5, '#fff', 0, 78, 'opacity=".35"') +
      line('M0 26V76', '#fff', 3.6, 'opacity=".55"') +
      path('M-32 -80Q-48 24 0 28Q48 24 32 -80Z', '#fff', 'opacity=".14"') +
      path('M-38 -26Q-36 23 0 25Q36 23 38 -26Z', drink) +
      path('M-38 -26Q-36 23 0 25Q36 23 38 -26Z', 'url(#across)') +
      ellipse(38, 6, '#fff', 0, -26, 'opacity=".28"') +
      ellipse(32, 5, 'none', 0, -80, 'stroke="#fff" stroke-opacity=".7" stroke-width="1.6"') +
      shine('M-29 -60Q-36 -24 -26 6')
    );
  },
  beer(random: Random) {
    // The handle comes first so that the mug's body overlaps both its ends. The foam comes after
    // the beer and hides its straight top edge at y -54; bubbles start lower, at -36.
    const drink = random.pick(['#eda52b', '#c9661c', '#5a2a12']);
    return (
      foot +
      line('M40 -42Q76 -40 72 4Q70 40 38 44', '#fff', 10, 'opacity=".3"') +
      box([-42, -66, 84, 145], '#fff', 9, 'opacity=".2"') +
      box([-38, -54, 76, 126], drink, 6) +
      box([-38, -54, 76, 126], 'url(#across)', 6) +
      times(26, () =>
        circle(1.5, '#fff', random.between(-32, 32), random.between(-36, 66), 'opacity=".55"'),
      ) +
      times(3, (index) => box([-31 + index * 23, -34, 15, 96], '#fff', 7, 'opacity=".12"')) +
      path(blob(random, 46, 17, 0.07, 14), '#fffaf0', 'transform="translate(0 -64)"') +
      path(blob(random, 30, 11, 0.1, 12), '#fff', 'transform="translate(-6 -74)"') +
      line('M-30 -52Q-32 -36 -26 -34T-22 -50', '#fffaf0', 7) +
      shine('M-33 -40V54')
    );
  },
};

export function drinks(random: Random): string {
  // `Object.values` makes a new array, so shuffling leaves `glasses` alone. The first two entries
  // are different glasses, while the third glass is picked separately and may repeat either.
  // `beside` flips the sides: with -1 the second glass stands at x -98 and the third at 112. The
  // main glass is joined last, and so stands in front.
  const [main, other] = random.shuffle(Object.values(glasses));
  const beside = random.pick([-1, 1]);
  return (
    counter(random) +
    at(beside * 98, -8, other?.(random) ?? '', 0, 0.9) +
    at(beside * -112, -4, random.pick(Object.values(glasses))(random), 0, 0.88) +
    at(0, 8, main?.(random) ?? '', 0, 1.02)
  );
}

export function burger(random: Random): string {
  const wall = random.pick(['#d8502f', '#e9a83a', '#2f6d74', '#3a3230', '#d98c7a']);
  // Makes a ruffled edge of 13 scallops, each 12 wide, running exactly from -78 to 78; a different
  // step must still divide 156. A quadratic curve reaches half its control depth, so `deep` 8
  // gives control points from 4.8 to 12 and sags of 2.4 to 6.
  const frill = (y: number, color: string, deep: number) => {
    let d = `M-78 ${y}`;
    for (let x = -78; x < 78; x += 12)
      d += `q6 ${number(random.between(deep * 0.6, deep * 1.5))} 12 0`;
    return path(`${d}V${y - 9}H-78Z`, color);
  };
  // Everything is measured from `y`, the top of the meat, so the whole layer moves as one. Cheese
  // is joined last and hangs over the front, its longest corner reaching `y + 16`.
  const patty = (y: number) =>
    box([-76, y, 152, 19], '#4f2613', 9) +
    times(26, () =>
      ellipse(
        4,
        2,
        random.pick(['#7a4224', '#371808']),
        random.between(-68, 68),
        y + random.between(4, 15),
        'opacity=".8"',
      ),
    ) +
    path(
      `M-78 ${y - 3}H78L60 ${y + 5}L44 ${y + 3}L30 ${y + 15}L14 ${y + 3}L-18 ${y + 4}L-36 ${y + 16}L-52 ${y + 3}Z`,
      '#f6b52c',
    ) +
    line(`M-76 ${y - 2}H76`, '#ffd97a', 1.6);
  // Fries stand in rows of six, each row 7 higher than the last, with the outer columns raised and
  // leaning outwards. Index 8 is column 2 of row 1: x 132, y 30 - 1.5 - 7 = 21.5, and a lean of -2
  // give or take 4.
  const fries = times(17, (index) =>
    at(
      112 + (index % 6) * 10,
      30 - Math.abs((index % 6) - 2.5) * 3 - Math.floor(index / 6) * 7,
      box([-4, -42, 8, 76], random.pick(['#f2c14e', '#e6a93a', '#f8d67c']), 1.5) +
        box([-4, -42, 8, 76], 'url(#across)', 1.5),
      (index % 6) * 4 - 10 + random.between(-4, 4),
    ),
  );
  // The stack is joined from the bottom bun upwards, so each layer overlaps the one beneath. The
  // fries come before their carton, which hides their lower ends.
  return (
    box([-400, -500, 800, 1000], wall) +
    ellipse(300, 220, '#fff', -80, -70, 'opacity=".13"') +
    box([-400, 74, 800, 430], '#f1e4cf') +
    box([-400, 74, 800, 430], 'url(#down)', 0, 'opacity=".5"') +
    ellipse(118, 11, '#2a1206', 12, 84, 'opacity=".35"') +
    ellipse(52, 8, '#2a1206', 144, 84, 'opacity=".35"') +
    fries +
    path(
      'M100 18L110 84H168L178 18Q139 32 100 18Z',
      random.pick(['#c8352b', '#2d3b42', '#f7f2ea']),
    ) +
    path('M100 18L110 84H168L178 18Q139 32 100 18Z', 'url(#across)') +
    box([-96, 76, 192, 9], '#8a5a33', 4) +
    path('M-76 52H76V62Q74 76 58 76H-58Q-74 76 -76 62Z', '#dc9a48') +
    path('M-76 52H76V62Q74 76 58 76H-58Q-74 76 -76 62Z', 'url(#across)') +
    frill(50, '#6da53a', 8) +
    patty(30) +
    box([-70, 18, 68, 9], '#d5311f', 4) +
    box([3, 18, 68, 9], '#e2452f', 4) +
    patty(0) +
    frill(-4, '#8fc04a', 9) +
    times(5, (index) =>
      ellipse(15, 3.6, '#f0dcec', -58 + index * 29, -10, 'stroke="#a73a78" stroke-width="1.6"'),
    ) +
    solid('M-80 -14Q-82 -78 0 -80Q82 -78 80 -14Q0 -8 -80 -14Z', '#dc9343') +
    times(30, () => {
      // `x` is drawn once because the height depends on it: seeds drop by 0.34 per unit from the
      // middle, following the dome. At x 58 that is about 20 lower.
      const x = random.between(-58, 58);
      return at(
        x,
        random.between(-70, -40) + Math.abs(x) * 0.34,
        ellipse(3.6, 2, '#fff0cc'),
        random.between(-50, 50),
      );
    }) +
    ellipse(26, 7, '#fff', -30, -62, 'opacity=".35" transform="rotate(-14 -30 -62)"')
  );
}
