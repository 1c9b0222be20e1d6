/*
 * Decides whether a text whose contrast is too low may stay so because the brand's design demands
 * its colour. A text is measured by its colour, opacity and ground, and `isGivenColor` looks for
 * an entry in `givenColors` that agrees on all three. The keys of that table only tell a reader
 * where a colour is used; the comparison ignores them, so an entry covers each text with the same
 * values, wherever it stands.
 */
import { colors } from '@/core/colors';
import { getStatusLabel } from '@/domain/hours/openingHours';

/** A text's colour as the browser names it, and the colour below it as "#rrggbb". */
type TextColors = { color: string; opacity: number; ground: string };

/**
 * Without `opacity` the entry holds for full opacity only, and without `ground` it holds on every
 * ground. Name a ground where the colour is common, such as white, or the entry would excuse it
 * everywhere.
 */
type GivenColor = { color: string; opacity?: number; ground?: string };

/**
 * What the brand's design fixes, though its contrast is below 4.5 to 1. A colour that we choose never
 * comes here: text that matters less takes the theme's `secondaryTextColor`.
 */
const givenColors: Record<string, GivenColor> = {
  'the theme’s `subFontColor`': { color: colors.subtleGrey },
  'addresses and features on tiles, light': { color: colors.muddyBlue, opacity: 0.48 },
  'addresses and features on tiles, dark': { color: colors.offWhite, opacity: 0.48 },
  'credit back that is spent': { color: '#969297' },
  'when credit back was earned, light': { color: colors.muddyBlue, opacity: 0.5 },
  'when credit back was earned, dark': { color: colors.offWhite, opacity: 0.5 },
  'address and number of the account, light': { color: colors.muddyBlue, opacity: 0.54 },
  'the number of all locations in the account': { color: '#8b878d' },
  'fees and captions at a bill, light': { color: colors.muddyBlue, opacity: 0.6 },
  'tags on the tiles of the map': { color: '#A6A4AA' },
  'the address of the nearest restaurant, light': { color: colors.muddyBlue, opacity: 0.5 },
  'an amount that is still to be typed, light': { color: colors.muddyBlue, opacity: 0.3 },
  'an amount that is still to be typed, dark': { color: colors.offWhite, opacity: 0.3 },
  'tags of awards, whose colour the server tells': { color: '#E7B84A' },
  'the dimmed chip of a menu that isn’t served, light': {
    color: colors.muddyBlue,
    ground: '#f9f9f9',
  },
  'links in a text': { color: colors.borderBlue },
  'errors and warnings': { color: colors.red },
  'amounts of offers': { color: colors.green },
  'the day that a member looks at': { color: colors.gold },
  'the offer’s name in the invitation to book': { color: colors.yellow },
  'the least spend in the invitation to book': { color: '#9fa0b6' },
  'the text of the welcome carousel, light': { color: '#7B8086' },
  'where a first challenge counts, light': { color: '#b8b3bb' },
  'the bonus of an introductory offer, light': { color: colors.muddyBlue, opacity: 0.4 },
  'the bonus of an introductory offer, dark': { color: colors.offWhite, opacity: 0.4 },
  'the word "PAY" in the first pages': { color: colors.white, ground: '#EEB804' },
  'the label of the help at the bill': { color: colors.yellow },
  'the text of the help at the bill, light': { color: colors.lighterGrey },
  'the mark of the default address, in the edition’s accent': { color: '#EEB804' },
  'the details of what a payment saved and earned': { color: '#909090' },
  'the counter of credit back': { color: colors.teal },
  'the second line of a promotion’s banner': { color: colors.lightGrey, ground: colors.borderBlue },
  'a restaurant that is open': { color: getStatusLabel('open').color },
  'a restaurant that is closed': { color: getStatusLabel('closed').color },
  'a restaurant that soon opens or closes': { color: getStatusLabel('closeSoon').color },
  'red buttons and banners': { color: colors.white, ground: colors.red },
  'green buttons and banners': { color: colors.white, ground: colors.green },
  'chosen options, and the banner of an order': { color: colors.white, ground: colors.borderBlue },
  'the time below the chosen way to get an order': {
    color: colors.white,
    opacity: 0.6,
    ground: colors.borderBlue,
  },
};

/**
 * Writes a colour as the browser does, spaces after the commas included, since the results are
 * compared as strings: '#E7B84A' becomes "rgb(231, 184, 74)". It reads exactly the six digits
 * after the "#", so a short form such as "#fff" doesn't work.
 */
const asRgb = (hex: string) =>
  `rgb(${[1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16)).join(', ')})`;

/**
 * An omitted ground takes the text's own, so that comparison holds by itself. Both grounds go
 * through `asRgb`, which makes "#EEB804" equal to "#eeb804". Opacity has to be equal to the digit:
 * an entry with 0.48 doesn't cover 0.5.
 */
export const isGivenColor = (text: TextColors) =>
  Object.values(givenColors).some(
    ({ color, opacity = 1, ground = text.ground }) =>
      asRgb(color) === text.color &&
      opacity === text.opacity &&
      asRgb(ground) === asRgb(text.ground),
  );
