import type { Random } from '../random';
import { at, box, circle, ellipse, line, path, times } from './shapes';

const palettes = [
  ['#7c2f24', '#fbeedd', '#d98c4a'],
  ['#1f4a44', '#f4ecd9', '#d9a84a'],
  ['#26304c', '#f6efe2', '#e0a13c'],
  ['#8a4b1f', '#fff3df', '#c8553d'],
  ['#3b2a3f', '#f7e9e4', '#d9806a'],
  ['#2f5d3a', '#f3f0dc', '#b9c75a'],
  ['#b23a2b', '#fff5e6', '#f0b23c'],
  ['#24566b', '#eef3ee', '#f0a26a'],
] as const;

const serif = `font-family="Georgia, 'Liberation Serif', serif"`;
const sans = `font-family="'Avenir Next', 'Century Gothic', 'Liberation Sans', sans-serif"`;

const text = (letters: string, size: number, y: number, color: string, more: string) =>
  `<text y="${y}" text-anchor="middle" font-size="${size}" fill="${color}" ${more}>${letters}</text>`;

/** Small signs that stand with the letters, 40 wide. */
const emblems: ((ink: string) => string)[] = [
  (ink) =>
    times(5, (index) => at(0, 10, path('M0 0Q-6 -12 0 -24Q6 -12 0 0Z', ink), -60 + index * 30)),
  (ink) => path('M0 -16C12 -4 13 4 8 11C5 15 -5 15 -8 11C-13 4 -5 0 0 -16Z', ink),
  (ink) => line('M-18 -4Q-12 -11 -6 -4T6 -4T18 -4M-18 6Q-12 -1 -6 6T6 6T18 6', ink, 3),
  (ink) =>
    times(8, (index) => at(0, 0, path('M0 -16L2.4 -6H-2.4Z', ink), index * 45)) + circle(4.4, ink),
  (ink) =>
    line('M-10 -14V-4Q-10 1 -5.5 2V15M-5.5 -14V-4M-1 -14V-4Q-1 1 -5.5 2', ink, 2.2) +
    path('M7 -14Q14 -8 11 3H9V15H6V-14Z', ink),
  (ink) =>
    ellipse(15, 8, 'none', 0, 0, `stroke="${ink}" stroke-width="2.4"`) +
    path('M14 0L23 -8V8Z', ink) +
    circle(1.8, ink, -8, -2),
];

/** A round badge fits both themes of the app: each has its own colours. */
export function logo(random: Random, name: string, theme: string): string {
  const [deep, pale, accent] = random.pick(palettes);
  const [ground, ink] = theme === 'dark' ? [deep, pale] : [pale, deep];
  const words = name.split(' ').filter((word) => !/^(the|and|of|la|el|il|le|&amp;)$/i.test(word));
  const initials = words
    .slice(0, 2)
    .map((word) => word[0]?.toUpperCase())
    .join('');
  const emblem = random.pick(emblems)(accent);
  const styles = [
    () =>
      circle(62, 'none', 0, 0, `stroke="${accent}" stroke-width="2.4"`) +
      text(initials, 60, 24, ink, `${serif} letter-spacing="-2"`) +
      at(0, 43, emblem, 0, 0.62),
    () =>
      text(initials[0] ?? '', 104, 37, ink, `${serif} font-style="italic"`) +
      at(38, -38, emblem, 0, 0.72),
    () =>
      text(
        (words[0] ?? name).toUpperCase(),
        Math.min(34, 176 / (words[0] ?? name).length),
        4,
        ink,
        `${sans} font-weight="700" letter-spacing="1"`,
      ) +
      line('M-46 17H46', accent, 2.4) +
      text(
        (words[1] ?? 'est. 1998').toUpperCase(),
        Math.min(15, 130 / (words[1] ?? 'est. 1998').length),
        38,
        ink,
        `${sans} letter-spacing="3"`,
      ) +
      at(0, -40, emblem, 0, 0.8),
    () =>
      circle(38, accent, 0, -16, 'opacity=".22"') +
      at(0, -16, emblem, 0, 1.35) +
      text(initials, 26, 50, ink, `${sans} font-weight="700" letter-spacing="5"`),
  ];
  return box([-400, -100, 800, 200], ground) + random.pick(styles)();
}

/** The name in one line, on nothing: it stands on a picture or on the page. */
export const wordmark = (random: Random, name: string, theme: string) =>
  text(
    name,
    62,
    21,
    theme === 'dark' ? '#fffaf0' : random.pick(palettes)[0],
    `${random.pick([`${serif} font-weight="700"`, `${serif} font-style="italic"`, `${sans} font-weight="700"`])}`,
  );

/** Icons of tags, in a box of 24. The app may tint them. */
export const icons: Record<string, string> = {
  trophy: path(
    'M6 3H18V6H21Q21 12 16.6 12.6Q15.4 15 13.2 15.5V18H16.5V21H7.500V18H10.8V15.500Q8.600 15 7.400 12.600Q3 12 3 6H6Z',
    '#eeb804',
  ),
  star: path(
    'M12 2L15 8.800L22.400 9.500L16.800 14.400L18.500 21.600L12 17.800L5.500 21.600L7.200 14.400L1.600 9.500L9 8.800Z',
    '#eeb804',
  ),
  spark: path('M12 1Q13 10 22 12Q13 14 12 23Q11 14 2 12Q11 10 12 1Z', '#29ce68'),
  bag:
    path('M5 8H19L20.500 22H3.500Z', '#007aff') +
    line('M8.500 10V6.500Q8.500 3 12 3T15.500 6.500V10', '#007aff', 2),
  bike:
    line('M5.500 17.500L9.500 9H15L18.500 17.500M15 9L14 6H17', '#007aff', 2) +
    circle(3.6, 'none', 5.5, 17.5, 'stroke="#007aff" stroke-width="2"') +
    circle(3.6, 'none', 18.5, 17.5, 'stroke="#007aff" stroke-width="2"'),
  map:
    path('M2 5L9 2L15 5L22 2V19L15 22L9 19L2 22Z', '#e7b84a') +
    line('M9 3V19M15 5V21', '#fff', 1.4),
};
