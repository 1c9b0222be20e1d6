/** `lighterGrey` is darker than `lightGrey`: the names have grown into every screen. */
export const colors = {
  red: '#EB5454',
  white: '#FFFFFF',
  black: '#000000',
  green: '#1DC195',
  darkGreen: '#01B28A',
  teal: '#03C095',
  yellow: '#F3B900',
  gold: '#D9A500',
  offWhite: '#F9FBFF',
  lighterGrey: '#938E95',
  lightGrey: '#EDEDED',
  mediumGrey: '#535353',
  mediumDarkGrey: '#4B424F',
  darkGrey: '#2C2C2C',
  navy: '#1D1E42',
  muddyBlue: '#242E36',
  royalBlue: '#28295B',
  borderBlue: '#007AFF',
  subtleGrey: '#A5A4AA',
  midnightLighter: '#342A38',
  midnightLight: '#29212D',
  midnight: '#201923',
  midnightDark: '#1B151E',
};

export type ColorName = keyof typeof colors;

/** Whether dark text reads better on the colour. Only six hexadecimal digits can count as light. */
export function isColorLight(color: string): boolean {
  const digits = color.replace('#', '');
  const [red = 0, green = 0, blue = 0] = [0, 2, 4].map((start) =>
    Number.parseInt(digits.slice(start, start + 2), 16),
  );
  return (299 * red + 587 * green + 114 * blue) / 1000 > 155;
}

/** A colour of six hexadecimal digits, seen through. Any other colour comes back as it is. */
export function hexWithOpacity(color: string, alpha: number): string {
  'worklet';
  const pairs = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color);
  if (!pairs) return color;
  const [red, green, blue] = pairs.slice(1).map((pair) => Number.parseInt(pair, 16));
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`;
}

/** A length as text: a plain number means points. */
export function applyStyleUnits(value: number | string): string {
  const text = String(value);
  return text === 'auto' || /px|em|rem|vh|vw|vmin|vmax|%/.test(text) ? text : `${text}px`;
}
