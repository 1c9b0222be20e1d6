/*
 * Draws the larger illustrations in several colors. Two factories, soldOutSign and bill, take a
 * set of colors and return a finished component; they run at module load, so their variants are
 * ready before anything renders. CreditBackIcon and EggIllustration read the theme in their own
 * body instead and choose colors on each render. Layers are painted in the order written, so later
 * shapes cover earlier ones, and moving a line can hide part of a picture.
 */
import { memo, useId } from 'react';
import Svg, {
  Circle,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  type LinearGradientProps,
  Path,
  Rect,
  Stop,
} from 'react-native-svg';
import { colors } from '@/core/colors';
import { useTheme } from '@/ui/theme';
import { useSimpleThemeType } from '@/ui/theme/themeType';
import { drawing, type IconProps, placed, Shapes, Surface } from './drawing';

/** A gold seal with a star. */
export function CreditBackIcon({ width = 140, height = 100, ...root }: IconProps) {
  // The seal has a hole of radius 31 and the disc inside it a radius of 28, so a ring 3 units wide
  // stays clear between them. The star is painted over the disc in a color that depends on the
  // theme, not cut out.
  const theme = useTheme();
  // The prefix makes the gradient ids differ between mounted icons. The url(#...) fills below must
  // use the same prefix and suffixes, or they point at no gradient.
  const id = useId();
  return (
    <Surface viewBox="0 0 140 100" fill="none" {...root} width={width} height={height}>
      <Defs>
        <Gold id={`${id}outer`} x1={40} y1={14} x2={98} y2={88} />
        <Gold id={`${id}inner`} x1={92} y1={74} x2={50} y2={26} />
      </Defs>
      <Path
        d="M66.57 8.22A5 5 0 0 1 73.43 8.22L77.17 11.75A3 3 0 0 0 80.13 12.42L85.04 10.87A5 5 0 0 1 91.21 13.85L93.06 18.65A3 3 0 0 0 95.43 20.54L100.53 21.27A5 5 0 0 1 104.8 26.63L104.38 31.76A3 3 0 0 0 105.7 34.49L109.97 37.36A5 5 0 0 1 111.49 44.04L108.89 48.48A3 3 0 0 0 108.89 51.52L111.49 55.96A5 5 0 0 1 109.97 62.64L105.7 65.51A3 3 0 0 0 104.38 68.24L104.8 73.37A5 5 0 0 1 100.53 78.73L95.43 79.46A3 3 0 0 0 93.06 81.35L91.21 86.15A5 5 0 0 1 85.04 89.13L80.13 87.58A3 3 0 0 0 77.17 88.25L73.43 91.78A5 5 0 0 1 66.57 91.78L62.83 88.25A3 3 0 0 0 59.87 87.58L54.96 89.13A5 5 0 0 1 48.79 86.15L46.94 81.35A3 3 0 0 0 44.57 79.46L39.47 78.73A5 5 0 0 1 35.2 73.37L35.62 68.24A3 3 0 0 0 34.3 65.51L30.03 62.64A5 5 0 0 1 28.51 55.96L31.11 51.52A3 3 0 0 0 31.11 48.48L28.51 44.04A5 5 0 0 1 30.03 37.36L34.3 34.49A3 3 0 0 0 35.62 31.76L35.2 26.63A5 5 0 0 1 39.47 21.27L44.57 20.54A3 3 0 0 0 46.94 18.65L48.79 13.85A5 5 0 0 1 54.96 10.87L59.87 12.42A3 3 0 0 0 62.83 11.75zM39 50a31 31 0 1 0 62 0 31 31 0 0 0 -62 0z"
        fill={`url(#${id}outer)`}
      />
      <Circle cx={70} cy={50} r={28} fill={`url(#${id}inner)`} />
      <Path
        d="M67.82 37.31A2.4 2.4 0 0 1 72.18 37.31L74.94 43.36A1 1 0 0 0 75.74 43.94L82.35 44.69A2.4 2.4 0 0 1 83.7 48.85L78.79 53.34A1 1 0 0 0 78.48 54.27L79.82 60.79A2.4 2.4 0 0 1 76.28 63.36L70.49 60.08A1 1 0 0 0 69.51 60.08L63.72 63.36A2.4 2.4 0 0 1 60.18 60.79L61.52 54.27A1 1 0 0 0 61.21 53.34L56.3 48.85A2.4 2.4 0 0 1 57.65 44.69L64.26 43.94A1 1 0 0 0 65.06 43.36z"
        fill={theme.type === 'dark' ? '#28212D' : '#fff'}
      />
      <Path
        d="M16.08 21.08A.96 .96 0 0 1 17.92 21.08L18.68 23.64A1 1 0 0 0 19.36 24.32L21.92 25.08A.96 .96 0 0 1 21.92 26.92L19.36 27.68A1 1 0 0 0 18.68 28.36L17.92 30.92A.96 .96 0 0 1 16.08 30.92L15.32 28.36A1 1 0 0 0 14.64 27.68L12.08 26.92A.96 .96 0 0 1 12.08 25.08L14.64 24.32A1 1 0 0 0 15.32 23.64zM121.29 16.29A.74 .74 0 0 1 122.71 16.29L123.29 18.18A.8 .8 0 0 0 123.82 18.71L125.71 19.29A.74 .74 0 0 1 125.71 20.71L123.82 21.29A.8 .8 0 0 0 123.29 21.82L122.71 23.71A.74 .74 0 0 1 121.29 23.71L120.71 21.82A.8 .8 0 0 0 120.18 21.29L118.29 20.71A.74 .74 0 0 1 118.29 19.29L120.18 18.71A.8 .8 0 0 0 120.71 18.18zM126.08 69.08A.96 .96 0 0 1 127.92 69.08L128.68 71.64A1 1 0 0 0 129.36 72.32L131.92 73.08A.96 .96 0 0 1 131.92 74.92L129.36 75.68A1 1 0 0 0 128.68 76.36L127.92 78.92A.96 .96 0 0 1 126.08 78.92L125.32 76.36A1 1 0 0 0 124.64 75.68L122.08 74.92A.96 .96 0 0 1 122.08 73.08L124.64 72.32A1 1 0 0 0 125.32 71.64zM11.43 66.81A.6 .6 0 0 1 12.57 66.81L13.11 68.5A.6 .6 0 0 0 13.5 68.89L15.19 69.43A.6 .6 0 0 1 15.19 70.57L13.5 71.11A.6 .6 0 0 0 13.11 71.5L12.57 73.19A.6 .6 0 0 1 11.43 73.19L10.89 71.5A.6 .6 0 0 0 10.5 71.11L8.81 70.57A.6 .6 0 0 1 8.81 69.43L10.5 68.89A.6 .6 0 0 0 10.89 68.5zM26.2 50a1.8 1.8 0 1 1 3.6 0 1.8 1.8 0 0 1 -3.6 0zM111.2 46a1.8 1.8 0 1 1 3.6 0 1.8 1.8 0 0 1 -3.6 0zM26.4 88a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0zM106.4 92a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0zM31.4 10a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0z"
        fill="#DEDDDD"
      />
    </Surface>
  );
}

