/*
 * Draws pictograms as vector outlines. Plain ones are data handed to `icon`: a size, often a
 * default colour, and outlines under `solid` or `lines`. Those with several layers or fixed
 * colours mostly give `drawing` a callback that paints them. The bell, the calendar and the wifi
 * sign are each kept once and set in place by transforms. Two icons take colours from the theme
 * while rendering, so they are components of their own: a hook cannot run in a module's constants.
 */
import { memo } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useTheme } from '@/ui/theme';
import { discIcon, drawing, type IconProps, icon, placed, Shapes, sized } from './drawing';

/**
 * The plus runs anticlockwise inside the clockwise body, so it is a hole under either fill rule;
 * turned round, the nonzero rule would fill it. The coordinates span 18 units although the icon's
 * size is 15.
 */
export const AddPhotoIcon = memo(
  icon({
    size: [15, 15],
    grid: [18, 18],
    fill: '#FFF',
    reads: placed,
    solid:
      'M6.6 1.5h4.8a1.5 1.5 0 0 1 1.3.8l.9 1.7h1.9A2.5 2.5 0 0 1 18 6.5V14a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 0 14V6.5A2.5 2.5 0 0 1 2.5 4h1.9l.9-1.7a1.5 1.5 0 0 1 1.3-.8zM8 8.4A.6 .6 0 0 1 7.4 9L5.6 9A.6 .6 0 0 0 5 9.6L5 10.4A.6 .6 0 0 0 5.6 11L7.4 11A.6 .6 0 0 1 8 11.6L8 13.4A.6 .6 0 0 0 8.6 14L9.4 14A.6 .6 0 0 0 10 13.4L10 11.6A.6 .6 0 0 1 10.6 11L12.4 11A.6 .6 0 0 0 13 10.4L13 9.6A.6 .6 0 0 0 12.4 9L10.6 9A.6 .6 0 0 1 10 8.4L10 6.6A.6 .6 0 0 0 9.4 6L8.6 6A.6 .6 0 0 0 8 6.6z',
  }),
);

/**
 * A second dot starts a new number, so `a.9.9 0 0 1-.9.9` has radii .9 and .9 and ends at -.9, .9
 * from its start. The head is two half circles because an arc that ends where it starts draws
 * nothing.
 */
export const AvatarIcon = icon({
  size: [14, 16],
  fill: '#FFF',
  solid:
    'M3.1 3.9a3.9 3.9 0 1 1 7.8 0 3.9 3.9 0 0 1 -7.8 0zM7 9.2c4 0 7 2.3 7 5.9a.9.9 0 0 1-.9.9H.9a.9.9 0 0 1-.9-.9c0-3.6 3-5.9 7-5.9z',
});

/**
 * Both inner outlines run against the body: the first opens the handle, the second cuts out the
 * band with its clasp.
 */
export const BriefCaseIcon = icon({
  size: [19, 17],
  fill: colors.subtleGrey,
  solid:
    'M7.5 0h4a2.3 2.3 0 0 1 2.3 2.3v1.2h2.7A2.5 2.5 0 0 1 19 6v8.5a2.5 2.5 0 0 1-2.5 2.5h-14A2.5 2.5 0 0 1 0 14.5V6a2.5 2.5 0 0 1 2.5-2.5h2.7V2.3A2.3 2.3 0 0 1 7.5 0zM6.8 2.3v1.2h5.4V2.3a.7.7 0 0 0-.7-.7h-4a.7.7 0 0 0-.7.7zM1.5 8.8v1.1h6.4v.7a.8.8 0 0 0 .8.8h1.6a.8.8 0 0 0 .8-.8v-.7h6.4V8.8z',
});

/**
 * An arc hollows the near side of the second head to about x = 8.35, which keeps it clear of the
 * first head's edge at 6.9.
 */
