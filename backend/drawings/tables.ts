/*
 * Draws the table and what stands on it, seen from above, as SVG strings around their own origins.
 * One function lays the surface, another sets out glasses, sauces and things to eat with around a
 * middle left free for the dish. The pieces cast their shadows to the right and down, which keeps
 * the light the same wherever they are put.
 */
import type { Random } from '../random';
import { at, ball, box, circle, ellipse, line, number, path, shadow, times } from './shapes';

/** What a dish stands on, 700 wide and high around its middle. */
export function tabletop(random: Random): string {
  // The light goes over colour and pattern alike, so every kind of table is lit the same way.
  const ground = (color: string, pattern: string) =>
    box([-350, -350, 700, 700], color) + pattern + box([-350, -350, 700, 700], 'url(#daylight)');
  const tops = {
    wood() {
      const color = random.pick(['#6b4226', '#4a2d1b', '#a9774a', '#2f221b']);
      // Nine planks of 80 make 720, just enough to cover the 700 from -350 on; eight would leave a
      // gap.
      const planks = times(9, (index) => {
        const y = -350 + index * 80;
        const grain = times(7, () => {
          // The grain keeps to its plank. It starts at least 6 from the seams, and a control point
          // 9 away bends the curve by only half of that, 4.5. T mirrors the bend in the second
          // half.
          const at = y + random.between(6, 74);
          return line(
            `M-350 ${number(at)}Q${number(random.between(-200, 0))} ${number(at + random.between(-9, 9))} 0 ${number(at)}T350 ${number(at)}`,
            random.pick(['#1a0d05', '#f0c896']),
            random.between(0.6, 2),
            `opacity="${random.between(0.06, 0.2).toFixed(2)}"`,
          );
        });
        return (
          box(
            [-350, y, 700, 80],
            random.pick(['#000', '#fff']),
            0,
            `opacity="${random.between(0.01, 0.07).toFixed(2)}"`,
          ) +
          grain +
          line(`M-350 ${y}H350`, '#140a04', 2.4, 'opacity=".55"')
        );
      });
      // Turns the boards together with their light, so that they run across, down or slightly
      // askew.
      return at(0, 0, ground(color, planks), random.pick([0, 90, 8, -12]));
    },
    marble() {
      // The veins use relative steps, so each runs to the right from a random start, 130 to 350 in
      // all. The t continues the first curve without a kink.
      const veins = times(11, () => {
        const [x, y] = [random.between(-300, 300), random.between(-300, 300)];
        return line(
          `M${number(x)} ${number(y)}q${number(random.between(20, 90))} ${number(random.between(-60, 60))} ${number(random.between(90, 190))} ${number(random.between(-30, 90))}t${number(random.between(40, 160))} ${number(random.between(-40, 80))}`,
          '#8b8f96',
          random.between(0.8, 4),
          `opacity="${random.between(0.12, 0.35).toFixed(2)}"`,
        );
      });
      return ground(random.pick(['#eeeae4', '#e4e7e8']), veins);
    },
    cloth() {
      const color = random.pick([
        '#d8a24a',
        '#bb5a3c',
        '#2e5d62',
        '#e9d9c3',
        '#7f9a86',
        '#31405c',
        '#c98f83',
      ]);
      // Each path holds one thread across and one down, 10 apart, which makes 70 paths enough for
      // the whole weave.
      const threads = times(70, (index) =>
        line(
          `M-350 ${-350 + index * 10}H350M${-350 + index * 10} -350V350`,
          '#fff',
          0.8,
          'opacity=".07"',
        ),
      );
      return ground(color, threads);
    },
    stone() {
      const color = random.pick(['#33383b', '#4c5250', '#c9c2b6']);
      const chips = times(150, () =>
        ellipse(
          random.between(1, 5),
          random.between(1, 3),
          random.pick(['#fff', '#000', '#d9a066']),
          random.between(-300, 300),
          random.between(-300, 300),
          `opacity="${random.between(0.06, 0.25).toFixed(2)}"`,
        ),
      );
      return ground(color, chips);
    },
  };
  // Wood and cloth stand twice, which gives each of them twice the chance of marble or stone. Only
  // the picked table is drawn.
  return random.pick([tops.wood, tops.wood, tops.marble, tops.cloth, tops.cloth, tops.stone])();
}

const steel = '#c9ccce';

