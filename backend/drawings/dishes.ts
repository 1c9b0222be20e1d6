/*
 * Draws dishes as strings of SVG markup, each from a random source that varies its colors, shapes
 * and positions. Small helpers make the parts that recur, such as plates, herbs and eggs, and a
 * function for each dish joins them with its own parts. What comes later in a string is painted
 * over what came before, so the order of the joined parts is the order of the layers. The parts
 * also share the one random source, so moving or adding a draw can change what the later ones get.
 * Fills such as 'url(#round)' and 'url(#hollow)' refer to definitions that the surrounding drawing
 * has to contain.
 */
import type { Random } from '../random';
import {
  at,
  ball,
  blob,
  box,
  circle,
  ellipse,
  line,
  number,
  path,
  scatter,
  shadow,
  smooth,
  solid,
  times,
} from './shapes';

/** A dish seen from above, about 200 wide, with its middle at 0, 0. */
type Dish = (random: Random) => string;

/**
 * The flat middle has the color of the rim, so only a dark disc of the same size, shifted by 1.5
 * and 2 and painted just before it, makes its edge visible as a thin crescent. With the two
 * swapped, the dark disc would tint the whole middle.
 */
const plate = (color = '#f6f1e8', radius = 100) =>
  shadow(radius) +
  circle(radius, color) +
  circle(radius, 'url(#round)', 0, 0, 'opacity=".55"') +
  circle(radius * 0.74, '#1a0d00', 1.5, 2, 'opacity=".1"') +
  circle(radius * 0.74, color) +
  circle(radius * 0.97, 'none', 0, 0, 'stroke="#fff" stroke-opacity=".5" stroke-width="1.5"');

/**
 * The content is a fill color, not markup; whatever floats in the bowl is added after it by the
 * caller. The dark disc at 0.93 shows as a narrow ring around the content at 0.9, which is 3 wide
 * for a radius of 100, and 'url(#hollow)' comes last to cover the content's surface.
 */
const bowl = (color: string, content: string, radius = 100) =>
  shadow(radius) +
  circle(radius, color) +
  circle(radius, 'url(#round)') +
  circle(radius * 0.93, '#140a04', 0, 0, 'opacity=".35"') +
  circle(radius * 0.9, content) +
  circle(radius * 0.9, 'url(#hollow)');

/**
 * Lies along the x axis from -size to size with its middle at 0, 0, so it can be turned in place.
 * The vein stops at 0.8 of the size to stay inside the tips: from -8 to 8 for a leaf of 10.
 */
const leaf = (color: string, size = 10) =>
  path(
    `M${-size} 0C${-size * 0.5} ${-size * 0.8} ${size * 0.5} ${-size * 0.7} ${size} 0C${size * 0.5} ${size * 0.7} ${-size * 0.5} ${size * 0.8} ${-size} 0Z`,
    color,
  ) + line(`M${-size * 0.8} 0L${size * 0.8} 0`, '#ffffff', 0.7, 'opacity=".35"');

const greens = ['#3f7d32', '#5a9a3a', '#2f6428', '#77ad45'];

/**
 * The gap grows with the leaf, or larger leaves would pile up: 7 asks for 10.5 and 12 for 18.
 */
const herbs = (random: Random, count: number, reach: number, size = 7) =>
  scatter(random, { count, reach, gap: size * 1.5 }, () => leaf(random.pick(greens), size));

/**
 * Only the width varies, between 0.6 and 1.4 of the size, and the height stays at 0.8 of it. A
 * speck of 1.4 is thus drawn with radii from 0.84 to 1.96 across and 1.12 down. No gap is asked
 * for, unlike with herbs.
 */
const specks = (random: Random, count: number, reach: number, colors: string[], size = 1.4) =>
  scatter(random, { count, reach }, () =>
    ellipse(size * random.between(0.6, 1.4), size * 0.8, random.pick(colors)),
  );

/** The dark spots of flat bread. */
const toasted = (random: Random, count: number, reach: number) =>
  scatter(random, { count, reach, gap: 6 }, () => ellipse(4, 2.6, '#a8682a', 0, 0, 'opacity=".5"'));

/**
 * One wedge is drawn pointing up from the middle and repeated in steps of 45 degrees, so eight
 * close the circle. All its points are shares of the radius: at 15 it starts 1.5 from the middle
 * and is widest 10.5 out, inside the pale disc of 13.2. That leaves pale lines between the wedges
 * at any size.
 */
const lemon = (radius = 15) =>
  circle(radius * 1.05, '#140a04', 2, 3, 'opacity=".22"') +
  circle(radius, '#f0b92b') +
  circle(radius * 0.88, '#fdf3c4') +
  times(8, (index) =>
    at(
      0,
      0,
      path(
        `M0 ${-radius * 0.1}L${-radius * 0.26} ${-radius * 0.7}Q0 ${-radius * 0.9} ${radius * 0.26} ${-radius * 0.7}Z`,
        '#f7d84f',
      ),
      index * 45,
    ),
  );

/**
 * The yolk and its highlight are shares of the size, so the egg keeps its proportions: at 18 the
 * white is about 18 by 14.4 and the yolk 8.1.
 */
const egg = (random: Random, size = 18) =>
  solid(blob(random, size, size * 0.8, 0.03), '#fffaf0') +
  ball(size * 0.45, '#f09a1a', 1) +
  ellipse(size * 0.14, size * 0.09, '#fff', -size * 0.12, -size * 0.18, 'opacity=".8"');

/**
 * Three seeds stand 120 degrees apart. Their length and distance follow the radius, but their
 * width is fixed at 1.6, so they look finer on a large tomato than on a small one.
 */
const tomato = (radius = 9) =>
  ball(radius, '#d5311f') +
  circle(radius * 0.74, '#ee6a4d') +
  times(3, (index) =>
    at(0, 0, ellipse(1.6, radius * 0.32, '#f9c995', 0, -radius * 0.4), index * 120),
  );

/**
 * Spots, cheese and the kind of topping are drawn from the random source before the dough,
 * although the dough is painted first. The layers follow the returned expression, and the draws
 * follow the order in which the code runs.
 */
