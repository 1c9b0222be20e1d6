/*
 * Draws a face and a printed bill as SVG strings around the origin, each on a backdrop 800 wide
 * and high. Shapes added later cover earlier ones, so the order of the joined strings decides what
 * lies in front.
 */
import type { Random } from '../random';
import { at, blob, box, circle, ellipse, line, path, solid, times } from './shapes';

/** A member's profile picture. */
export function portrait(random: Random): string {
  const skin = random.pick(['#f3c9a5', '#d99a6c', '#a8693f', '#7a4a2c', '#fbdcc0']);
  const hair = random.pick(['#2a1a14', '#5a3318', '#a85a24', '#d9a84a', '#6a6460']);
  const shirt = random.pick(['#c8553d', '#2f6d74', '#e0a13c', '#34404a', '#7f9a86']);
  // The styles are functions so that only the picked one is built. The third takes random numbers
  // for its blob, which the others don't need.
  const styles = [
    () =>
      path('M-38 8Q-46 -52 0 -54Q46 -52 38 8Q34 -22 14 -28Q-18 -14 -34 -22Q-36 -8 -38 8Z', hair),
    () =>
      path(
        'M-40 52Q-54 -52 0 -54Q54 -52 40 52Q30 40 34 -4Q26 -28 0 -28Q-26 -28 -34 -4Q-30 40 -40 52Z',
        hair,
      ),
    () => path(blob(random, 46, 32, 0.12, 12), hair, 'transform="translate(0 -30)"'),
    () =>
      circle(17, hair, 0, -60) +
      path('M-36 -2Q-40 -50 0 -52Q40 -50 36 -2Q26 -30 0 -32Q-26 -30 -36 -2Z', hair),
  ];
  // The neck overlaps the shirt and the face overlaps the neck, whose dark second box is the shade
  // under the chin. Hair goes before the eyes, so that no fringe can hide them.
  return (
    box([-400, -400, 800, 800], random.pick(['#e9d3a8', '#b9d0cb', '#e8b9a4', '#c9c4e0'])) +
    solid('M-74 120Q-72 58 -20 54H20Q72 58 74 120Z', shirt) +
    box([-14, 26, 28, 36], skin, 12) +
    box([-14, 26, 28, 20], '#3a1206', 12, 'opacity=".2"') +
    ellipse(33, 39, skin) +
    random.pick(styles)() +
    circle(3.4, '#2a1a14', -12, 2) +
    circle(3.4, '#2a1a14', 12, 2) +
    line('M-11 17Q0 28 11 17', '#8a2f20', 3) +
    circle(6, '#e8735a', -21, 14, 'opacity=".35"') +
    circle(6, '#e8735a', 21, 14, 'opacity=".35"')
  );
}

/** A printed bill that shows where its number stands: at the top, in the middle or at the bottom. */
export function receipt(random: Random, place: string): string {
  const row = { top: -70, middle: -12, bottom: 62 }[place] ?? -70;
  const lines = times(13, (index) => {
    const y = -84 + index * 14;
    // Printed lines lie 14 apart, and those less than 12 from the number make room for it. At the
    // bottom, with row 62, the lines at 56 and 70 go; at the top only the one at -70 does.
    if (Math.abs(y - row) < 12) return '';
    return (
      box([-44, y, random.between(26, 56), 5], '#b9b2a8', 2) + box([28, y, 17, 5], '#b9b2a8', 2)
    );
  });
  return (
    box([-400, -400, 800, 800], '#2f5d62') +
    box([-400, -400, 800, 800], 'url(#daylight)') +
    at(
      0,
      0,
      box([-58, -108, 116, 216], '#0b0602', 3, 'opacity=".3" transform="translate(6 8)"') +
        box([-58, -108, 116, 216], '#fffdf6', 3) +
        lines +
        box([-50, row - 13, 100, 26], '#eeb804', 8, 'opacity=".35"') +
        box([-50, row - 13, 100, 26], 'none', 8, 'stroke="#eeb804" stroke-width="3"') +
        `<text y="${row + 6}" text-anchor="middle" font-family="'Liberation Mono', monospace" font-weight="700" font-size="17" fill="#2a1a14">CHECK 417</text>`,
      -4,
    )
  );
}