export const UserGroupIcon = icon({
  size: [13, 10],
  fill: colors.yellow,
  reads: placed,
  solid:
    'M2.1 2.5a2.4 2.4 0 1 1 4.8 0 2.4 2.4 0 0 1 -4.8 0zM4.5 5.7c2.6 0 4.5 1.5 4.5 3.7a.6.6 0 0 1-.6.6H.6a.6.6 0 0 1-.6-.6c0-2.2 1.9-3.7 4.5-3.7zM7.7 4.6a3.7 3.7 0 0 0 0-4.2A2.4 2.4 0 1 1 7.7 4.6zM8.6 5.7c2.6-.2 4.4 1.5 4.4 3.7a.6.6 0 0 1-.6.6H10c.4-1.6-.1-3.2-1.4-4.3z',
});

/**
 * Symmetric about x = 12, which the transforms of both users rely on to centre it.
 */
const bell =
  'M12 2.5a6.8 6.8 0 0 1 6.8 6.8v4.2l1.9 3.2a1 1 0 0 1-.9 1.5H4.2a1 1 0 0 1-.9-1.5l1.9-3.2V9.3A6.8 6.8 0 0 1 12 2.5zM9.2 19.8h5.6a2.8 2.8 0 0 1-5.6 0z';

/**
 * Scaling comes before the shift, so the bell's axis lands at 12 * 1.5 + 18 = 36, the disc's
 * centre. When the callback gets no colour, the disc is not painted and the white bell stands
 * alone.
 */
export const BellIcon = memo(
  drawing({ size: [72, 72], grid: 'fixed', reads: placed }, (fill) => (
    <>
      <Circle cx={36} cy={36} r={36} fill={fill ?? 'none'} />
      <Shapes solid={bell} color="#FFF" transform="translate(18 17.5) scale(1.5)" />
    </>
  )),
);

/**
 * The axis lands at 12 * 1.1 + 4.3 = 17.5, half of the width 35, and the strokes beside the bell
 * mirror each other about it.
 */
export const NotificationBell = drawing({ size: [35, 28] }, () => (
  <>
    <Shapes solid={bell} color="#F8B500" transform="translate(4.3 .7) scale(1.1)" />
    <Shapes color="#F8B500" lines="M5.3 13.5h-4M7.5 6.3 4.1 3.5M29.7 13.5h4M27.5 6.3l3.4-2.8" />
  </>
));

export const BinIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M3.5 6h17M9 6V4.5A1.5 1.5 0 0 1 10.5 3h3A1.5 1.5 0 0 1 15 4.5V6M5.5 6l.9 13a2 2 0 0 0 2 1.9h7.2a2 2 0 0 0 2-1.9l.9-13M10 10.5v6M14 10.5v6',
});

export const BookIcon = memo(
  icon({
    size: [30, 30],
    fill: colors.yellow,
    reads: placed,
    solid:
      'M3 4.5c4-1 7.8-.6 11 1.5v20c-3.2-2-7-2.5-11-1.6a1.6 1.6 0 0 1-2-1.5V6.9A2.5 2.5 0 0 1 3 4.5zM27 4.5a2.5 2.5 0 0 1 2 2.4v16a1.6 1.6 0 0 1-2 1.5c-4-.9-7.8-.4-11 1.6V6c3.2-2.1 7-2.5 11-1.5z',
  }),
);

export const BookOpenIcon = memo(
  icon({
    size: [18, 15],
    fill: colors.black,
    reads: placed,
    solid:
      'M0 2.1c0-.5.3-.9.8-1.1C3.3.1 6 .2 8.2 1.7v13C6 13.4 3.6 13.1 1.2 13.7A1 1 0 0 1 0 12.8zM18 2.1v10.7a1 1 0 0 1-1.2.9c-2.4-.6-4.8-.3-7 1v-13C12 .2 14.7.1 17.2 1c.5.2.8.6.8 1.1z',
  }),
);

export const MenuListViewIcon = icon({
  size: [18, 15],
  fill: 'currentColor',
  solid: 'M.75 .75h2.5v2.5H.75zM.75 6.25h2.5v2.5H.75zM.75 11.75h2.5v2.5H.75z',
  soft: 1.5,
  lines: 'M7 2h10M7 7.5h10M7 13h10',
});