function pizza(random: Random) {
  // Keeping the names as literal types lets toppings[topping] be checked by the compiler: a name
  // without an entry there is an error.
  const topping = random.pick(['basil', 'salami', 'mushroom', 'rocket'] as const);
  // Burnt spots sit in a ring at 93, on the dough that stays bare between the sauce, about 83
  // wide, and the edge at 99.
  const rim = times(22, (index) => {
    // Spots are about 0.29 radians apart and move by at most 0.1 either way, so the ring looks
    // uneven but neighbors never change places.
    const angle = (index / 22) * 2 * Math.PI + random.between(-0.1, 0.1);
    const size = random.between(3, 8);
    return ellipse(
      size,
      size * 0.6,
      random.pick(['#8a4a17', '#5c2c0d', '#b06a25']),
      Math.cos(angle) * 93,
      Math.sin(angle) * 93,
      'opacity=".55"',
    );
  });
  // The gap of 27 keeps the pieces, 13 to 20 in radius, from merging into one sheet, so that sauce
  // shows between them.
  const cheese = scatter(random, { count: 13, reach: 68, gap: 27 }, () => {
    const size = random.between(13, 20);
    return (
      solid(blob(random, size, size * 0.85, 0.14), '#fff0cf') +
      ellipse(size * 0.35, size * 0.2, '#e0a04a', 2, -2, 'opacity=".55"')
    );
  });
  // Each entry is a function, so only the chosen topping is drawn and takes values from the random
  // source. Plain strings would build all four each time.
  const toppings = {
    basil: () => herbs(random, 9, 62, 12),
    salami: () =>
      scatter(random, { count: 14, reach: 70, gap: 27 }, () => {
        // The specks are made anew for each slice and reach only 9 of its radius of 12, which
        // keeps the fat inside the edge.
        return (
          circle(12.5, '#3d0d06', 1.5, 2, 'opacity=".35"') +
          ball(12, '#b53420') +
          specks(random, 7, 9, ['#e58d72', '#8e2212'], 1.7)
        );
      }) + herbs(random, 5, 62, 7),
    mushroom: () =>
      scatter(
        random,
        { count: 12, reach: 68, gap: 27 },
        () =>
          path(
            'M-12 2C-13 -11 13 -11 12 2C8 5 4 2 3 3L3 11C0 13 -2 13 -3 11L-3 3C-5 2 -8 5 -12 2Z',
            '#c9a883',
          ) + path('M-9 0C-8 -7 8 -7 9 0C4 1 -4 1 -9 0Z', '#efdcc0'),
      ) + herbs(random, 6, 62, 6),
    // The leaves come first so that tomatoes and cheese shavings lie on top of them and aren't
    // hidden.
    rocket: () =>
      scatter(random, { count: 26, reach: 56, gap: 9 }, () =>
        leaf(random.pick(greens), random.between(9, 15)),
      ) +
      scatter(random, { count: 8, reach: 55, gap: 20 }, () => tomato(8)) +
      scatter(random, { count: 9, reach: 55, gap: 16 }, () =>
        path('M-9 -3L8 -5L10 2L-7 5Z', '#fff3d1'),
      ),
  };
  // The layers go from the shadow through dough, sauce and cheese to the topping. The cuts are
  // last because they run through everything: four lines across the full width, 45 degrees apart
  // from a start at 12, make eight slices.
  return (
    shadow(98) +
    solid(blob(random, 99, 99, 0.02, 16), '#dd9f51') +
    rim +
    path(blob(random, 83, 83, 0.03, 14), '#a32a14') +
    path(blob(random, 80, 80, 0.03, 14), '#cf4a22') +
    scatter(random, { count: 9, reach: 66, gap: 30 }, () =>
      path(blob(random, 20, 16, 0.2), '#e8a33d', 'opacity=".55"'),
    ) +
    cheese +
    toppings[topping]() +
    specks(random, 26, 76, ['#6f7a1c', '#f6d98b'], 1.3) +
    times(4, (index) =>
      at(0, 0, line('M-97 0L97 0', '#5c1d0a', 1.3, 'opacity=".45"'), index * 45 + 12),
    )
  );
}

function pasta(random: Random) {
  // Sauce and noodle colors are picked as a pair, so that the noodles keep a tone that was chosen
  // for their sauce.
  const sauce = random.pick([
    { color: '#c43c1e', noodle: '#f2bd5a' },
    { color: '#5f8f35', noodle: '#eed17a' },
    { color: '#f3ddae', noodle: '#f4cf78' },
  ]);
  // Winds 34 strands around the middle. Each is an arc that starts on the x axis and is then
  // turned as a whole by a random number of degrees, which is simpler than working out a random
  // start for the path.
  const nest = (radius: number) =>
    times(34, () => {
      const reach = random.between(0.2, 1) * radius;
      const start = random.between(0, 360);
      // The length of the arc in radians, from about 115 to 252 degrees.
      const long = random.between(2, 4.4);
      const end = [Math.cos(long) * reach, Math.sin(long) * reach * 0.92] as const;
      // Two points on an ellipse can be joined by a short or a long arc, and the first flag
      // chooses. It has to be 1 once the arc exceeds half a turn: a length of 4 needs the long
      // way, a length of 2.5 the short one. The second flag stays 1 because the angle grows in the
      // direction in which the end point was computed.
      const d = `M${number(reach)} 0A${number(reach)} ${number(reach * 0.92)} 0 ${long > Math.PI ? 1 : 0} 1 ${number(end[0])} ${number(end[1])}`;
      // Three strokes on the same path make a round strand: a dark one of 7, the noodle of 5 over
      // it and a thin shine. Finishing each strand before the next keeps the dark edges visible
      // where strands cross.
      return at(
        random.between(-5, 5),
        random.between(-5, 5),
        line(d, '#8f5312', 7, 'opacity=".5"') +
          line(d, sauce.noodle, 5) +
          line(d, '#fff3c9', 1.3, 'opacity=".6"'),
        start,
      );
    });
  // The sauce is painted twice, as a pool under the noodles and as smaller dabs over them, so the
  // nest seems to sit in it.
  return (
    plate(random.pick(['#f6f1e8', '#e9eef0', '#35404a'])) +
    path(blob(random, 72, 68, 0.06), sauce.color, 'opacity=".9"') +
    nest(66) +
    scatter(random, { count: 10, reach: 40, gap: 13 }, () =>
      solid(blob(random, 11, 8, 0.22), sauce.color),
    ) +
    scatter(random, { count: 5, reach: 42, gap: 22 }, () => tomato(9)) +
    scatter(random, { count: 12, reach: 48, gap: 9 }, () =>
      path('M-6 -2L5 -4L7 2L-4 4Z', '#fff6dd'),
    ) +
    herbs(random, 5, 24, 11) +
    specks(random, 24, 68, ['#3b2a15', '#7d8d2b'], 1)
  );
}

