/*
 * Draws money, gift, wallet and receipt icons. One-color shapes go through icon, while drawing
 * takes a function that returns the layers and can receive the fill. The dollar and gift outlines
 * are written round the middle of a 24-unit grid, and composed icons scale and move them by a
 * transform, so reshaping one changes its other users too. DollarIcon and RecieptIcon make a
 * choice on rendering, from the theme and from Target.
 */
import { memo } from 'react';
import { Path } from 'react-native-svg';
import { colors } from '@/core/colors';
import { Target } from '@/store/target';
import { useTheme } from '@/ui/theme';
import { discIcon, drawing, type IconProps, icon, Shapes, sized } from './drawing';

const dollar =
  'M12 3v18M16.6 8.3c-.5-1.8-2.3-2.7-4.6-2.7-2.7 0-4.6 1.2-4.6 3.2 0 4.5 9.4 1.9 9.4 6.5 0 2-2 3.1-4.8 3.1-2.6 0-4.5-1-4.9-2.9';

/**
 * 12 × 1.3 + 5.4 = 21 on both axes, so the middle of the sign lands on (21, 21). Change the scale
 * and the offset together.
 */
export const DollarCircleIcon = discIcon(
  { lines: dollar, weight: 2.2, transform: 'translate(5.4 5.4) scale(1.3)' },
  colors.green,
  colors.midnight,
);

/**
 * The sign is centered across the bag: 12 × .65 + 3.7 = 11.5, half of 23. The fill reaches only
 * the sign; the bag keeps its fixed color.
 */
const Bag = drawing({ size: [23, 24], reads: sized }, (sign) => (
  <>
    <Path
      d="M7.7 7.3h7.6c4 2.4 6.7 6.6 6.7 10.4 0 3.9-2.5 5.8-6.4 5.8H7.4c-3.9 0-6.4-1.9-6.4-5.8 0-3.8 2.7-8 6.7-10.4zM6.8 1.9c-.6-.8 0-1.5.9-1.3l2 .5 1.8-.6 1.8.6 2-.5c.9-.2 1.5.5.9 1.3l-2.5 3.7H9.3z"
      fill="#03C095"
    />
    <Shapes lines={dollar} color={sign} transform="translate(3.7 7.5) scale(.65)" />
  </>
));

/**
 * Passes on width and height and drops other props, a caller's fill included, since the sign takes
 * its color from the theme.
 */
export const DollarIcon = memo(({ width, height }: IconProps) => (
  <Bag width={width} height={height} fill={useTheme().tileAccent} />
));

const hexagon =
  'M17.25 .99A5.5 5.5 0 0 1 22.75 .99L36.82 9.11A5.5 5.5 0 0 1 39.57 13.88L39.57 30.12A5.5 5.5 0 0 1 36.82 34.89L22.75 43.01A5.5 5.5 0 0 1 17.25 43.01L3.18 34.89A5.5 5.5 0 0 1 .43 30.12L.43 13.88A5.5 5.5 0 0 1 3.18 9.11z';

/**
 * Called once per badge at module load, not on rendering, so each result stays the same component
 * type. The offsets center a 24-unit outline in the hexagon: 12 × 1.1 + 6.8 = 20 across and 12 ×
 * 1.1 + 8.8 = 22 down, half of 40 by 44.
 */
const badge = (lines: string) =>
  drawing({ size: [40, 44], fill: colors.midnight }, (fill) => (
    <>
      <Path d={hexagon} fill={colors.yellow} />
      <Shapes lines={lines} color={fill} transform="translate(6.8 8.8) scale(1.1)" />
    </>
  ));

export const DollarPolygonIcon = badge(dollar);

const gift =
  'M3 8.5h18v4H3zM5 12.5v8.5h14v-8.5M12 8.5V21M12 8.5C10.5 5 8.5 3 6.8 3 5.3 3 4.5 4 4.5 5.3c0 2.2 3 3.2 7.5 3.2zM12 8.5C13.5 5 15.5 3 17.2 3c1.5 0 2.3 1 2.3 2.3 0 2.2-3 3.2-7.5 3.2z';

