import type { Random } from '../random';
import { emblemsFor } from './emblems';
import { at, circle, line, number } from './shapes';

/** The letters and the emblem on a light page, and the emblem on a dark one. */
const palettes = [
  ['#7c2f24', '#c8702a', '#f6b26b'],
  ['#1f4a44', '#b8862a', '#f0cd7a'],
  ['#26304c', '#c9862a', '#f5c464'],
  ['#6e3a16', '#c8553d', '#ffb199'],
  ['#3b2a3f', '#c4604a', '#f7b3a1'],
  ['#2f5d3a', '#7f9a2e', '#d3e08a'],
  ['#a3301f', '#d9921c', '#ffd166'],
  ['#1d4b5f', '#d9773a', '#9fdbe0'],
] as const;

const CREAM = '#fffaf0';

/** With the room that one letter takes, as a share of the type's size. */
const types = {
  serif: {
    width: 0.56,
    face: `font-family="Georgia, 'Liberation Serif', serif" font-weight="700"`,
  },
  italic: {
    width: 0.52,
    face: `font-family="Palatino, P052, Georgia, serif" font-weight="700" font-style="italic"`,
  },
  capitals: {
    width: 0.72,
    face: `font-family="'Avenir Next', 'Century Gothic', 'URW Gothic', sans-serif" font-weight="700"`,
  },
  slab: {
    width: 0.78,
    face: `font-family="Rockwell, 'URW Bookman', Georgia, serif" font-weight="700"`,
  },
};

type Type = keyof typeof types;
type Room = { y: number; width: number; size: number };

/** A line of text around the height `y`, as large as fits, whichever of the fonts the device has. */
function lettering(words: string, type: Type, ink: string, { y, width, size }: Room) {
  const letters = type === 'capitals' || type === 'slab' ? words.toUpperCase() : words;
  const length = letters.length * types[type].width;
  const fitted = Math.min(size, width / length);
  return `<text y="${number(y + fitted * 0.34)}" text-anchor="middle" font-size="${number(fitted)}" textLength="${number(length * fitted)}" lengthAdjust="spacingAndGlyphs" fill="${ink}" ${types[type].face}>${letters.replaceAll('&', '&amp;')}</text>`;
}

/** "Rail Yard Brewing" in two lines of about the same length. */
function twoLines(name: string): [string, string] {
  const words = name.split(' ');
  const longer = (cut: number) =>
    Math.max(words.slice(0, cut).join(' ').length, words.slice(cut).join(' ').length);
  const cut = longer(2) < longer(1) ? 2 : 1;
  return [words.slice(0, cut).join(' '), words.slice(cut).join(' ')];
}

/**
 * A logo stands on nothing, so that the photo below it shows. The pale one gets a soft shadow. The dark
 * one gets a pale rim, which a light page hides: in the light theme it lies on darkened photos too.
 */
function setOff(drawing: string, theme: string) {
  const filter =
    theme === 'dark'
      ? '<feDropShadow dx="0" dy="1" stdDeviation="4" flood-opacity=".75"/>'
      : `<feGaussianBlur stdDeviation="2.6"/><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 16 -.8"/><feComposite in="SourceGraphic"/>`;
  return `<filter id="setOff" x="-20%" y="-30%" width="140%" height="160%">${filter}</filter><g filter="url(#setOff)">${drawing}</g>`;
}

type Lettered = { name: string; theme: string; dish: string };

/** Drawn first for both shapes of a logo, so that they belong together. */
function lookOf(random: Random, { theme, dish }: Lettered) {
  const [deep, onLight, onDark] = random.pick(palettes);
  const [ink, accent] = theme === 'dark' ? [CREAM, onDark] : [deep, onLight];
  const type = random.pick<Type>(['serif', 'italic', 'capitals', 'slab']);
  return { ink, accent, type, emblem: random.pick(emblemsFor(dish))(accent) };
}

/** The square logo, 150 wide. It can still be read at a third of that. */
export function logo(random: Random, brand: Lettered): string {
  const { ink, accent, type, emblem } = lookOf(random, brand);
  const [first, second] = twoLines(brand.name);
  const longest = Math.max(first.length, second.length) * types[type].width;
  const both = (y: number, width: number, most: number) => {
    const size = Math.min(most, width / longest);
    return (
      lettering(first, type, ink, { y: y - size * 0.54, width, size }) +
      lettering(second, type, ink, { y: y + size * 0.54, width, size })
    );
  };
  const crowned = () => at(0, -40, emblem, 0, 1.15) + both(23, 134, 36);
  const signed = () =>
    at(0, -42, emblem) +
    line('M-62 -40H-30M30 -40H62', accent, 2.4) +
    lettering(first, type, ink, { y: 4, width: 134, size: 46 }) +
    lettering(second, 'capitals', ink, { y: 41, width: 124, size: 21 });
  const framed = () =>
    line('M-27 -44H-67V54H67V-44H27', ink, 3) + at(0, -46, emblem) + both(12, 116, 32);
  const sealed = () =>
    circle(67, 'none', 0, 0, `stroke="${ink}" stroke-width="3"`) +
    at(0, -36, emblem, 0, 0.9) +
    both(15, 98, 28);
  const hasShortLines = longest < 4.6;
  const layout = random.pick(hasShortLines ? [sealed, framed, signed] : [crowned, signed]);
  return setOff(layout(), brand.theme);
}

/** The emblem and the name in one line, 100 high. */
export function wideLogo(random: Random, brand: Lettered) {
  const { ink, type, emblem } = lookOf(random, brand);
  const size = 56;
  const width = brand.name.length * types[type].width * size;
  const drawing =
    at(-width / 2 - 10, 0, emblem, 0, 1.6) +
    at(42, 0, lettering(brand.name, type, ink, { y: 0, width, size }));
  return { drawing: setOff(drawing, brand.theme), width: width + 116 };
}
