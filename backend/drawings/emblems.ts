/*
 * Draws small one-colour signs as strings of SVG markup and finds the ones that fit a dish. Each
 * emblem is a function of the ink colour that joins shapes around a shared origin, with later
 * pieces painted over earlier ones. `emblemsFor` hands back the functions, not markup, so the
 * caller picks one and calls it with an ink.
 */
import { at, box, circle, line, path, times } from './shapes';

/** A sign of a restaurant's trade in one colour, 40 wide around its middle. */
type Emblem = (ink: string) => string;

const steam: Emblem = (ink) =>
  times(3, (index) => line(`M${-8 + index * 8} -8q-3 -3 0 -6t0 -6`, ink, 2.2));

const cutlery: Emblem = (ink) =>
  line('M-12 -17V-6Q-12 0 -6.5 1Q-1 0 -1 -6V-17M-6.5 -17V18', ink, 2.6) +
  path('M7 -18Q16 -11 13 4H10.5V19H7Z', ink);

/**
 * Two columns of three grains share one loop: `index % 3` sets the height and `index < 3` the
 * side. Index 4 lands at y 5, tilted 52.
 */
const wheat: Emblem = (ink) => {
  const grain = path('M0 0Q-5 -6 0 -13Q5 -6 0 0Z', ink);
  return (
    line('M0 -4V19', ink, 2.2) +
    at(0, -7, grain) +
    times(6, (index) => at(0, -3 + (index % 3) * 8, grain, index < 3 ? -52 : 52))
  );
};

const slice: Emblem = (ink) => {
  // The arc ends .1 beside its start because SVG drops an arc whose endpoints coincide. The
  // even-odd rule then cuts the circle out of the wedge.
  const hole = (x: number, y: number) => `M${x} ${y}a2.6 2.6 0 1 0 .1 0Z`;
  return (
    line('M-16 -13Q0 -21 16 -13', ink, 4.4) +
    path(
      `M-14 -8Q0 -15 14 -8L0 20Z${hole(-5, -7)}${hole(5, -5)}${hole(-0.5, 3)}`,
      ink,
      'fill-rule="evenodd"',
    )
  );
};

const sun: Emblem = (ink) =>
  times(12, (index) => at(0, 0, path('M0 -20L2.8 -11H-2.8Z', ink), index * 30)) + circle(8, ink);

const fish: Emblem = (ink) =>
  path(
    'M-21 0Q-6 -19 12 -3L21 -11Q18 0 21 11L12 3Q-6 19 -21 0ZM-11 -4a2 2 0 1 0 .1 0Z',
    ink,
    'fill-rule="evenodd"',
  );

const waves: Emblem = (ink) =>
  times(3, (index) => line(`M-19 ${-9 + index * 10}q4.7 -7 9.5 0t9.5 0t9.5 0t9.5 0`, ink, 3));

const bowl: Emblem = (ink) =>
  steam(ink) + path('M-20 -3H20Q19 11 8 15V18H-8V15Q-19 11 -20 -3Z', ink);

const cup: Emblem = (ink) =>
  steam(ink) +
  path('M-14 -3H13V4Q13 14 0 14T-14 4Z', ink) +
  line('M13 0Q21 0 20 4T11 9M-17 18H16', ink, 2.6);

/**
 * One petal is turned around (0, 14) in steps of 34, from -68 to 68, so the middle one stands
 * upright.
 */
const lotus: Emblem = (ink) =>
  times(5, (index) => at(0, 14, path('M0 -4Q-8 -17 0 -30Q8 -17 0 -4Z', ink), -68 + index * 34));

const flame: Emblem = (ink) =>
  path(
    'M1 -21C3 -9 15 -5 14 7Q13 16 5 19C9 12 4 8 0 2C-3 8 -9 12 -5 19Q-14 16 -14 6Q-14 -1 -9 -7Q-8 -2 -5 -1Q-7 -13 1 -21Z',
    ink,
  );

const bun: Emblem = (ink) =>
  path('M-18 -4Q-17 -17 0 -17T18 -4Z', ink) +
  line('M-19 2q4.7 -3.5 9.5 0t9.5 0t9.5 0t9.5 0', ink, 3) +
  box([-18, 8, 36, 8], ink, 4);

const sprig: Emblem = (ink) => {
  const leaf = path('M0 0Q-7 -8 0 -18Q7 -8 0 0Z', ink);
  const leaves = times(4, (index) => at(0, 3 + (index % 2) * 11, leaf, index < 2 ? -55 : 55));
  return at(0, 0, line('M0 -4V20', ink, 2.2) + at(0, -3, leaf) + leaves, 18);
};

const cone: Emblem = (ink) =>
  path('M-12 -3Q-15 -8 -10 -10Q-10 -20 0 -20T10 -10Q15 -8 12 -3ZM-10 0H10L0 21Z', ink);

const coupe: Emblem = (ink) =>
  path('M-17 -12H17Q15 2 0 3Q-15 2 -17 -12Z', ink) + line('M0 2V17M-9 18H9M7 -13L13 -21', ink, 2.6);

/** By the dish that a restaurant is known for. */
const emblems: Record<string, Emblem[]> = {
  pasta: [wheat, cutlery],
  pizza: [slice, flame],
  tacos: [sun],
  sushi: [fish, waves],
  noodleSoup: [bowl],
  dumplings: [lotus, bowl],
  curry: [lotus, bowl],
  steak: [flame, cutlery],
  burger: [bun],
  oysters: [waves, fish],
  mezze: [sprig, sun],
  friedChicken: [flame],
  salad: [sprig],
  coffee: [cup],
  breakfast: [sun, cup],
  dessert: [cone],
  drinks: [coupe],
};

/**
 * An unlisted dish gets the cutlery, so the list is not empty for it. Listed dishes share their
 * array between calls; don't change it in place.
 */
export const emblemsFor = (dish: string): Emblem[] => emblems[dish] ?? [cutlery];