/**
 * userSpaceOnUse makes the end points drawing units instead of fractions of the filled shape. The
 * outer gradient runs from (40, 14) down to the right and the inner one from (92, 74) up to the
 * left, so their pale ends fall on opposite sides. Though declared after CreditBackIcon, this
 * const is set by the time that renders.
 */
const Gold = (line: LinearGradientProps) => (
  <LinearGradient gradientUnits="userSpaceOnUse" {...line}>
    <Stop offset={0} stopColor="#F3B900" />
    <Stop offset={1} stopColor="#FCDD7C" />
  </LinearGradient>
);

/**
 * The lettering is not among these: it is white in both variants.
 */
type SignColors = { shadow: string; cord: string; board: string; screws: string };

/**
 * The ground shadow stays level because it lies outside the group, which is turned 8 degrees round
 * (59, 62). Inside the group the cord comes first: it ends at y = 46 and the board starts at 44,
 * so the board covers its ends. The letters are stroked paths, so they need no font.
 */
const soldOutSign = ({ shadow, cord, board, screws }: SignColors) =>
  drawing({ size: [118, 120], grid: 'fixed', reads: placed }, () => (
    <>
      <Ellipse cx={59} cy={116} rx={59} ry={4} fill={shadow} />
      <G transform="rotate(8 59 62)">
        <Path d="M27 46 59 13l32 33" stroke={cord} strokeWidth={2} />
        <Circle cx={59} cy={12} r={5} fill={board} />
        <Rect x={12} y={44} width={94} height={60} rx={10} fill={board} />
        <Circle cx={21.5} cy={94.5} r={3} fill={screws} />
        <Circle cx={96.5} cy={53.5} r={3} fill={screws} />
        <Shapes
          color="#FFF"
          lines="M34 66c-1.5-2.7-4-4-7-4-4.2 0-7.2 2.2-7.2 5.7 0 8 14.7 4.2 14.7 12.5 0 3.7-3.2 5.8-7.5 5.8-3.6 0-6.5-1.5-8-4.5M51 62a10.5 12 0 0 1 0 24 10.5 12 0 0 1 0-24zM68.5 62v24h10M85.5 62h4a9.5 12 0 0 1 0 24h-4z"
          weight={5.5}
        />
      </G>
    </>
  ));