export const GiftIcon = icon({
  size: [20, 20],
  grid: [24, 24],
  fill: colors.yellow,
  lines: gift,
});
export const GiftingPolygonIcon = badge(gift);

/**
 * The two circles and the bar of the percent sign are wound against the seal, so the default
 * nonzero rule leaves them open. The path sets its own fill, and the function takes none.
 */
export const CashBackPrimaryIcon = drawing({ size: [24, 24] }, () => (
  <Path
    d="M10.86 .53A1.8 1.8 0 0 1 13.14 .53L14.91 1.98A.9 .9 0 0 0 15.53 2.18L17.82 2.05A1.8 1.8 0 0 1 19.66 3.39L20.24 5.61A.9 .9 0 0 0 20.63 6.14L22.55 7.37A1.8 1.8 0 0 1 23.26 9.54L22.43 11.67A.9 .9 0 0 0 22.43 12.33L23.26 14.46A1.8 1.8 0 0 1 22.55 16.63L20.63 17.86A.9 .9 0 0 0 20.24 18.39L19.66 20.61A1.8 1.8 0 0 1 17.82 21.95L15.53 21.82A.9 .9 0 0 0 14.91 22.02L13.14 23.47A1.8 1.8 0 0 1 10.86 23.47L9.09 22.02A.9 .9 0 0 0 8.47 21.82L6.18 21.95A1.8 1.8 0 0 1 4.34 20.61L3.76 18.39A.9 .9 0 0 0 3.37 17.86L1.45 16.63A1.8 1.8 0 0 1 .74 14.46L1.57 12.33A.9 .9 0 0 0 1.57 11.67L.74 9.54A1.8 1.8 0 0 1 1.45 7.37L3.37 6.14A.9 .9 0 0 0 3.76 5.61L4.34 3.39A1.8 1.8 0 0 1 6.18 2.05L8.47 2.18A.9 .9 0 0 0 9.09 1.98zM6.8 8.9a1.9 1.9 0 1 0 3.8 0 1.9 1.9 0 0 0 -3.8 0zM13.4 15.1a1.9 1.9 0 1 0 3.8 0 1.9 1.9 0 0 0 -3.8 0zM16.49 8.65A.95 .95 0 0 0 15.11 7.35L7.51 15.35A.95 .95 0 0 0 8.89 16.65z"
    fill="#1DC194"
  />
));

/** A gold medal on its ribbons. */
export const CashBackBadge = drawing({ size: [37, 46] }, () => (
  <>
    <Path d="M9 27 4 42l6.5-1.3L15 46l4.5-15zM28 27l5 15-6.5-1.3L22 46l-4.5-15z" fill="#C49B00" />
    <Path d="M1 17.5a17.5 17.5 0 1 1 35 0 17.5 17.5 0 0 1-35 0z" fill={colors.yellow} />
    <Shapes
      lines="M5 17.5a13.5 13.5 0 1 1 27 0 13.5 13.5 0 0 1-27 0z"
      weight={1.2}
      color="#FFE48F"
    />
    <Shapes
      lines={dollar}
      weight={2.4}
      color={colors.white}
      transform="translate(7.7 6.7) scale(.9)"
    />
  </>
));

/**
 * Has its own narrower dollar sign, centered on x = 8.5 instead of 12, which leaves room for the
 * arrow at x = 19.
 */
export const LowBalanceIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines:
    'M8.5 3v18M12.7 8.3c-.5-1.7-2.1-2.7-4.2-2.7-2.5 0-4.2 1.2-4.2 3.2 0 4.5 8.6 1.9 8.6 6.5 0 2-1.9 3.1-4.4 3.1-2.4 0-4.1-1-4.5-2.9M19 6.5v11M16 14.5l3 3 3-3',
});

/**
 * The lower two bars end in arcs that curve round the disc, radius 7.5 against its 6.5, so a gap
 * stays open between them. If the disc moves or grows, those arcs must follow.
 */
