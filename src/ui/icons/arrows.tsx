/*
 * Draws arrows, chevrons and signs for sharing, sending and leaving as one-colour SVG icons. Each
 * is path data handed to `icon` or `drawing`, which return a component with a default size and, in
 * nearly all cases, a default colour. Other directions are not drawn again: `turned` wraps a
 * finished icon and rotates it through its style.
 */
import { type ComponentType, memo } from 'react';
import { Circle } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useTheme } from '@/ui/theme';
import { drawing, type IconProps, icon, placed, Shapes, sized } from './drawing';

/** The same icon, turned as a whole with its box. A transform of the caller's own replaces the turn. */
const turned =
  (Icon: ComponentType<IconProps>, rotate: string) =>
  ({ style, ...props }: IconProps) => (
    <Icon {...props} style={[{ transform: [{ rotate }] }, style]} />
  );

export const ArrowIcon = memo(
  icon({ size: [12, 12], fill: '#FFF', lines: 'M11 6H1M5.5 1.5 1 6l4.5 4.5' }),
);
export const RightArrowIcon = turned(ArrowIcon, '180deg');

/**
 * The grid is scaled to fit the box: 13 / 20 = 0.65, so the glyph is about 7 points wide, centred,
 * and its lines are 1.95 thick.
 */
export const ChevronRightIcon = icon({
  size: [13, 13],
  grid: [11, 20],
  fill: '#FFF',
  lines: 'm1.5 1.5 8 8.5-8 8.5',
  weight: 3,
});
/**
 * A rotation does not change the layout. As the box is square, a quarter turn still covers the
 * same place.
 */
export const ChevronDownIcon = turned(ChevronRightIcon, '90deg');
export const ChevronUpIcon = turned(ChevronRightIcon, '-90deg');
export const ChevronLeftIcon = turned(ChevronRightIcon, '180deg');

/**
 * It has no colour of its own; without a `fill` Shapes would paint it with "none". ChevronIcon
 * therefore always hands one over.
 */
const WideChevron = icon({ size: [12, 7], reads: placed, lines: 'm1 1 5 5 5-5' });

export function ChevronIcon(props: IconProps) {
  const theme = useTheme();
  return <WideChevron {...props} fill={props.fill ?? theme.fontColor} />;
}

/**
 * "fixed" leaves out the viewBox: a larger width or height gives more room round the caret, not a
 * larger caret. A `style` is not read.
 */
export const CaretDownIcon = memo(
  icon({
    size: [8, 5],
    grid: 'fixed',
    fill: '#FFF',
    reads: sized,
    solid:
      'M.52 1.32A.8 .8 0 0 1 1.13 0L6.87 0A.8 .8 0 0 1 7.48 1.32L4.61 4.69A.8 .8 0 0 1 3.39 4.69z',
  }),
);

export const BackIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines: 'M20.5 12h-17M10.5 5l-7 7 7 7',
  weight: 2.25,
});

export const ThickArrowIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines: 'M21 12H3.5M11 4.25 3.25 12 11 19.75',
  weight: 3.5,
});

export const ExternalLinkIcon = icon({
  size: [16, 16],
  grid: [24, 24],
  fill: '#FFF',
  lines: 'M10 5H6a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3h10a3 3 0 0 0 3-3v-4M14.5 3H21v6.5M21 3l-9.5 9.5',
  weight: 2.25,
});

export const LogoutIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines: 'M10 3.5H6a3 3 0 0 0-3 3v11a3 3 0 0 0 3 3h4M16 7l5 5-5 5M21 12H9.5',
});

/**
 * The smaller ratio counts, 24 / 512, so a weight of 40 comes out at 1.875 points.
 */
export const ShareIcon = icon({
  size: [26, 24],
  grid: [512, 512],
  fill: 'white',
  reads: sized,
  lines:
    'M168 204h-24a48 48 0 0 0-48 48v172a48 48 0 0 0 48 48h224a48 48 0 0 0 48-48V252a48 48 0 0 0-48-48h-24M256 330V44M164 136l92-92 92 92',
  weight: 40,
});

/**
 * The tray's lines keep 1 unit, half their weight, from the edges of the box. Closer to them the
 * strokes would be cut off.
 */
export const ShareRoundedIcon = icon({
  size: [14, 17],
  fill: 'white',
  solid:
    'M6.3 .57A.9 .9 0 0 1 7.7 .57L10.82 4.44A.9 .9 0 0 1 10.12 5.9L9 5.9A.9 .9 0 0 0 8.1 6.8L8.1 10.6A.9 .9 0 0 1 7.2 11.5L6.8 11.5A.9 .9 0 0 1 5.9 10.6L5.9 6.8A.9 .9 0 0 0 5 5.9L3.88 5.9A.9 .9 0 0 1 3.18 4.44z',
  lines: 'M1 10.5V13a3 3 0 0 0 3 3h6a3 3 0 0 0 3-3v-2.5',
});

/**
 * Kept apart from its icon because the disc below draws the same arrow.
 */
const shareArrow = {
  solid: 'M13.5 4.5 21 11.5l-7.5 7v-4c-4.6 0-7.8 1.3-10.3 4.7.7-5.7 4.2-9.6 10.3-10.5z',
  soft: 1.6,
};
export const ShareArrowIcon = icon({ size: [24, 24], fill: '#FFF', ...shareArrow });

export const SendIcon = icon({
  size: [56, 56],
  grid: [24, 24],
  fill: '#F3B900',
  solid: 'M21.5 3.7 14.6 21l-3.5-7.8zM20.3 2.5 3 9.4l6.8 3.4z',
  soft: 1,
});

/**
 * `fill` colours the arrow alone; the disc keeps its colour. The shift brings the arrow to about
 * 12 to 29.5 across and 13.5 to 28 down, which is the middle of the 42 points.
 */
export const ShareArrowCircleIcon = drawing({ size: [42, 42], fill: '#F3B900' }, (fill) => (
  <>
    <Circle cx={21} cy={21} r={21} fill={colors.midnight} />
    <Shapes {...shareArrow} color={fill} transform="translate(8.5 9)" />
  </>
));

export const ExpandIcon = icon({
  size: [18, 18],
  fill: '#FFF',
  lines: 'M1.5 7V1.5H7M1.5 1.5l6 6M16.5 11v5.5H11M16.5 16.5l-6-6',
});

export const ReturnIcon = icon({
  size: [22, 22],
  fill: '#FFF',
  lines: 'M7.5 3 3 7.5 7.5 12M3 7.5h10.25a5.75 5.75 0 0 1 0 11.5H8',
  weight: 2.2,
});
