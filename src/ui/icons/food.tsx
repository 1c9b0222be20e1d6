/*
 * Draws food, drinks, tables and takeaway bags as one-colour SVG icons, and hands ten of them to
 * the tag categories. Each icon is path data given to `icon`, with solid shapes, lines or both in
 * the same colour. Holes depend on the direction of an outline, so a path that is redrawn the
 * other way round fills up. The hand-over at the end runs as a side effect of importing the
 * module, after the icons it names are defined.
 */
import { memo } from 'react';
import { colors } from '@/core/colors';
import { setTagCategoryIcons } from '@/domain/catalog/tagCategories';
import { icon } from './drawing';

/**
 * The two slots in the glass are holes. The handle is a single outline that goes round the outside
 * and comes back along the inside, so it needs none.
 */
export const BeerIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid:
    'M3.6 7.3a3 3 0 0 1-.9-5.8A3.3 3.3 0 0 1 6 1.3a4 4 0 0 1 5.3.7 2.7 2.7 0 0 1 .6 5.3zM1.7 8.8h11.6v9a2.2 2.2 0 0 1-2.2 2.2H3.9a2.2 2.2 0 0 1-2.2-2.2zM13.2 9.8h2A3.8 3.8 0 0 1 19 13.6v1.1a3.8 3.8 0 0 1-3.8 3.8h-2v-2h2a1.8 1.8 0 0 0 1.8-1.8v-1.1a1.8 1.8 0 0 0-1.8-1.8h-2zM5.95 11.8A.75 .75 0 0 0 4.45 11.8L4.45 16.6A.75 .75 0 0 0 5.95 16.6zM10.55 11.8A.75 .75 0 0 0 9.05 11.8L9.05 16.6A.75 .75 0 0 0 10.55 16.6z',
});

/**
 * The solid triangle is the drink; its tip at 10.6 lies just above 10.8, where the sides of the
 * glass meet.
 */
export const MartiniIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid: 'M5.3 6h8.4l-4.2 4.6z',
  lines: 'M1.5 2h16l-8 8.8zM9.5 10.8v8M5.5 18.9h8',
  weight: 1.9,
});

/**
 * Round line ends reach half the weight beyond their points: the tines start at 1 but show from 0,
 * and the handle ends at 19 but shows to 20.
 */
export const SpaghettiIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  lines:
    'M5.7 1v4.5M9.5 1v4.5M13.3 1v4.5M4.7 8c3 1.2 6.6 1.2 9.6 0M3.2 10.7c4 1.5 8.6 1.5 12.6 0 2 1.8 2.3 4.6 1.2 7.8M5 13.6c2.9 1.1 6.1 1.1 9 0M9.5 16.5V19',
  weight: 2,
});

/**
 * In an arc the flag before the end point gives the direction: 1 runs with the clock, 0 against
 * it. The three discs in the bread have 0 and are holes. The wavy filling closes along an inner
 * arc, which keeps a gap between it and the bread.
 */
export const StuffedPittaIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid:
    'M1.3 17.5A2.5 2.5 0 0 1 2.11 11.86A2.5 2.5 0 0 1 4.39 7.34A2.5 2.5 0 0 1 7.68 4.83A2.5 2.5 0 0 1 11.32 4.83A2.5 2.5 0 0 1 14.61 7.34A2.5 2.5 0 0 1 16.89 11.86A2.5 2.5 0 0 1 17.7 17.5L17 17.5A7.5 11.5 0 0 0 2 17.5zM9.5 7.2c3.8 0 6.5 4.4 6.6 9.3a1 1 0 0 1-1 1H3.9a1 1 0 0 1-1-1C3 11.6 5.7 7.2 9.5 7.2zM8.6 10.8a.9 .9 0 1 0 1.8 0 .9 .9 0 0 0 -1.8 0zM5.8 14.3a.9 .9 0 1 0 1.8 0 .9 .9 0 0 0 -1.8 0zM11.4 14.3a.9 .9 0 1 0 1.8 0 .9 .9 0 0 0 -1.8 0z',
});

/**
 * The leaves end at 9.3 and the bowl starts at 10.8; the gap of 1.5 keeps them apart, since all
 * have one colour.
 */
export const SaladIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid:
    'M.8 10.8h17.4a.8.8 0 0 1 .8.9c-.3 3-2 5.3-4.5 6.5v.8a1 1 0 0 1-1 1h-8a1 1 0 0 1-1-1v-.8C2 17 .3 14.7 0 11.7a.8.8 0 0 1 .8-.9zM7.9 9.3C4.2 9.3 1.5 7 1.2 2.8 5.5 2.6 8.3 5 8.5 9.3zM9.9 9.3C9 5.5 10.5 1.8 14 0c2 2.8 1.8 6.7-.9 9.3zM14.9 9.3a7 7 0 0 0 1.6-4.3 2.4 2.4 0 0 1 .9 4.3z',
});