const SoldOutDark = soldOutSign({
  shadow: colors.midnight,
  cord: colors.midnight,
  board: '#45374C',
  screws: colors.midnightLight,
});
const SoldOutLight = soldOutSign({
  shadow: '#F0F0F0',
  cord: '#AEAEAE',
  board: '#CDCDCD',
  screws: '#F0F0F0',
});

/**
 * Chooses between two component types, so a change of theme mounts the other sign instead of
 * recoloring this one. Any theme type but 'dark' gets the light sign.
 */
export const SoldOutIcon = memo((props: IconProps) =>
  useSimpleThemeType() === 'dark' ? <SoldOutDark {...props} /> : <SoldOutLight {...props} />,
);

/**
 * backdrop is used twice: for the big circle and for the border of the coin, which makes the coin
 * look cut out of the paper. That border is 5 wide and centered on radius 17, so it covers 14.5 to
 * 19.5 and the yellow shows only up to 14.5.
 */
type PaperColors = { backdrop: string; paper: string; print: string };

/** An empty bill beside a coin. */
const bill = ({ backdrop, paper, print }: PaperColors) =>
  drawing({ size: [140, 120] }, () => (
    <>
      <Circle cx={70} cy={60} r={58} fill={backdrop} />
      <G transform="rotate(-6 66 60)">
        <Path
          d="M41 21a5 5 0 0 1 5-5h40a5 5 0 0 1 5 5v80l-8.3-6-8.4 6-8.3-6-8.3 6-8.4-6-8.3 6z"
          fill={paper}
        />
        <Shapes lines="M52 34h16M52 48h28M52 60h28M52 72h14" color={print} weight={4.5} />
      </G>
      <Circle cx={99} cy={84} r={17} fill={colors.yellow} stroke={backdrop} strokeWidth={5} />
      <Shapes
        lines="M99 75v18M103.3 80.3c-.6-1.3-2.2-2.1-4.3-2.1-2.5 0-4.2 1-4.2 2.7 0 3.8 8.7 1.7 8.7 5.6 0 1.8-1.9 2.9-4.5 2.9-2.3 0-4-.8-4.6-2.3"
        color={colors.midnight}
      />
    </>
  ));

/**
 * In both variants the paper and its print lean 6 degrees to the left, while the coin lies outside
 * the turned group and stays upright. The coin's yellow and its midnight sign are the same in
 * both.
 */
export const BillIllustration = bill({ backdrop: '#EFEFF1', paper: '#FFF', print: '#CDCDCD' });
/**
 * Differs from BillIllustration in colors alone; a change of shape belongs in bill.
 */
export const RecieptIllustration = bill({
  backdrop: colors.midnightLighter,
  paper: '#F9FBFF',
  print: '#A79DAC',
});

/** A fried egg, for when the app has dropped one. */
export function EggIllustration() {
  // The light theme is recognized by its font color, so a theme with any other fontColor gets the
  // dark backdrop.
  const isLight = useTheme().fontColor === colors.muddyBlue;
  const eggWhite = '#faf9fa';
  return (
    <Svg width="100%" height={180} viewBox="0 0 240 180">
      <Circle cx={120} cy={90} r={88} fill={isLight ? '#E9E9E9' : '#3a2b3e'} />
      <Path
        d="M197 36c-12 10-4 22-13 33s-2 24-11 35"
        fill="none"
        stroke={isLight ? '#e79562' : eggWhite}
        strokeWidth={15}
        strokeLinecap="round"
      />
      <Path
        d="M104 34c21-5 34 10 42 26 7 14 12 22 12 38 0 22-17 27-30 38-13 12-36 17-51 4-12-10-9-21-19-33-10-13-16-26-8-41 7-13 20-11 29-18 9-6 13-12 25-14z"
        fill={eggWhite}
      />
      <Circle cx={102} cy={90} r={27} fill="#f3cd6e" />
      <Path
        d="M85 87a18 18 0 0 1 13-14"
        fill="none"
        stroke={eggWhite}
        strokeWidth={5}
        strokeLinecap="round"
      />
    </Svg>
  );
}

/**
 * The fill colors the face alone. The ends of the mouth lie at y = 70 and its middle at 58, which
 * turns the corners down.
 */
export const SadFace = drawing({ size: [96, 96], fill: '#E02900' }, (fill) => (
  <>
    <Circle cx={48} cy={48} r={48} fill={fill} />
    <Circle cx={32} cy={40} r={6} fill="#FFF" />
    <Circle cx={64} cy={40} r={6} fill="#FFF" />
    <Shapes lines="M30 70c4-8 10-12 18-12s14 4 18 12" color="#FFF" weight={6.5} />
  </>
));