function noodleSoup(random: Random) {
  const broth = random.pick(['#c9772b', '#b3541e', '#d9a45a']);
  const rim = random.pick(['#23303c', '#7c2418', '#e9e2d3', '#2f5257']);
  // Fifteen rows from y = -40 to 38.4, 5.6 apart and each 3.9 wide, so broth shows between them.
  const noodles = times(15, (index) => {
    const y = -40 + index * 5.6;
    // Half the width of a circle of 72 at this height, less 5%, so the rows end along a round
    // outline. At y = -40 that is the root of 3584, 59.9, times 0.95, or 56.9. Math.max keeps the
    // root from becoming NaN if rows are ever added beyond 72.
    const half = Math.sqrt(Math.max(0, 72 * 72 - y * y)) * 0.95;
    // Q bends the left half by up to 12, and T mirrors that bend for the right half, so one random
    // value gives a smooth wave.
    const d = `M${number(-half)} ${number(y)}Q${number(-half / 2)} ${number(y + random.between(-12, 12))} 0 ${number(y)}T${number(half)} ${number(y)}`;
    return line(d, '#8a4d14', 5.4, 'opacity=".45"') + line(d, '#f5d88f', 3.9);
  });
  // The shadow, rind, meat and curl of fat turn together, because the turn is applied to the whole
  // slice.
  const pork = (x: number, y: number, turn: number) =>
    at(
      x,
      y,
      ellipse(27, 22, '#140a04', 2, 4, 'opacity=".25"') +
        solid(blob(random, 26, 21, 0.05), '#9d5936') +
        path(blob(random, 21, 16, 0.08), '#d99a78') +
        line(
          'M-13 0C-10 -11 10 -11 11 0C10 9 -6 9 -6 2C-5 -4 4 -4 4 0',
          '#f6dcc4',
          3.2,
          'opacity=".9"',
        ),
      turn,
    );
  // Sixteen marks at steps of 22.5 degrees complete the circle on the rim of the bowl. The noodles
  // come before the pork, eggs and other toppings, which therefore rest on them.
  return (
    bowl(rim, broth) +
    times(16, (index) =>
      at(0, 0, path('M-4 -98L4 -98L0 -93Z', '#fff', 'opacity=".28"'), index * 22.5),
    ) +
    scatter(random, { count: 22, reach: 84, gap: 8 }, () =>
      circle(random.between(1.5, 5), '#ffcf70', 0, 0, 'opacity=".45"'),
    ) +
    at(0, 8, noodles, random.between(-25, 25)) +
    at(
      -58,
      -44,
      box([-20, -32, 40, 58], '#1f2d22', 2) + box([-20, -32, 40, 58], 'url(#across)', 2),
      -32,
    ) +
    pork(30, -38, 20) +
    pork(52, -8, 50) +
    at(-38, 26, egg(random, 23), 30) +
    at(-4, 48, egg(random, 23), -20) +
    scatter(
      random,
      { count: 9, reach: 22, gap: 4 },
      () => box([-14, -2.5, 28, 5], '#b07a35', 2) + box([-14, -2.5, 28, 1.5], '#d8a55c', 1),
    ) +
    scatter(random, { count: 26, reach: 60, gap: 6 }, () =>
      circle(
        3.2,
        'none',
        0,
        0,
        `stroke="${random.pick(['#6fae3d', '#a7d069', '#4c8a2c'])}" stroke-width="2"`,
      ),
    ) +
    specks(random, 18, 70, ['#c72b12', '#f6e8c0'], 1.4)
  );
}

function sushi(random: Random) {
  // Shared by both kinds of sushi: as the whole topping of one, and as the filling in the middle
  // of the other.
  const fish = ['#f07f4a', '#e2566b', '#f5e3d0', '#f4a261'];
  const nigiri = (color: string) =>
    box([-13, -27, 26, 56], '#0d0d0d', 11, 'opacity=".35" transform="translate(4 5)"') +
    box([-12, -26, 24, 52], '#fdfaf2', 10) +
    specks(random, 14, 12, ['#e6ddca'], 1.8) +
    box([-13, -29, 26, 55], color, 11) +
    times(5, (index) =>
      line(
        `M-11 ${-20 + index * 10}Q0 ${-27 + index * 10} 11 ${-17 + index * 10}`,
        '#fff',
        1.8,
        'opacity=".5"',
      ),
    ) +
    box([-13, -29, 26, 55], 'url(#across)', 11);
  // Discs of shrinking size leave rings: 14.5 under 12.3 shows 2.2 of the dark wrap, and the
  // filling of 5.6 leaves a wide band of rice. The specks reach only 11, so they stay off the
  // wrap.
  const roll = (color: string) =>
    circle(15, '#0d0d0d', 3, 4, 'opacity=".35"') +
    ball(14.5, '#1d2b22') +
    circle(12.3, '#fffcf3') +
    specks(random, 16, 11, ['#e3d9c3'], 1.4) +
    circle(5.6, color) +
    path(blob(random, 4, 3, 0.2), '#8cbf4d', 'transform="translate(-2 2)"');
  const board = random.pick(['#2c3033', '#8a5a33', '#e8e2d6']);
  // Five pieces stand in the upper row and ten rolls in two rows below. The remainder by 5 gives
  // the column and the division the row: roll 7 is in column 2 of row 1, at x = -20 and y = 52.
  // The right end of the board, near x = 88, stays free for the garnishes.
  return (
    at(
      0,
      0,
      box([-112, -74, 224, 148], '#0b0602', 10, 'opacity=".32" transform="translate(7 10)"') +
        box([-112, -74, 224, 148], board, 8) +
        box([-112, -74, 224, 148], 'url(#daylight)', 8),
    ) +
    times(5, (index) =>
      at(-84 + index * 34, -32, nigiri(random.pick(fish)), random.between(-5, 5)),
    ) +
    times(10, (index) =>
      at(-86 + (index % 5) * 33, 20 + Math.floor(index / 5) * 32, roll(random.pick(fish))),
    ) +
    at(
      88,
      30,
      solid(blob(random, 13, 10, 0.14), '#9cc25a') + path(blob(random, 7, 5, 0.2), '#b8d77b'),
    ) +
    at(
      90,
      -30,
      times(4, (index) =>
        solid(blob(random, 14 - index * 2, 9 - index, 0.18), index % 2 ? '#f9c9c0' : '#f2aea6'),
      ),
    ) +
    at(86, 56, leaf('#4f9040', 15), -20)
  );
}