/**
 * The straps end on the rings. Their outer ends lie 6.3 from the centre on both axes, which is 8.9
 * away against a radius of 9; their inner ends lie 2.6 off, which is 3.68 against 3.7.
 */
export const BuoyIcon = memo(
  icon({
    size: [20, 20],
    fill: colors.yellow,
    reads: placed,
    lines:
      'M1 10a9 9 0 1 1 18 0 9 9 0 0 1 -18 0zM6.3 10a3.7 3.7 0 1 1 7.4 0 3.7 3.7 0 0 1 -7.4 0zM3.7 3.7l3.7 3.7M16.3 3.7l-3.7 3.7M3.7 16.3l3.7-3.7M16.3 16.3l-3.7-3.7',
    weight: 1.9,
  }),
);

const calendar = {
  lines:
    'M2.6 2.4h5.8a1.8 1.8 0 0 1 1.8 1.8v7.2a1.8 1.8 0 0 1 -1.8 1.8h-5.8a1.8 1.8 0 0 1 -1.8 -1.8v-7.2a1.8 1.8 0 0 1 1.8 -1.8zM.8 6h9.4M3.4.8v2.4M7.6.8v2.4',
  solid:
    'M2.7 8.8a.8 .8 0 1 1 1.6 0 .8 .8 0 0 1 -1.6 0zM6.7 8.8a.8 .8 0 1 1 1.6 0 .8 .8 0 0 1 -1.6 0zM2.7 11a.8 .8 0 1 1 1.6 0 .8 .8 0 0 1 -1.6 0zM6.7 11a.8 .8 0 1 1 1.6 0 .8 .8 0 0 1 -1.6 0z',
  weight: 1.5,
};
export const CalendarIcon = icon({
  size: [11, 14],
  fill: '#F3B900',
  reads: sized,
  ...calendar,
});
/**
 * The middle of the calendar, 5.5 and 7, lands at 5.5 * 1.6 + 12.2 = 21 and 7 * 1.6 + 9.5 = 20.7.
 */
export const CalendarCircleIcon = discIcon(
  { ...calendar, transform: 'translate(12.2 9.5) scale(1.6)' },
  colors.midnight,
  colors.yellow,
);

/**
 * No `fillRule` is given, so SVG's nonzero default applies, and the handset is a hole only because
 * it runs against the circle. Keep the directions opposite when redrawing either.
 */
export const CallIcon = memo(
  drawing({ size: [101, 96], grid: 'fixed', reads: ['width', 'height', 'style'] }, () => (
    <Path
      d="M2.5 48a48 48 0 1 1 96 0 48 48 0 0 1 -96 0zM33.2 29.5C25 43 58 76.5 71.5 68.3l3-6a3.5 3.5 0 0 0-1.3-4.5l-8.3-4.7a3.5 3.5 0 0 0-4 .5l-3.2 3c-6.6-2.7-10.2-6.3-12.9-12.9l3-3.2a3.5 3.5 0 0 0 .5-4l-4.7-8.3a3.5 3.5 0 0 0-4.5-1.3z"
      fill="#F3B900"
    />
  )),
);

export const ClockIcon = icon({
  size: [20, 20],
  grid: [24, 24],
  fill: colors.yellow,
  solid:
    'M1.5 12a10.5 10.5 0 1 1 21 0 10.5 10.5 0 0 1 -21 0zM10.9 12.18A.9 .9 0 0 0 11.35 12.96L15.12 15.15A.9 .9 0 0 0 16.35 14.82L16.55 14.47A.9 .9 0 0 0 16.23 13.25L13.54 11.66A.9 .9 0 0 1 13.1 10.89L13.1 6.4A.9 .9 0 0 0 12.2 5.5L11.8 5.5A.9 .9 0 0 0 10.9 6.4z',
});

export const ClockLightIcon = icon({
  size: [16, 16],
  grid: [24, 24],
  fill: colors.yellow,
  lines: 'M2 12a10 10 0 1 1 20 0 10 10 0 0 1 -20 0zM12 6.5V12l3.8 2.3',
  weight: 1.8,
});