/**
 * The bone is two discs and a bar that overlap. All three run with the clock, so they merge; if
 * one ran the other way, the overlap would become a hole.
 */
export const ChickenDinnerIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid:
    'M12 .3a6.8 6.8 0 0 1 0 13.6c-2.3 0-3.4.5-4.6 1.7L4.3 12.5C5.5 11.3 5.2 9.3 5.2 7.1 5.2 3.3 8.2.3 12 .3zM13.52 3.16A.75 .75 0 0 0 12.48 4.24L14.88 6.54A.75 .75 0 0 0 15.92 5.46zM.1 16a1.9 1.9 0 1 1 3.8 0 1.9 1.9 0 0 1 -3.8 0zM2 17.9a1.9 1.9 0 1 1 3.8 0 1.9 1.9 0 0 1 -3.8 0zM3.85 17.85A1.2 1.2 0 0 1 2.15 16.15L3.75 14.55A1.2 1.2 0 0 1 5.45 16.25z',
});

/**
 * In "5.6-45" the minus sign also parts two numbers: a radius of 5.6 and a turn of -45 degrees.
 * The ends of the arc are about 14.6 apart, twice the long radius of 7.3, so the two arcs are the
 * halves of one ellipse.
 */
export const OliveIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid:
    'M2.6 18.1A7.3 5.6-45 0 1 12.9 7.8 7.3 5.6-45 0 1 2.6 18.1zM3.8 15.2a1.7 1.7 0 1 0 3.4 0 1.7 1.7 0 0 0 -3.4 0zM13.8 6.4c-1.3-3.2.8-6 5.2-6.4.4 3.8-1.6 6.5-5.2 6.4zM11.8 6C9.5 5.6 8 3.7 8.3 1c2.7.3 4.1 2.3 3.5 5z',
});

/**
 * Three outlines lie inside each other. The pan counts 1, the egg white runs against the clock and
 * brings it to 0, a hole, and the yolk runs with the clock and brings it back to 1, so it is
 * filled.
 */
export const FryingPanIcon = icon({
  size: [19, 20],
  fill: colors.yellow,
  solid:
    'M0 12.5a7.5 7.5 0 1 1 15 0 7.5 7.5 0 0 1 -15 0zM13.45 8.45A1.35 1.35 0 0 1 11.55 6.55L16.65 1.45A1.35 1.35 0 0 1 18.55 3.35zM7.6 8.2C5.5 8.2 5.4 9.9 4.5 11c-1.1 1.4-1.3 3.5.3 4.6 1.2.9 2.2.6 3.4 1.1 1.8.7 3.6-.4 3.5-2.4-.1-1.3-.7-1.9-.7-3.3 0-1.8-1.4-2.8-3.4-2.8zM5.8 12.5a1.9 1.9 0 1 1 3.8 0 1.9 1.9 0 0 1 -3.8 0z',
});

export const NoodlesIcon = icon({
  size: [20, 20],
  fill: colors.yellow,
  solid:
    'M1.3 10.5h17.4a.8.8 0 0 1 .8.9c-.3 3-2 5.3-4.5 6.5v.6a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1v-.6C2.5 16.7.8 14.4.5 11.4a.8.8 0 0 1 .8-.9z',
  lines: 'M4.5 8.5V3.5M7.5 8.5V3M10.5 8.5V2.5M1.2 5.9 18.8 3M1.2 3.5 18.8 1',
  weight: 1.4,
});

/**
 * Drawn on a grid of 420 for a box of 18, so the weight of 32 comes out at about 1.4 points. A
 * change of the grid must change the weight with it.
 */
export const CoffeeMugIcon = icon({
  size: [18, 18],
  grid: [420, 420],
  fill: colors.yellow,
  solid: 'M40 170h250v145a70 70 0 0 1-70 70H110a70 70 0 0 1-70-70z',
  lines:
    'M290 205h35a50 50 0 0 1 0 110h-35M105 120c-28-28 28-52 0-82M165 120c-28-28 28-52 0-82M225 120c-28-28 28-52 0-82',
  weight: 32,
});

/**
 * The saucer's line lies at 13 and reaches 0.85 further down, just inside the height of 14.
 */
export const CoffeeMugIconV2 = icon({
  size: [20, 14],
  fill: colors.yellow,
  solid: 'M3 0h11.5v6a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4z',
  lines: 'M14.5 1.5h1.7a2.2 2.2 0 0 1 0 4.5h-2M1.5 13h15',
  weight: 1.7,
});