function tacos(random: Random) {
  const filling = random.pick(['#7a3a1c', '#c4682c', '#e3bd85']);
  // A taco is the upper half of a disc of 60, seen as a back shell, the fillings along its curved
  // edge, and a front shell that covers their lower parts.
  const taco = () => {
    // Spreads pieces evenly along the edge, the first and the last at its two ends. It divides by
    // count - 1, so the count has to be at least 2.
    const along = (count: number, draw: (angle: number) => string) =>
      times(count, (index) => {
        // The y axis points down, so angles between one and two times pi lie above the middle.
        // These run from 187.2 to 352.8 degrees, which keeps the pieces just off the fold at both
        // ends.
        const angle = Math.PI * (1.04 + (index / (count - 1)) * 0.92);
        // Scattering around the shell's radius of 60 lets some pieces stick out and others sit
        // deeper.
        const reach = random.between(54, 62);
        return at(
          Math.cos(angle) * reach,
          Math.sin(angle) * reach,
          draw(angle),
          random.between(0, 180),
        );
      });
    // The front shell rises only to -52, while the fillings lie 54 to 62 from the middle. It has
    // to follow them, since it hides their inner ends and leaves a frill along the top.
    return (
      path('M-62 6A62 62 0 0 1 62 6Z', '#0d0602', 'opacity=".35" transform="translate(3 4)"') +
      path('M-60 0A60 60 0 0 1 60 0Z', '#c98f3f') +
      along(17, () =>
        solid(blob(random, 12, 8, 0.2, 8), random.pick(['#8fc04a', '#6da53a', '#b9d977'])),
      ) +
      along(15, () => solid(blob(random, 9, 7, 0.25, 6), filling)) +
      along(7, () => tomato(5)) +
      along(8, () => line('M-7 0Q0 -6 7 0', random.pick(['#a73a78', '#fff8e8']), 2.6)) +
      solid('M-57 4Q-56 -50 0 -52Q56 -50 57 4Q0 11 -57 4Z', '#f0c876') +
      [-30, 0, 30].map((x) => at(x, -24, toasted(random, 6, 14))).join('')
    );
  };
  // The tacos are painted from the top of the plate to the bottom, so each one overlaps the one
  // behind it. Their turns of -24, -14 and -4 fan them out.
  return (
    plate(random.pick(['#2f6d74', '#f1e9da', '#c8553d', '#34404a']), 104) +
    at(-20, -28, taco(), -24) +
    at(6, 14, taco(), -14) +
    at(26, 58, taco(), -4) +
    at(
      60,
      -52,
      shadow(20, 20, 3, 4) +
        ball(20, '#f3ede2') +
        circle(16, random.pick(['#7f9a3a', '#b5301d'])) +
        circle(16, 'url(#hollow)') +
        specks(random, 8, 11, ['#fff3d8', '#2f6428'], 1.6),
    ) +
    at(-66, 48, lime(), -30) +
    at(-46, 66, lime(), 20)
  );
}

/**
 * Half a slice with its cut side on the x axis. It may stand below tacos, which uses it, because
 * the call happens only when a dish is drawn, after the module has loaded.
 */
const lime = () =>
  path('M-15 0A15 15 0 0 1 15 0Z', '#4f8d2c') +
  path('M-12.5 -1A12.5 12.5 0 0 1 12.5 -1Z', '#d3e78c') +
  times(3, (index) => line(`M0 -1L${-8 + index * 8} -9`, '#f4fbd8', 1.2));

function salad(random: Random) {
  // Functions again, so that each of the 22 pieces in the salad is drawn afresh. The picker goes
  // through the values of this object, so a new entry takes part without any other change.
  const extras = {
    avocado: () =>
      path('M-16 0C-14 -12 14 -12 17 0C10 -4 -8 -4 -16 0Z', '#3f6b2a') +
      path('M-14 -1C-12 -10 12 -10 15 -1C8 -5 -7 -5 -14 -1Z', '#c9dc7d'),
    cucumber: () =>
      circle(11, '#3d7434') +
      circle(9.8, '#d3e9ae') +
      times(6, (index) => at(0, 0, ellipse(1, 2.4, '#f2f8d8', 0, -5), index * 60)),
    radish: () => circle(8, '#c92a55') + circle(7, '#fff6f4'),
    tomato: () => tomato(9),
    feta: () => path('M-7 -6L6 -7L8 5L-5 7Z', '#fffdf5') + path('M-5 7L8 5L8 8L-5 10Z', '#dcd3c0'),
    egg: () => egg(random, 13),
  };
  // Sixty leaves with a gap of only 7 overlap into a closed bed; the extras, with a gap of 19,
  // then stay apart on top of it. Each extra gets its shadow first, in one size for all kinds.
  return (
    bowl(random.pick(['#f2ece0', '#3b4a52', '#b98a57']), '#3a5a24') +
    scatter(random, { count: 60, reach: 78, gap: 7 }, () => {
      // The size is drawn once per leaf, because outline and vein both depend on it; the vein ends
      // at 0.7 of it to stay inside the wavy edge.
      const size = random.between(13, 24);
      const color = random.pick(['#4c8a32', '#76b043', '#9dca5a', '#2f6a2a', '#6b2c4a']);
      return (
        solid(blob(random, size, size * 0.62, 0.2, 8), color) +
        line(`M${-size * 0.7} 0L${size * 0.7} 0`, '#f2f7d5', 1, 'opacity=".5"')
      );
    }) +
    scatter(
      random,
      { count: 22, reach: 68, gap: 19 },
      () => ellipse(10, 8, '#0a1404', 2, 3, 'opacity=".3"') + random.pick(Object.values(extras))(),
    ) +
    specks(random, 40, 74, ['#f5e3ae', '#2a1c10', '#fff'], 1.4)
  );
}