/**
 * The long arc under the moon shares its centre, near 10.15 and 15.24, with the arc on top of the
 * cloud. Their radii of 6.9 and 5.3 leave an even gap of 1.6, so the cloud seems to stand in
 * front.
 */
export const CloudyMoonIcon = icon({
  size: [20, 20],
  grid: [24, 24],
  fill: colors.yellow,
  solid:
    'M5.7 21.5a4.2 4.2 0 0 1-.4-8.4 5.3 5.3 0 0 1 10 .9 3.8 3.8 0 0 1-.6 7.5zM14.96 1.52A7 7 0 0 0 8.5 8.55a6.9 6.9 0 0 1 8 4 5.4 5.4 0 0 1 2.75 1.85 7 7 0 0 0 3.2-5.03 5.6 5.6 0 0 1-7.49-7.85z',
});

/**
 * A quarter turn takes a point x, y to 20 - y, x, as 8.46 1.6 becomes 18.4 8.46. A change to one
 * tooth has to be carried round the same way, or the wheel loses its symmetry.
 */
export const CogIcon = memo(
  icon({
    size: [20, 20],
    fill: colors.yellow,
    reads: placed,
    lines:
      'M7.79 3.51A.8 .8 0 0 0 8.28 2.88L8.46 1.6A.8 .8 0 0 1 9.25 .91L10.75 .91A.8 .8 0 0 1 11.54 1.6L11.72 2.88A.8 .8 0 0 0 12.21 3.51L13.03 3.85A.8 .8 0 0 0 13.81 3.75L14.85 2.97A.8 .8 0 0 1 15.9 3.05L16.95 4.1A.8 .8 0 0 1 17.03 5.15L16.25 6.19A.8 .8 0 0 0 16.15 6.97L16.49 7.79A.8 .8 0 0 0 17.12 8.28L18.4 8.46A.8 .8 0 0 1 19.09 9.25L19.09 10.75A.8 .8 0 0 1 18.4 11.54L17.12 11.72A.8 .8 0 0 0 16.49 12.21L16.15 13.03A.8 .8 0 0 0 16.25 13.81L17.03 14.85A.8 .8 0 0 1 16.95 15.9L15.9 16.95A.8 .8 0 0 1 14.85 17.03L13.81 16.25A.8 .8 0 0 0 13.03 16.15L12.21 16.49A.8 .8 0 0 0 11.72 17.12L11.54 18.4A.8 .8 0 0 1 10.75 19.09L9.25 19.09A.8 .8 0 0 1 8.46 18.4L8.28 17.12A.8 .8 0 0 0 7.79 16.49L6.97 16.15A.8 .8 0 0 0 6.19 16.25L5.15 17.03A.8 .8 0 0 1 4.1 16.95L3.05 15.9A.8 .8 0 0 1 2.97 14.85L3.75 13.81A.8 .8 0 0 0 3.85 13.03L3.51 12.21A.8 .8 0 0 0 2.88 11.72L1.6 11.54A.8 .8 0 0 1 .91 10.75L.91 9.25A.8 .8 0 0 1 1.6 8.46L2.88 8.28A.8 .8 0 0 0 3.51 7.79L3.85 6.97A.8 .8 0 0 0 3.75 6.19L2.97 5.15A.8 .8 0 0 1 3.05 4.1L4.1 3.05A.8 .8 0 0 1 5.15 2.97L6.19 3.75A.8 .8 0 0 0 6.97 3.85zM7.2 10a2.8 2.8 0 1 1 5.6 0 2.8 2.8 0 0 1 -5.6 0z',
    weight: 1.8,
  }),
);

/**
 * Strokes hide nothing behind them, so the back sheet is an open path that stops short of the
 * front one.
 */
export const CopyIcon = icon({
  size: [12, 12],
  grid: [24, 24],
  fill: '#FFF',
  lines:
    'M11 8.5h8a2.5 2.5 0 0 1 2.5 2.5v8a2.5 2.5 0 0 1 -2.5 2.5h-8a2.5 2.5 0 0 1 -2.5 -2.5v-8a2.5 2.5 0 0 1 2.5 -2.5zM4.5 15.5a2 2 0 0 1-2-2v-9a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2',
  weight: 2.4,
});