/**
 * The head is a single outline that dips to -8 twice, which leaves three prongs. The handle's end
 * is at 88, so the fork's middle lies well below its origin.
 */
const fork = () =>
  line('M0 10V88', '#140a04', 6, 'opacity=".25" transform="translate(4 5)"') +
  line('M0 14V88', steel, 5) +
  path('M-8 -34V-4Q-8 14 0 16Q8 14 8 -4V-34H5.4V-8H2.6V-34H-1.4V-8H-4.4V-34Z', steel) +
  line('M-1 20V84', '#fff', 1.2, 'opacity=".7"');

const knife = () =>
  line('M0 -30V88', '#140a04', 7, 'opacity=".22" transform="translate(4 5)"') +
  path('M-4 20V-30Q-2 -44 5 -40V20Z', steel) +
  line('M0 24V88', steel, 6) +
  line('M-1 26V84', '#fff', 1.4, 'opacity=".7"');

/**
 * One stick is used twice, so the pair matches in colour. Turned by -3 and 3 degrees, they are
 * about 21 apart at the top and nearly touch at the bottom.
 */
const chopsticks = (random: Random) => {
  const color = random.pick(['#7c2418', '#1f1a17', '#c08a50']);
  const stick =
    line('M0 -95V95', '#140a04', 4.6, 'opacity=".3" transform="translate(5 6)"') +
    line('M0 -95V95', color, 4.4) +
    line('M-1 -95V95', '#fff', 0.9, 'opacity=".4"');
  return at(0, 0, stick, -3) + at(11, 0, stick, 3);
};

/**
 * From the outside in: the rim of 31, the drink of 27, and a darkening towards its edge that makes
 * it look deep. The short arc is the gleam, on the side away from the shadow.
 */
export const glass = (random: Random) => {
  const drink = random.pick(['#7c1429', '#e9b54a', '#dff0f2', '#e8743a', '#f6e3b0']);
  return (
    shadow(31, 31, 9, 13) +
    circle(31, '#fff', 0, 0, 'opacity=".28"') +
    circle(27, drink, 0, 0, 'opacity=".88"') +
    circle(27, 'url(#hollow)') +
    circle(31, 'none', 0, 0, 'stroke="#fff" stroke-opacity=".75" stroke-width="1.6"') +
    line('M-19 -13A23 23 0 0 1 -3 -23', '#fff', 3.4, 'opacity=".75"')
  );
};

export const sauce = (random: Random) =>
  shadow(23, 23, 4, 6) +
  ball(23, random.pick(['#f3ede2', '#2d3b42', '#a3512f'])) +
  circle(18.5, random.pick(['#3a1a0b', '#e9b23c', '#b5301d', '#7f9a3a'])) +
  circle(18.5, 'url(#hollow)') +
  line('M-10 -7A12 12 0 0 1 -1 -12', '#fff', 2, 'opacity=".6"');

const napkin = (random: Random) => {
  const color = random.pick(['#f4ece0', '#b9c7bd', '#d8b08c', '#5d7280']);
  return (
    box([-34, -62, 68, 124], '#140a04', 3, 'opacity=".25" transform="translate(5 7)"') +
    box([-34, -62, 68, 124], color, 3) +
    box([-34, -62, 68, 124], 'url(#across)', 3) +
    line('M-22 -62V62M-27 -62V62', '#fff', 1.2, 'opacity=".5"')
  );
};

/** What stands around a dish, where the picture is wide or high enough to show it. */
export function setting(random: Random, hands: 'cutlery' | 'chopsticks' | 'none'): string {
  // Only the chosen entry is called. Fork and knife lie on the napkin, 10 to either side of its
  // middle and at the same angle; the -22 moves them up, as they reach further down than up from
  // their origins.
  const left = {
    cutlery: () =>
      at(-152, 0, napkin(random), 4) + at(-162, -22, fork(), 4) + at(-142, -22, knife(), 4),
    chopsticks: () => at(-150, 0, chopsticks(random), random.between(-8, 12)),
    none: () => at(-158, 20, napkin(random), random.between(-20, 20)),
  }[hands]();
  // These stand about 165 to 180 from the middle, clear of the dish, so a close picture cuts most
  // of them off.
  return (
    left +
    at(150, -72, glass(random)) +
    at(158, 66, sauce(random)) +
    at(-60, -160, sauce(random)) +
    at(50, 172, glass(random))
  );
}