function steak(random: Random) {
  // The distance from the middle slice, index 3, shifts the outer ones down by 2 per step: from y
  // = -14 in the middle to -8 at the ends, so the row forms a slight arch. Three nested shapes go
  // from the brown crust to the pink center.
  const slices = times(7, (index) =>
    at(
      -44 + index * 15,
      -14 + Math.abs(index - 3) * 2,
      ellipse(14, 38, '#140a04', 4, 4, 'opacity=".3"') +
        solid(blob(random, 14, 38, 0.05), '#512a1a') +
        path(blob(random, 10, 33, 0.06), '#b34a3c') +
        path(blob(random, 6, 27, 0.08), '#dd7a68'),
      14,
    ),
  );
  // Each stalk is drawn upright with its tip at y = -30 and then laid down by about 62 degrees.
  // The few degrees of variation keep the bundle from looking like a pattern.
  const asparagus = times(8, (index) =>
    at(
      -56 + index * 9,
      46,
      line('M0 -30L3 30', '#2c5a20', 7.6) +
        line('M0 -30L3 30', '#6aa540', 5) +
        ellipse(4, 9, '#3d7a2b', 0, -30),
      62 + random.between(-6, 6),
    ),
  );
  // Scattered around 0, 0 and moved as a heap to 50, 40 when the plate is put together.
  const potatoes = scatter(random, { count: 8, reach: 20, gap: 13 }, () =>
    solid(blob(random, 11, 9, 0.08), '#e9b756'),
  );
  // The asparagus goes under the meat, the sauce under both, and the butter with its herbs on top
  // of the slices.
  return (
    plate(random.pick(['#2f3438', '#f3ede2', '#4a3f39'])) +
    path(blob(random, 66, 30, 0.16), '#4a2110', 'opacity=".55" transform="translate(2 28)"') +
    asparagus +
    slices +
    at(50, 40, potatoes) +
    at(-4, -20, solid(blob(random, 10, 9, 0.06), '#f8dd7c') + herbs(random, 4, 9, 6)) +
    specks(random, 40, 66, ['#fff8e8', '#1d120b'], 1)
  );
}

function curry(random: Random) {
  // The last argument is markup in the bowl's own coordinates, painted over the finished bowl, so
  // it has to fit within the 26 of the filling.
  const small = (x: number, y: number, color: string, more: string) =>
    at(
      x,
      y,
      shadow(30, 30, 3, 4) +
        ball(30, '#c98b4e') +
        circle(26, color) +
        circle(26, 'url(#hollow)') +
        more,
    );
  // Shuffling and then taking the first four means that no color comes twice on a tray and one of
  // the five is left out.
  const colors = random.shuffle(['#c65a1c', '#5d7f2a', '#d99a2b', '#a83a22', '#f4ead2']);
  // The 170 grains reach 27, about as far as the pale mound of 30 by 26 that is painted under them
  // and fills the spaces between.
  const rice = scatter(random, { count: 170, reach: 27 }, () =>
    ellipse(3, 1.1, random.pick(['#fffdf4', '#f0e6cd', '#f7d37a'])),
  );
  return (
    shadow(104) +
    circle(104, '#b97a43') +
    circle(104, 'url(#round)') +
    circle(97, 'none', 0, 0, 'stroke="#f3cd9b" stroke-opacity=".6" stroke-width="1.6"') +
    times(4, (index) => {
      // The bowls stand on a circle of 62 at -2.5, -1.52, -0.54 and 0.44 radians, from the upper
      // left over the top to the right. The lower left stays free for rice and bread.
      const angle = -2.5 + index * 0.98;
      const swirl = line(
        'M-14 3C-10 -12 12 -10 12 1C10 11 -6 9 -5 1',
        '#fff6e4',
        2.6,
        'opacity=".85"',
      );
      // Made for each bowl, though only the odd ones show it. Building it just where it is needed
      // would also change the values that later parts draw from the random source.
      const bits = scatter(random, { count: 6, reach: 17, gap: 9 }, () =>
        solid(blob(random, 6, 5, 0.2), random.pick(['#e9a24a', '#c9481f', '#f1dcae'])),
      );
      return small(
        Math.cos(angle) * 62,
        Math.sin(angle) * 62,
        colors[index] as string,
        (index % 2 ? bits : swirl) + herbs(random, 4, 15, 4),
      );
    }) +
    at(
      -44,
      42,
      path(blob(random, 30, 26, 0.08), '#e6dcc4', 'transform="translate(2 3)"') +
        rice +
        herbs(random, 3, 12, 4),
    ) +
    at(
      28,
      44,
      shadow(42, 26, 3, 4) +
        solid(blob(random, 46, 27, 0.09), '#efcf93') +
        toasted(random, 12, 24) +
        specks(random, 12, 24, ['#3f7d32'], 1.8),
      -18,
    ) +
    at(2, 2, lime(), 20)
  );
}

function dumplings(random: Random) {
  // Nine folds at steps of 40 degrees close the circle around the knot.
  const pleats = () =>
    times(9, (index) => at(0, 0, line('M0 -3Q3 -9 2 -16', '#c9b48d', 1.6), index * 40));
  // Color and outline are drawn anew per call, so the seven in the basket differ.
  const dumpling = () => {
    const tint = random.pick(['#fff8e9', '#f7ecd4', '#e5efcd']);
    return (
      circle(20, '#2c1505', 3, 4, 'opacity=".32"') +
      solid(blob(random, 19.5, 18.5, 0.04), tint) +
      pleats() +
      circle(2.8, '#b99b6a')
    );
  };
  // The slats of the basket end on its edge, because half of each is the root of 84 squared minus
  // y squared: 37.8 at y = -75 and the full 84 at y = 0. Six dumplings on a circle of 51 lie as
  // far from each other as from the seventh in the middle. Enlarged by 1.14 they are about 44
  // wide, which leaves a small space between them.
  return (
    shadow(100) +
    circle(100, '#a06a34') +
    circle(100, 'url(#round)') +
    times(60, (index) =>
      at(0, 0, line('M0 -99L0 -86', '#6e4218', 0.9, 'opacity=".5"'), index * 6),
    ) +
    circle(86, '#5d3713') +
    circle(84, '#d9ae6c') +
    times(11, (index) =>
      line(
        `M${number(-Math.sqrt(84 ** 2 - (-75 + index * 15) ** 2))} ${-75 + index * 15}H${number(Math.sqrt(84 ** 2 - (-75 + index * 15) ** 2))}`,
        '#8d5c27',
        2.4,
        'opacity=".6"',
      ),
    ) +
    circle(84, 'url(#hollow)') +
    scatter(random, { count: 5, reach: 60, gap: 30 }, () => leaf('#7fa84a', 26)) +
    times(6, (index) =>
      at(
        Math.cos((index * Math.PI) / 3) * 51,
        Math.sin((index * Math.PI) / 3) * 51,
        dumpling(),
        random.between(0, 90),
        1.14,
      ),
    ) +
    at(0, 0, dumpling(), 20, 1.14)
  );
}