const ReferralCopy = icon({
  size: [22, 25],
  reads: placed,
  lines:
    'M9.5 6.5h6.2L21 11.8v9.7a2.5 2.5 0 0 1-2.5 2.5h-9A2.5 2.5 0 0 1 7 21.5V9a2.5 2.5 0 0 1 2.5-2.5zM15.5 6.8V12h5.2M3.5 18.5A2.5 2.5 0 0 1 1 16V3.5A2.5 2.5 0 0 1 3.5 1h9',
  weight: 1.9,
});
/**
 * `fill` comes after the spread, so `color` or the theme decides and a caller's own `fill` has no
 * effect. A theme of any type but light gives white.
 */
export const ReferralCopyIcon = memo(({ color, ...props }: IconProps) => {
  const theme = useTheme();
  return (
    <ReferralCopy {...props} fill={color ?? (theme.type === 'light' ? theme.black : theme.white)} />
  );
});

export const DocumentIcon = icon({
  size: [20, 20],
  grid: [24, 24],
  fill: colors.yellow,
  lines:
    'M13.5 2.5H7A2.5 2.5 0 0 0 4.5 5v14A2.5 2.5 0 0 0 7 21.5h10a2.5 2.5 0 0 0 2.5-2.5V8.5zM13.5 2.5v6h6M8.5 13h7M8.5 17h4.5',
});

export const EmailIcon = icon({
  size: [20, 16],
  fill: '#313030',
  reads: placed,
  solid:
    'M.5 2.2A3 3 0 0 1 3 0h14a3 3 0 0 1 2.5 2.2L10 8.3zM0 4.2l9.5 6.1a1 1 0 0 0 1 0L20 4.2V13a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3z',
});

/**
 * The envelope's outline stops at 29 46 and at 52 28, which leaves its lower right corner open for
 * the tick.
 */
export const EmailVerificationIcon = drawing({ size: [58, 58] }, () => (
  <Shapes
    lines="M29 46H11a5 5 0 0 1-5-5V16a5 5 0 0 1 5-5h36a5 5 0 0 1 5 5v12M7 14l22 17 22-17M36 42l6 6 12-13"
    color={colors.yellow}
    weight={4}
  />
));

const Lock = icon({
  size: [14, 20],
  grid: [13, 15],
  fill: 'white',
  lines:
    'M2.9 6h7.2a2 2 0 0 1 2 2v4.1a2 2 0 0 1 -2 2h-7.2a2 2 0 0 1 -2 -2v-4.1a2 2 0 0 1 2 -2zM3.4 6V4a3.1 3.1 0 0 1 6.2 0v2M6.5 9.3v1.5',
  weight: 1.7,
});
/**
 * The spread comes last, so a caller may give a `testID` of its own.
 */
export const LockIcon = (props: IconProps) => <Lock testID="lockIcon" {...props} />;

export const MenuIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines: 'M3.5 6h17M3.5 12h17M3.5 18h17',
  weight: 2.2,
});

/**
 * The arcs stop at the slash. The outer two go on about 3 units to its right, while the inner one
 * ends there, so the slash stays readable.
 */
export const NetworkIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines:
    'M2.32 8.61A14.2 14.2 0 0 1 7.38 5.57M10.02 4.94A14.2 14.2 0 0 1 21.59 8.53M5.45 11.98A9.6 9.6 0 0 1 10.25 9.56M13.42 9.51A9.6 9.6 0 0 1 18.49 11.92M8.59 15.34A5 5 0 0 1 13.71 14.3M5.2 2.8l13.6 18.4',
  solid: 'M10.5 19a1.5 1.5 0 1 1 3 0 1.5 1.5 0 0 1 -3 0z',
});

const wifi = {
  lines:
    'M2.45 8.26A14 14 0 0 1 21.55 8.26M5.52 11.55A9.5 9.5 0 0 1 18.48 11.55M8.59 14.84A5 5 0 0 1 15.41 14.84',
  solid: 'M10.4 18.5a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0z',
  weight: 2.2,
};
/**
 * The disc's colour is fixed for each icon, while `color` is the sign's default. The sign's axis
 * lands at 12 * 1.1 + 7.8 = 21, the centre of the 42 grid, whatever `side` is.
 */