export const ForkAndKnifeIcon = icon({
  size: [20, 20],
  fill: colors.yellow,
  solid: 'M13.5 2.5c0-1 1.1-1.3 1.8-.5 1.9 2.2 2.7 5.4 2.7 10h-4.5z',
  lines: 'M3 2v5a3 3 0 0 0 6 0V2M6 2v16.5M14.5 12v6.5',
  weight: 2,
});

/**
 * The handle on the front of the bag is a hole: its outline goes down on the left and up on the
 * right, against the clock.
 */
export const TakeoutIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  solid:
    'M5.8 7h12.4a1.8 1.8 0 0 1 1.8 1.6l1.2 11.2a2 2 0 0 1-2 2.2H4.8a2 2 0 0 1-2-2.2L4 8.6A1.8 1.8 0 0 1 5.8 7zM7.9 10.2v.8a4.1 4.1 0 0 0 8.2 0v-.8a.9.9 0 0 0-1.8 0v.8a2.3 2.3 0 0 1-4.6 0v-.8a.9.9 0 0 0-1.8 0z',
  lines: 'M8.3 7V6a3.7 3.7 0 0 1 7.4 0v1',
  weight: 1.8,
});

export const TakeoutGlobalIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines: 'M5 8h14l1.3 13H3.7zM8.5 11V6a3.5 3.5 0 0 1 7 0v5',
});

export const TableIcon = icon({
  size: [18, 14],
  grid: [76, 60],
  fill: colors.yellow,
  lines: 'M25 22h26M38 22v33M33 56h10M4 5l4 29h13l2 22M8 34 6 56M72 5l-4 29H55l-2 22M68 34l2 22',
  weight: 6,
});

/** A table with a star above it. */
export const PriorityTable = icon({
  size: [18, 18],
  grid: [76, 76],
  fill: colors.yellow,
  solid: 'M38 3l4.3 8.7 9.6 1.4-7 6.8 1.7 9.5-8.6-4.5-8.6 4.5 1.7-9.5-7-6.8 9.6-1.4z',
  lines: 'M25 39h26M38 39v32M33 72h10M4 21l4 29h13l2 22M8 50 6 72M72 21l-4 29H55l-2 22M68 50l2 22',
  weight: 6,
});

/**
 * In "a.7.7" the second point starts a new number, so both radii are 0.7. The three slots are
 * holes in the basket.
 */
export const BasketIcon = icon({
  size: [18, 16],
  fill: colors.yellow,
  solid:
    'M1 5.5h16a.9.9 0 0 1 .9 1.1l-1.8 7.8a2 2 0 0 1-2 1.6H3.9a2 2 0 0 1-2-1.6L.1 6.6A.9.9 0 0 1 1 5.5zM4.8 9v3.5a.7.7 0 0 0 1.4 0V9a.7.7 0 0 0-1.4 0zM8.3 9v3.5a.7.7 0 0 0 1.4 0V9a.7.7 0 0 0-1.4 0zM11.8 9v3.5a.7.7 0 0 0 1.4 0V9a.7.7 0 0 0-1.4 0z',
  lines: 'M4.5 6 7 1M13.5 6 11 1',
  weight: 1.6,
});

export const TableOutlineIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines: 'M8 9h8M12 9v11.5M9.5 20.5h5M2.5 4.5v16M2.5 13.5h4v7M21.5 4.5v16M21.5 13.5h-4v7',
});

/**
 * Needs a `fill` from the caller, as it has no default and would be painted with "none". The memo
 * skips drawing while the props stay the same.
 */
export const DietaryIcon = memo(
  icon({
    size: [24, 21],
    solid:
      'M22.6.8c.7 8.7-2.6 17-10.6 17-4.3 0-7-2.8-7-6.5C5 4.5 12 1.3 22.6.8zM8.88 12.55A.9 .9 0 0 0 10.12 13.85L17.12 7.15A.9 .9 0 0 0 15.88 5.85zM2.72 20.53A1.1 1.1 0 0 1 1.28 18.87L5.18 15.47A1.1 1.1 0 0 1 6.62 17.13z',
  }),
);

// The short form makes each constant's name its key, so renaming an icon also changes the key
// handed over. The call must stay below the icons, since a const cannot be read before its
// definition.
setTagCategoryIcons({
  NoodlesIcon,
  BeerIcon,
  MartiniIcon,
  SpaghettiIcon,
  CoffeeMugIcon,
  StuffedPittaIcon,
  SaladIcon,
  ChickenDinnerIcon,
  OliveIcon,
  FryingPanIcon,
});