function coffee(random: Random) {
  // About one unit in size, so that the scale passed to at becomes the real size of the heart.
  const heart = 'M0 .7C-1.5 -.3 -.7 -1.1 0 -.35C.7 -1.1 1.5 -.3 0 .7Z';
  // Five hearts shrink from 32 to 8 in steps of 6 while they move up from y = 15 to -25. The
  // smaller ones come later and lie on the larger.
  const art = times(5, (index) => {
    const size = 32 - index * 6;
    // A coffee-colored heart at 0.74 inside the milk leaves only an outline. The last and smallest
    // heart, index 4, stays filled.
    const milk =
      path(heart, '#fbeed7') + (index < 4 ? at(0, 0, path(heart, '#a9642c'), 0, 0.74) : '');
    return at(0, 15 - index * 10, milk, 0, size);
  });
  // Picked once for saucer, handle and cup, so that they match.
  const cup = random.pick(['#f7f2ea', '#39525a', '#d98c6a', '#2d2a2a']);
  // Seven overlapping pieces form a crescent that is then turned as a whole by -28 degrees.
  const pastry = at(
    96,
    66,
    shadow(52, 30, 4, 6) +
      times(7, (index) => {
        // The pieces taper from 30 in the middle to 12 at both ends.
        const size = 30 - Math.abs(index - 3) * 6;
        // Squaring the distance from the middle piece bends the row: y goes from -4 at index 3 to
        // 3 * 3 * 2.4 - 4 = 17.6 at the ends. The turn of 11 degrees per step makes the pieces
        // follow the curve, up to 33 degrees.
        return at(
          -42 + index * 14,
          Math.abs(index - 3) ** 2 * 2.4 - 4,
          solid(blob(random, 11, size * 0.9, 0.05), index % 2 ? '#d08a3a' : '#e2a552') +
            line(`M-5 ${-size * 0.6}Q0 0 -5 ${size * 0.6}`, '#8a4a17', 1.2, 'opacity=".5"'),
          (index - 3) * 11,
        );
      }),
    -28,
  );
  return (
    shadow(94) +
    circle(94, cup) +
    circle(94, 'url(#round)', 0, 0, 'opacity=".6"') +
    circle(64, '#140a04', 2, 4, 'opacity=".18"') +
    at(64, -34, box([-8, -9, 46, 18], cup, 9) + box([-8, -9, 46, 18], 'url(#down)', 9), -28) +
    shadow(62, 62, 5, 7) +
    ball(62, cup) +
    circle(55, '#7a431b') +
    circle(51, '#b06d33') +
    circle(55, 'url(#hollow)') +
    at(0, 4, art, random.between(-40, 0)) +
    pastry
  );
}

function dessert(random: Random) {
  const kind = random.pick(['tart', 'doughnuts', 'pancakes'] as const);
  // Picks one of three functions and calls it at once, so each call may give another kind of berry
  // and only that kind is drawn.
  const berry = () =>
    random.pick([
      () =>
        ball(9, '#34406f') +
        times(5, (index) => at(0, 0, path('M0 0L2 -4L-2 -4Z', '#1d2447'), index * 72)),
      () =>
        ball(10, '#c5213b') +
        times(9, (index) =>
          circle(3, '#e6546a', Math.cos(index * 0.7) * 6, Math.sin(index * 0.7) * 6),
        ) +
        circle(2.6, '#8d1226'),
      () =>
        path('M0 13C-14 3 -12 -9 0 -9C12 -9 14 3 0 13Z', '#d62f2a') +
        path('M0 13C-14 3 -12 -9 0 -9C12 -9 14 3 0 13Z', 'url(#round)') +
        specks(random, 9, 7, ['#ffd98a'], 1) +
        path('M-7 -9L0 -12L7 -9L0 -6Z', '#5a9a3a'),
    ])();
  // The crust is a ring of 36 balls of radius 8 whose centers lie about 12 apart, so they overlap
  // without holes. The disc of 67 painted next covers their inner halves and leaves a scalloped
  // edge.
  if (kind === 'tart')
    return (
      plate() +
      shadow(72, 72, 4, 6) +
      times(36, (index) => at(0, 0, ball(8, '#c98a45', 0, -69), index * 10)) +
      circle(67, '#b97432') +
      circle(63, '#ffefc2') +
      scatter(
        random,
        { count: 42, reach: 54, gap: 15 },
        () => circle(9, '#3a1206', 2, 3, 'opacity=".3"') + berry(),
      ) +
      herbs(random, 5, 42, 8) +
      specks(random, 50, 90, ['#fff'], 1.2)
    );
  if (kind === 'doughnuts')
    return (
      plate(random.pick(['#f6f1e8', '#2f5f66', '#f4c8c0'])) +
      [
        [-36, -32],
        [38, -26],
        [0, 38],
      ]
        .map(([x = 0, y = 0]) => {
          const glaze = random.pick(['#f39bb0', '#5b2d18', '#fff3e2', '#f6c04d', '#8fc7b5']);
          // Each doughnut is drawn around 0, 0 and turned with its glaze. The sprinkles are
          // scattered from 16 to 30, which keeps them off the hole of 12.5 and within the glaze of
          // 34.
          return at(
            x,
            y,
            shadow(37, 37, 4, 6) +
              ball(38, '#d99a52') +
              solid(blob(random, 34, 34, 0.05, 13), glaze) +
              scatter(random, { count: 34, reach: 30, from: 16, gap: 4 }, () =>
                box(
                  [-3.2, -1, 6.4, 2],
                  random.pick(['#fff', '#e8483a', '#f6c945', '#3f9ad0', '#7ac069']),
                  1,
                ),
              ) +
              circle(12.5, '#a8682f') +
              circle(9.5, '#5e3514', 1, 1.5),
            random.between(0, 90),
          );
        })
        .join('')
    );
  // What remains is the stack of pancakes. Each next one is moved by -2.5 and -5, so the lower
  // edges stay visible and the top one lies at -3.5, -7. Syrup and butter are placed at -4, -8 to
  // sit in its middle, and the berries start 34 out to leave them free.
  return (
    plate(random.pick(['#f6f1e8', '#39525a'])) +
    times(4, (index) =>
      at(
        4 - index * 2.5,
        8 - index * 5,
        shadow(62, 60, 2, 4) +
          solid(blob(random, 62, 60, 0.02, 12), '#e2ab5c') +
          path(blob(random, 54, 52, 0.03, 12), '#a8622a', 'opacity=".75"'),
      ),
    ) +
    at(
      -4,
      -8,
      path(blob(random, 34, 30, 0.28, 11), '#7a3c0e', 'opacity=".7"') +
        solid(
          smooth([
            [-13, -12],
            [13, -12],
            [14, 12],
            [-13, 13],
          ]),
          '#fbe28c',
        ),
    ) +
    scatter(
      random,
      { count: 12, reach: 72, from: 34, gap: 17 },
      () => circle(9, '#3a1206', 2, 3, 'opacity=".3"') + berry(),
    ) +
    specks(random, 60, 90, ['#fff'], 1.2)
  );
}