const wifiOn = (side: number, disc: string, color: string) =>
  drawing({ size: [side, side], grid: [42, 42], fill: color }, (fill) => (
    <>
      <Circle cx={21} cy={21} r={21} fill={disc} />
      <Shapes {...wifi} color={fill} transform="translate(7.8 6.5) scale(1.1)" />
    </>
  ));
export const WifiCircleIcon = wifiOn(42, colors.midnight, colors.yellow);
export const NetworkIconV2 = wifiOn(92, colors.borderBlue, '#FFF');

export const NewsPaperIcon = icon({
  size: [19, 15],
  solid:
    'M5.5 0h12A1.5 1.5 0 0 1 19 1.5v11a2.5 2.5 0 0 1-2.5 2.5H3.6c.3-.6.4-1.2.4-2V1.5A1.5 1.5 0 0 1 5.5 0zM1 3.5h1.7V13a1.35 1.35 0 0 1-2.7 0V4.5a1 1 0 0 1 1-1zM6.9 2.6a.6 .6 0 0 0 -.6 .6v3a.6 .6 0 0 0 .6 .6h3.6a.6 .6 0 0 0 .6 -.6v-3a.6 .6 0 0 0 -.6 -.6zM13.6 2.6A.6 .6 0 0 0 13.6 3.8L16.4 3.8A.6 .6 0 0 0 16.4 2.6zM13.6 5.6A.6 .6 0 0 0 13.6 6.8L16.4 6.8A.6 .6 0 0 0 16.4 5.6zM6.9 8.8A.6 .6 0 0 0 6.9 10L16.4 10A.6 .6 0 0 0 16.4 8.8zM6.9 11.6A.6 .6 0 0 0 6.9 12.8L16.4 12.8A.6 .6 0 0 0 16.4 11.6z',
});

export const PaintBrushIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  solid:
    'M9 12.5a4.3 4.3 0 0 1 3.2 3.3c.3 3.9-4 6-10 5.2 1.7-1 1.9-2.2 2.1-3.8.4-3 2.4-4.7 4.7-4.7z',
  lines: 'M20.5 3.5 13 12',
  weight: 3.2,
});

/**
 * The button's arcs have sweep flag 0, so its circle runs anticlockwise and is a hole, as the
 * screen is.
 */
export const PhoneIcon = memo(
  icon({
    size: [13, 22],
    grid: 'fixed',
    fill: '#313030',
    reads: placed,
    solid:
      'M2.5 0h8a2.5 2.5 0 0 1 2.5 2.5v17a2.5 2.5 0 0 1 -2.5 2.5h-8a2.5 2.5 0 0 1 -2.5 -2.5v-17a2.5 2.5 0 0 1 2.5 -2.5zM2.3 3a.6 .6 0 0 0 -.6 .6v12a.6 .6 0 0 0 .6 .6h8.4a.6 .6 0 0 0 .6 -.6v-12a.6 .6 0 0 0 -.6 -.6zM5.2 19a1.3 1.3 0 1 0 2.6 0 1.3 1.3 0 0 0 -2.6 0z',
  }),
);

/** Two sliders. */
export const FilterIcon = icon({
  size: [14, 14],
  fill: '#FFF',
  lines:
    'M1 3.5h1.5M7 3.5h6M2.6 3.5a2.1 2.1 0 1 1 4.2 0 2.1 2.1 0 0 1-4.2 0zM1 10.5h6M11.5 10.5H13M7.2 10.5a2.1 2.1 0 1 1 4.2 0 2.1 2.1 0 0 1-4.2 0z',
  weight: 1.5,
});

export const SearchIcon = icon({
  size: [20, 20],
  fill: '#FFF',
  lines: 'M1.8 8.7a6.9 6.9 0 1 1 13.8 0 6.9 6.9 0 0 1 -13.8 0zM13.8 13.8l4.8 4.8',
  weight: 2,
});