export const MoneyInfoIcon = memo(
  icon({
    size: [24, 24],
    grid: 'fixed',
    reads: sized,
    fill: 'white',
    solid:
      'M5 2h10a2 2 0 0 1 2 2v0a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2v0a2 2 0 0 1 2 -2zM3 7h10a2 2 0 0 1 2 2v0a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2v0a2 2 0 0 1 2 -2zM5 12h5.5a7.5 7.5 0 0 0-1.4 4H5a2 2 0 0 1 0-4zM3 17h6.1a7.5 7.5 0 0 0 1.5 4H3a2 2 0 0 1 0-4zM10.5 17a6.5 6.5 0 1 1 13 0 6.5 6.5 0 0 1 -13 0zM15.9 13.9a1.1 1.1 0 1 0 2.2 0 1.1 1.1 0 0 0 -2.2 0zM17.9 16.7A.9 .9 0 0 0 16.1 16.7L16.1 20.1A.9 .9 0 0 0 17.9 20.1z',
  }),
);

/**
 * The clasp sits in a bay in the wallet's right edge. Both center on y = 14.6, with radii 1.7 and
 * 3.5, so a gap of 1.8 separates them.
 */
export const WalletIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  solid:
    'M5.6 4.1 15.3 1.9a2.6 2.6 0 0 1 3.2 2.5v.7h-13a.5.5 0 0 1 .1-1zM4.5 6.8h14a3 3 0 0 1 3 3v1.3h-4.7a3.5 3.5 0 0 0 0 7h4.7v1.3a3 3 0 0 1-3 3h-14a3 3 0 0 1-3-3V9.8a3 3 0 0 1 3-3zM16.9 12.9h4.6a1 1 0 0 1 1 1v1.4a1 1 0 0 1-1 1h-4.6a1.7 1.7 0 0 1 0-3.4z',
});

export const WalletCardsIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M5.5 3.5h13a2.5 2.5 0 0 1 2.5 2.5v12a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 18V6a2.5 2.5 0 0 1 2.5-2.5zM3 7.8h18M3 12h5.2a3.9 3.9 0 0 0 7.6 0H21',
});

/**
 * evenodd leaves the plus unpainted, because points inside it lie within two outlines.
 */
export const AddFundsIcon = drawing({ size: [21, 18], grid: [20, 17] }, () => (
  <Path
    d="M2 0h16a2 2 0 0 1 2 2v13a2 2 0 0 1-2 2H2a2 2 0 0 1-2-2V2a2 2 0 0 1 2-2zM8.908 4.95v2.551H6.357v1.882h2.551v2.567h1.882V9.383h2.567V7.501H10.79V4.95z"
    fill="#1DC195"
    fillRule="evenodd"
  />
));

export const BillIcon = icon({
  size: [16, 16],
  fill: colors.yellow,
  lines:
    'M2.5 14.5v-11a2 2 0 0 1 2-2h7a2 2 0 0 1 2 2v11l-2.75-1.6L8 14.5l-2.75-1.6zM5.5 5h5M5.5 8.5h5',
  weight: 1.5,
});

/**
 * Each wavy edge is five half circles of radius 1.5, which add up to the full width: 5 × 3 = 15.
 * No default fill is set, as RecieptIcon supplies one.
 */
const Receipt = icon({
  size: [15, 20],
  solid:
    'M0 1.5a1.5 1.5 0 0 1 3 0 1.5 1.5 0 0 1 3 0 1.5 1.5 0 0 1 3 0 1.5 1.5 0 0 1 3 0 1.5 1.5 0 0 1 3 0v17a1.5 1.5 0 0 1-3 0 1.5 1.5 0 0 1-3 0 1.5 1.5 0 0 1-3 0 1.5 1.5 0 0 1-3 0 1.5 1.5 0 0 1-3 0zM4 5.2A.8 .8 0 0 0 4 6.8L11 6.8A.8 .8 0 0 0 11 5.2zM4 9.2A.8 .8 0 0 0 4 10.8L11 10.8A.8 .8 0 0 0 11 9.2zM4 13.2A.8 .8 0 0 0 4 14.8L8.5 14.8A.8 .8 0 0 0 8.5 13.2z',
});

const TolvoReceipt = icon({
  size: [22, 29],
  lines:
    'm2 4.2 3-2.7 3 2.7 3-2.7 3 2.7 3-2.7 3 2.7v20.6l-3 2.7-3-2.7-3 2.7-3-2.7-3 2.7-3-2.7zM6.5 10h9M6.5 14.5h9M6.5 19h5',
});