function oysters(random: Random) {
  // The layers go from the rough shell through its pale inside to the flesh and a highlight. The
  // shell is longer along y, 33 against 25, and the turn given by the caller builds on that.
  const oyster = () =>
    ellipse(25, 33, '#0b1418', 3, 5, 'opacity=".35"') +
    solid(blob(random, 25, 33, 0.1, 11), '#77736a') +
    path(blob(random, 21, 29, 0.08, 11), '#b6b0a3') +
    path(blob(random, 18, 25, 0.07, 11), '#f0ece2') +
    solid(blob(random, 12, 17, 0.15, 9), '#cfc3a9') +
    path(blob(random, 6, 9, 0.2, 8), '#8f8874', 'opacity=".5"') +
    ellipse(3, 6, '#fff', -5, -7, 'opacity=".9"');
  // Eight shells stand 45 degrees apart on a circle of 63. The extra 90 degrees lay the long side
  // of each along the line to the middle: the shell at angle 0, to the right, would otherwise
  // stand upright. The ice has to come before them, and the lemon fills the middle.
  return (
    shadow(104) +
    circle(104, '#9aa3a7') +
    circle(104, 'url(#round)') +
    circle(95, '#dcebf0') +
    scatter(random, { count: 90, reach: 90, gap: 9 }, () =>
      path(
        blob(random, 10, 8, 0.25, 6),
        random.pick(['#fff', '#cfe4ec', '#eaf6fa', '#b9d5e0']),
        'opacity=".85"',
      ),
    ) +
    times(8, (index) =>
      at(
        Math.cos((index * Math.PI) / 4) * 63,
        Math.sin((index * Math.PI) / 4) * 63,
        oyster(),
        index * 45 + 90,
        0.86,
      ),
    ) +
    at(0, 0, lemon(21)) +
    herbs(random, 6, 88, 8)
  );
}

function friedChicken(random: Random) {
  // Stripes 8 wide at steps of 16 leave equal spaces. As they are partly transparent, the
  // crossings come out darker, which gives the checked paper.
  const checks =
    times(12, (index) => box([-92 + index * 16, -75, 8, 150], '#c8352b', 0, 'opacity=".55"')) +
    times(9, (index) => box([-99, -68 + index * 16, 198, 8], '#c8352b', 0, 'opacity=".55"'));
  // All layers take their measures from one size, so the crust, its crumbs and the highlight fit
  // together. The darker shape is slightly larger than the golden one and shows as a rim.
  const piece = () => {
    const size = random.between(27, 32);
    return (
      ellipse(size * 1.05, size * 0.8, '#140a04', 3, 5, 'opacity=".42"') +
      path(blob(random, size, size * 0.72, 0.1, 13), '#7d3f10') +
      solid(blob(random, size * 0.95, size * 0.68, 0.1, 13), '#cf822f') +
      scatter(random, { count: 22, reach: size * 0.62, gap: 4 }, () =>
        path(
          blob(random, 4.2, 2.8, 0.3, 6),
          random.pick(['#e9a548', '#b0601b', '#f4c06a']),
          'opacity=".75"',
        ),
      ) +
      ellipse(size * 0.3, size * 0.12, '#fff', -size * 0.3, -size * 0.3, 'opacity=".3"')
    );
  };
  // The places of the eight pieces are fixed, so that they fill the tray and leave two corners to
  // the dip and the pickles; only size, outline and turn vary.
  return (
    box([-108, -84, 216, 168], '#0b0602', 16, 'opacity=".32" transform="translate(6 9)"') +
    box([-108, -84, 216, 168], '#b3bcc0', 16) +
    box([-108, -84, 216, 168], 'url(#daylight)', 16) +
    box([-99, -75, 198, 150], '#fdf7ec', 9) +
    checks +
    [
      [-58, -34],
      [-8, -40],
      [34, -12],
      [-66, 16],
      [-18, 8],
      [28, 40],
      [-30, 48],
      [76, 34],
    ]
      .map(([x = 0, y = 0]) => at(x, y, piece(), random.between(0, 180)))
      .join('') +
    at(
      76,
      -48,
      shadow(23, 23, 3, 4) +
        ball(23, '#f7f2ea') +
        circle(19, random.pick(['#e9b23c', '#b5301d', '#f2e2b8'])) +
        circle(19, 'url(#hollow)') +
        specks(random, 8, 13, greens, 1.5),
    ) +
    at(
      -78,
      50,
      times(5, (index) =>
        at(
          index * 7 - 12,
          index * 3 - 6,
          circle(9, '#5d7a25') + circle(7.6, '#b8c95c') + circle(3, '#8fa63c'),
        ),
      ),
    ) +
    herbs(random, 6, 60, 6)
  );
}

