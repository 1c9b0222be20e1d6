/*
 * Defines the survey's icons as line drawings. Each is a component made by outline from default
 * properties and a glyph, and a caller may override size and colour.
 */
import { type Glyph, type IconProps, Shapes, Surface } from '@/ui/icons/drawing';

/**
 * Later spreads win: props over defaults, and a glyph's own weight over 1.5. The fill is taken out
 * because it colours the lines, while the surface itself stays unfilled.
 */
const outline = (defaults: IconProps, glyph: Glyph) => (props: IconProps) => {
  const { fill = '#FFFFFF', ...root } = { ...defaults, ...props };
  return (
    <Surface {...root} fill="none">
      <Shapes weight={1.5} {...glyph} color={fill} />
    </Surface>
  );
};

/** As the outlined heart that they stand beside. */
const faint = { width: 24, height: 24, viewBox: '0 0 28 24', fill: '#F3B900', opacity: 0.453 };

export const ChefHat = outline(faint, {
  weight: 3.2,
  lines: 'M7.5 22.3V14.6A5 5 0 0 1 8.4 4.8a6.6 6.6 0 0 1 11.2 0 5 5 0 0 1 .9 9.8v7.7zM7.5 17.4h13',
});

export const StarIcon = outline(faint, {
  weight: 3.2,
  lines: 'M14 1.7l3.4 6.7 7.4 1.1-5.4 5.3 1.3 7.4-6.7-3.5-6.7 3.5 1.3-7.4-5.4-5.3 7.4-1.1z',
});

/**
 * The view box starts at 5, 7, so the path's coordinates are offset by that much. Changing one
 * without the other would shift or cut the drawing.
 */
export const DollarSymbol = outline(
  { width: 20, height: 24, viewBox: '5 7 17 20' },
  {
    weight: 1.4,
    lines:
      'M17.6 13c-.4-1.5-1.9-2.4-4.1-2.4-2.4 0-4 1.2-4 3 0 4.4 8.4 2.2 8.4 6.7 0 1.9-1.8 3.1-4.4 3.1-2.4 0-4-1-4.4-2.7M13.5 8.5v17',
  },
);

export const BuildingIcon = outline(
  { width: 31, height: 35, viewBox: '7 5 16 22' },
  {
    lines:
      'M9 25V8.5A1.5 1.5 0 0 1 10.5 7h9A1.5 1.5 0 0 1 21 8.5V25zM13 25v-5h4v5M12.5 11h1m3 0h1m-5 4h1m3 0h1',
  },
);

/**
 * The circle is two half arcs, since SVG draws nothing for an arc that ends where it starts.
 */
export const TravelDistance = outline(
  { width: 20, height: 26, viewBox: '8 5 18 22' },
  { lines: 'M17 8a8 8 0 1 1 0 16 8 8 0 0 1 0-16zM17 11.5V16l3 2' },
);

export const PlateIcon = outline(
  { width: 20, height: 26, viewBox: '8.5 5 24 24' },
  {
    lines:
      'M21 12a5 5 0 1 1 0 10 5 5 0 0 1 0-10zM9.5 10v3.5a2 2 0 0 0 4 0V10M11.5 10v14M31.5 24V10c-2 1-2.7 4-2.7 8h2.7',
  },
);

/**
 * At its default size one unit of the path is one unit of layout.
 */
export const DiningIcon = outline(
  { width: 20, height: 24, viewBox: '0 0 20 24' },
  {
    weight: 1.6,
    lines: 'M2 3v5a3.2 3.2 0 0 0 6.4 0V3M5.2 3v18M17 21V3c-3 1.2-4.2 5-4.2 11H17',
  },
);

export const CalendarOutlineIcon = outline(
  { width: 20, height: 24, viewBox: '0 0 20 24' },
  {
    weight: 1.6,
    lines:
      'M4 5.5h12a2.5 2.5 0 0 1 2.5 2.5v10a2.5 2.5 0 0 1-2.5 2.5H4A2.5 2.5 0 0 1 1.5 18V8A2.5 2.5 0 0 1 4 5.5zM1.5 10.5h17M6 3v4m8-4v4',
  },
);