export const TicketIcon = icon({
  size: [70, 70],
  fill: '#998E9D',
  lines:
    'M11 18h48a5 5 0 0 1 5 5v6a6 6 0 0 0 0 12v6a5 5 0 0 1-5 5H11a5 5 0 0 1-5-5v-6a6 6 0 0 0 0-12v-6a5 5 0 0 1 5-5zM44 26v2M44 34v2M44 42v2M18 30h14M18 40h9',
  weight: 4,
});

export const UnderConstructionIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M3.8 5.5h16.4a1.8 1.8 0 0 1 1.8 1.8v3.9a1.8 1.8 0 0 1 -1.8 1.8h-16.4a1.8 1.8 0 0 1 -1.8 -1.8v-3.9a1.8 1.8 0 0 1 1.8 -1.8zM8.5 5.5 5 13M14 5.5 10.5 13M19.5 5.5 16 13M6 13v7.5M18 13v7.5M3.5 20.5h5M15.5 20.5h5',
});

/**
 * `fill` and the opacity of 0.8 apply to the plate alone; the arrows take the theme's font colour.
 */
export const ZoomIcon = memo(({ width = 31, height = 31, style, fill }: IconProps) => {
  const theme = useTheme();
  return (
    <Svg width={width} height={height} style={style}>
      <Rect width={31} height={31} rx={6} opacity={0.8} fill={fill ?? theme.backgroundColor} />
      <Shapes lines="M8 13.5V8h5.5M8 8l6 6M23 17.5V23h-5.5M23 23l-6-6" color={theme.fontColor} />
    </Svg>
  );
});

const pencil = (outline: string, size: number, fill: string, fillRule: 'nonzero' | 'evenodd') =>
  drawing({ size: [size, size], fill }, (color) => (
    <Path d={outline} fill={color} fillRule={fillRule} />
  ));

/**
 * The nonzero rule leaves the two inner outlines open only because they run against the outer one.
 */
export const PencilIcon = pencil(
  'M8.4.5a1.7 1.7 0 0 1 2.4 0l.7.7a1.7 1.7 0 0 1 0 2.4L4 11.1 0 12l.9-4zM2 8.6 1.6 10.4 3.4 10l5.7-5.7-1.4-1.4zM8.5 2.1l1.4 1.4.75-.75a.5.5 0 0 0 0-.7l-.7-.7a.5.5 0 0 0-.7 0z',
  12,
  'black',
  'nonzero',
);

/**
 * These are two separate parts with no outline inside another, so either fill rule gives the same
 * picture.
 */
export const PencilIconSolid = pencil(
  'M0 14.25V18h3.75L14.8 6.95 11.05 3.2zM17.7 4.05a1 1 0 0 0 0-1.4L15.35.3a1 1 0 0 0-1.4 0L12.1 2.15l3.75 3.75z',
  18,
  '#8B878D',
  'evenodd',
);

export const CalenderWithTime = icon({
  size: [20, 20],
  fill: colors.yellow,
  lines:
    'M7 17H3.5A2.5 2.5 0 0 1 1 14.5v-9A2.5 2.5 0 0 1 3.5 3h10A2.5 2.5 0 0 1 16 5.5V7H1M5 1v3M12 1v3M9.5 14.3a4.7 4.7 0 1 1 9.4 0 4.7 4.7 0 0 1-9.4 0zM14.2 12v2.5l1.5 1',
  weight: 1.6,
});

/** A megaphone. */
export const TrumpetIcon = drawing({ size: [15, 13], fill: colors.yellow }, (fill) => (
  <Path
    fill={fill}
    fillRule="evenodd"
    d="M12 .3a.7.7 0 0 1 1.1.6v3a1.7 1.7 0 0 1 0 3.4v3a.7.7 0 0 1-1.1.6L7 8.3H5.9l.8 3.7a.8.8 0 0 1-.8 1H4.6a.8.8 0 0 1-.8-.6L2.8 8.3A2.7 2.7 0 0 1 2.7 2.9H7zM7.7 4.1v3l4 2.1V2z"
  />
));