function mezze(random: Random) {
  // The swirl and the filling are shares of the radius, so bowls of 40, 33 and 28 look alike. The
  // topping is not scaled: the caller has to choose a reach that fits the filling, which is 0.86
  // of the radius.
  const dip = (x: number, y: number, radius: number, color: string, topping: string) =>
    at(
      x,
      y,
      shadow(radius, radius, 4, 6) +
        ball(radius, random.pick(['#2f5f66', '#f3ede2', '#a3512f'])) +
        circle(radius * 0.86, color) +
        line(
          `M${-radius * 0.5} ${radius * 0.2}C${-radius * 0.6} ${-radius * 0.6} ${radius * 0.6} ${-radius * 0.6} ${radius * 0.5} ${radius * 0.1}C${radius * 0.4} ${radius * 0.6} ${-radius * 0.2} ${radius * 0.5} ${-radius * 0.15} ${radius * 0.1}`,
          '#140a04',
          radius * 0.13,
          'opacity=".13"',
        ) +
        circle(radius * 0.86, 'url(#hollow)') +
        topping,
    );
  // Drawn around 0, 0 as one handful and moved to the right edge of the board at the end.
  const olives = scatter(
    random,
    { count: 9, reach: 13, gap: 8 },
    () => ball(5, random.pick(['#4b5a2a', '#33263a', '#7d8f35'])) + circle(1.4, '#1d1510'),
  );
  const bread = (x: number, y: number, turn: number) =>
    at(
      x,
      y,
      shadow(26, 18, 3, 4) +
        solid('M-30 10Q0 -34 30 10Q0 22 -30 10Z', '#e9c384') +
        toasted(random, 7, 14),
      turn,
    );
  return (
    shadow(108, 94) +
    solid(blob(random, 110, 94, 0.015, 14), '#96602f') +
    times(9, (index) =>
      line(
        `M${-92 + Math.abs(index - 4) * 7} ${-64 + index * 16}Q0 ${-70 + index * 16} ${92 - Math.abs(index - 4) * 7} ${-62 + index * 16}`,
        '#5d3713',
        1,
        'opacity=".35"',
      ),
    ) +
    dip(
      -46,
      -34,
      40,
      '#ead2a2',
      scatter(random, { count: 8, reach: 15, gap: 7 }, () => ball(4.6, '#d9ae62')) +
        specks(random, 16, 28, ['#b5301d', '#5a9a3a'], 1.8),
    ) +
    dip(
      46,
      -40,
      33,
      '#f8f3e6',
      at(0, 0, circle(9, '#8fa63c', 0, 0, 'opacity=".6"')) + herbs(random, 6, 20, 4),
    ) +
    dip(-58, 46, 28, '#b8462a', specks(random, 14, 20, ['#fff3d8', '#5a9a3a'], 1.8)) +
    bread(26, 22, -16) +
    bread(46, 36, 8) +
    bread(22, 50, 24) +
    times(5, (index) =>
      at(
        -8 + (index % 3) * 18,
        64 + Math.floor(index / 3) * 12 - 6,
        ball(9.5, '#8a5222') + specks(random, 8, 7, ['#c98a45', '#5a3312'], 1.3),
        0,
      ),
    ) +
    at(82, 4, olives) +
    herbs(random, 7, 84, 7)
  );
}

function breakfast(random: Random) {
  // One wavy path is stroked three times: a wide dark band, a pale strip of fat shifted up by 2
  // and a red one shifted down by 3. Each T continues the wave by mirroring the bend before it.
  const bacon = (y: number) =>
    at(
      44,
      y,
      line('M-34 0Q-24 -9 -14 0T6 0T26 0T40 -2', '#7d2415', 13) +
        line('M-34 -2Q-24 -11 -14 -2T6 -2T26 -2T40 -4', '#f3cbb0', 3.4) +
        line('M-34 3Q-24 -6 -14 3T6 3T26 3T40 1', '#c9583c', 3),
    );
  // Each item brings its own shadow and is complete before the next, so where two meet the later
  // one lies on top. The toast is built in the same way from two outlines, the inner one smaller
  // so that the crust shows around it.
  return (
    plate(random.pick(['#f6f1e8', '#2d3b42', '#dfe7e4'])) +
    at(
      -26,
      -24,
      shadow(36, 32, 2, 4) +
        solid(blob(random, 38, 33, 0.13, 11), '#fffdf6') +
        ball(14, '#f3a01d', 3, 0) +
        ellipse(4, 2.6, '#fff', -2, -6, 'opacity=".85"'),
    ) +
    at(
      26,
      -36,
      shadow(32, 30, 2, 4) +
        solid(blob(random, 33, 30, 0.13, 11), '#fffdf6') +
        ball(13, '#f3a01d') +
        ellipse(4, 2.4, '#fff', -4, -5, 'opacity=".85"'),
    ) +
    at(
      -36,
      34,
      shadow(30, 24, 2, 4) +
        solid(
          smooth([
            [-30, -20],
            [0, -26],
            [30, -20],
            [29, 20],
            [-29, 20],
          ]),
          '#b9783a',
        ) +
        path(
          smooth([
            [-25, -16],
            [0, -21],
            [25, -16],
            [24, 16],
            [-24, 16],
          ]),
          '#ecc98c',
        ) +
        times(4, (index) =>
          at(
            -15 + index * 10,
            0,
            path('M-8 12C-12 -2 -6 -13 0 -14C-3 -4 -2 6 -2 13Z', '#a9c95a') +
              path('M-8 12C-12 -2 -6 -13 0 -14', 'none', 'stroke="#4c7a2c" stroke-width="1.6"'),
          ),
        ) +
        specks(random, 12, 20, ['#b5301d', '#1d120b'], 1.2),
      -14,
    ) +
    bacon(14) +
    bacon(32) +
    at(14, 54, tomato(13)) +
    at(-4, 62, tomato(11)) +
    specks(random, 40, 62, ['#1d120b', '#3f7d32'], 1)
  );
}

/**
 * The check against Dish keeps the exact names as keys, so code that asks for a dish that isn't
 * listed fails to compile. A new dish can be drawn from outside only once it is entered here.
 */
export const dishes = {
  pizza,
  pasta,
  noodleSoup,
  sushi,
  tacos,
  salad,
  steak,
  curry,
  dumplings,
  coffee,
  dessert,
  oysters,
  friedChicken,
  mezze,
  breakfast,
} satisfies Record<string, Dish>;