/**
 * Target.current is read on rendering, and memo skips renders while the props are equal, so a
 * change to Target alone redraws nothing. The fill comes after the spread and uses ||, so a null
 * fill also gets the default: black for the stroked receipt, white for the solid one.
 */
export const RecieptIcon = memo((props: IconProps) =>
  Target.current === 'tolvo' ? (
    <TolvoReceipt {...props} fill={props.fill || '#000'} />
  ) : (
    <Receipt {...props} fill={props.fill || '#FFF'} />
  ),
);

/**
 * Three rounded squares take three corners. The fourth holds loose strokes, two of them just 0.01
 * long, which need round caps to show as dots.
 */
export const QRCodeIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M4 3h4.5a1 1 0 0 1 1 1v4.5a1 1 0 0 1 -1 1h-4.5a1 1 0 0 1 -1 -1v-4.5a1 1 0 0 1 1 -1zM15.5 3h4.5a1 1 0 0 1 1 1v4.5a1 1 0 0 1 -1 1h-4.5a1 1 0 0 1 -1 -1v-4.5a1 1 0 0 1 1 -1zM4 14.5h4.5a1 1 0 0 1 1 1v4.5a1 1 0 0 1 -1 1h-4.5a1 1 0 0 1 -1 -1v-4.5a1 1 0 0 1 1 -1zM14.5 14.5v.01M14.5 18v3M18 14.5h3M18 18v.01M21 18v3h-3',
});

export const PaymentTabletIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M4.5 3h15a2.5 2.5 0 0 1 2.5 2.5v9.5a2.5 2.5 0 0 1 -2.5 2.5h-15a2.5 2.5 0 0 1 -2.5 -2.5v-9.5a2.5 2.5 0 0 1 2.5 -2.5zM8 21.5h8M6 8h6M6 12.5h3M15 10.5l1.5 1.5 2.5-3',
});

/** A percent sign cut out of a speech bubble. */
export const PercentageBubbleIcon = icon({
  size: [20, 20],
  fill: colors.yellow,
  solid:
    'M5 1h10a4.5 4.5 0 0 1 4.5 4.5V12a4.5 4.5 0 0 1-4.5 4.5h-2.4l-2 2.6a.8.8 0 0 1-1.2 0l-2-2.6H5A4.5 4.5 0 0 1 .5 12V5.5A4.5 4.5 0 0 1 5 1zM5.1 6.2a1.7 1.7 0 1 0 3.4 0 1.7 1.7 0 0 0-3.4 0zM11.5 11.3a1.7 1.7 0 1 0 3.4 0 1.7 1.7 0 0 0-3.4 0zM12.6 4.6l-6.4 7.3a.85.85 0 0 0 1.2 1.1l6.4-7.3a.85.85 0 0 0-1.2-1.1z',
});

/** A price tag. */
export const OfferIcon = icon({
  size: [28, 28],
  grid: [24, 24],
  fill: '#FFF',
  lines:
    'M3 4v7.2a2 2 0 0 0 .6 1.4l8 8a2 2 0 0 0 2.8 0l6.2-6.2a2 2 0 0 0 0-2.8l-8-8A2 2 0 0 0 11.2 3H4a1 1 0 0 0-1 1z',
  solid: 'M6.4 8a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1-3.2 0z',
});

/**
 * The handle starts at (14, 14), on the rim of the lens: 8.5 + 7.5 × 0.707 is about 13.8.
 */
export const MoneyMagnifyingGlass = icon({
  size: [20, 20],
  fill: colors.yellow,
  lines:
    'M1 8.5a7.5 7.5 0 1 1 15 0 7.5 7.5 0 0 1-15 0zM14 14l5 5M8.5 4v9M10.6 6.5c-.3-.8-1-1.2-2.1-1.2-1.2 0-2 .6-2 1.5 0 2.2 4.2 1 4.2 3.3 0 1-.9 1.6-2.2 1.6-1.2 0-2-.5-2.2-1.4',
  weight: 1.6,
});
