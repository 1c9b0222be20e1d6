/*
 * Draws a shop front in colours that the caller supplies, building it from back to front:
 * backdrop, rear plants, wall, door, windows, awning, front plants and finally the children. The
 * striped awning is computed from nine equal shares of its upper and lower edges. Plants and
 * windows reuse a few path constants, each drawn from its own origin and moved into place by a
 * transform.
 */
import Svg, { Circle, Ellipse, G, Path, Rect, type SvgProps } from 'react-native-svg';

export type StorefrontColors = {
  blob: string;
  shadow: string;
  leaf: string;
  stem: string;
  /**
   * Also paints the sills under the two windows.
   */
  plinth: string;
  step: string;
  wall: string;
  shade: string;
  /**
   * Used for the door frame, the window surrounds and the rail along the top of the awning.
   */
  frame: string;
  door: string;
  knob: string;
  glass: string;
  glint: string;
  awning: string;
  /**
   * Colours the even scallops only. The odd ones have a fixed pale tone.
   */
  valance: string;
  leftSparkle: string;
  rightSparkle: string;
};

/**
 * Grows straight up from 0, 0 to a tip 17 units above, so a rotation turns it about the point
 * where it joins the stem.
 */
const leaf = 'M0 0Q6-6 0-17-6-6 0 0z';
const arch = 'M0 38V12a12 12 0 0 1 24 0v26z';
/**
 * Sits 2.5 units inside the arch at the sides and the top: its radius is 9.5 against 12, around
 * the same centre. Change the two together to keep the frame even.
 */
const pane = 'M2.5 36V12a9.5 9.5 0 0 1 19 0v24z';
/**
 * The ring's inner circle runs the opposite way round from its outer one, which leaves a hole
 * under the default fill rule. The plus is a separate shape to its lower right.
 */
const ringAndPlus =
  'M0-9a3 3 0 1 1 0 6 3 3 0 0 1 0-6zM0-7.6a1.6 1.6 0 1 0 0 3.2 1.6 1.6 0 0 0 0-3.2zM10 0h1.6v2.9h2.9v1.6h-2.9v2.9H10V4.5H7.1V2.9H10z';

/**
 * The foot of the stem is at x, y, and turn is in degrees, with positive values leaning to the
 * right.
 */
type FrondProps = { x: number; y: number; turn: number; scale?: number; colors: StorefrontColors };

/**
 * Four pairs of leaves and one at the tip. The stem is 44 units tall, and scale shrinks or
 * enlarges the whole plant about its foot.
 */
const Frond = ({ x, y, turn, scale = 1, colors }: FrondProps) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${scale})`}>
    <Path d="M-.8 0Q-2-22 0-44 2-22 .8 0z" fill={colors.stem} />
    {[8, 17, 26, 35].map((height) => (
      <G key={height} fill={colors.leaf}>
        <Path d={leaf} transform={`translate(0 ${-height}) rotate(-58)`} />
        <Path d={leaf} transform={`translate(0 ${-height}) rotate(58)`} />
      </G>
    ))}
    <Path d={leaf} transform="translate(0 -42)" fill={colors.leaf} />
  </G>
);

/** A small restaurant from the front. Its children stand before it. */
export function Storefront({ colors, children, ...root }: SvgProps & { colors: StorefrontColors }) {
  // The odd count puts a coloured stripe at both ends, since the even numbers 0 to 8 are the
  // painted ones. White shows between them from the shape underneath.
  const stripes = [0, 1, 2, 3, 4, 5, 6, 7, 8];
  return (
    <Svg width={203} height={162} viewBox="0 0 203 162" fill="none" {...root}>
      <Path
        d="M20 92C8 58 34 18 76 14c30-3 42 8 66 10 34 3 52 34 46 66-5 30-24 54-62 56H62C38 146 28 116 20 92z"
        fill={colors.blob}
        opacity={0.542}
      />
      <Ellipse cx={101} cy={149} rx={84} ry={6} fill={colors.shadow} />
      <Frond x={150} y={66} turn={28} scale={1.1} colors={colors} />
      <Frond x={158} y={78} turn={56} scale={0.9} colors={colors} />

      <Rect x={36} y={141} width={131} height={7} rx={1.5} fill={colors.plinth} />
      <Rect x={46} y={52} width={111} height={89} fill={colors.wall} />
      <Rect x={46} y={52} width={111} height={18} fill={colors.shade} />
      <Rect x={46} y={130} width={111} height={11} fill={colors.shade} />

      <Rect x={86} y={78} width={31} height={60} rx={1.5} fill={colors.frame} />
      <Rect x={88.5} y={80.5} width={26} height={57.5} fill={colors.door} />
      <Rect x={92} y={84} width={19} height={25} rx={1} fill={colors.glass} />
      <Path d="M92 103V93l9-9h7z" fill={colors.glint} />
      <Circle cx={110} cy={116} r={1.8} fill={colors.knob} />
      <Rect x={80} y={136} width={43} height={5} rx={1} fill={colors.step} />

      {[54, 125].map((x) => (
        <G key={x} transform={`translate(${x} 80)`}>
          <Path d={arch} fill={colors.frame} />
          <Path d={pane} fill={colors.glass} />
          <Path d="M2.5 28V17L15 3.2q3.5 1.2 5.2 4.4z" fill={colors.glint} />
          <Rect x={-3} y={38} width={30} height={3.5} rx={1} fill={colors.plinth} />
        </G>
      ))}

      <Path d="M53 33h97l13 25H40z" fill="#FFF" />
      {stripes
        .filter((stripe) => stripe % 2 === 0)
        .map((stripe) => {
          // The awning is 97 wide at the top and 123 at the bottom, so each stripe widens
          // downward. Stripe 2 runs from about 74.6 to 85.3 at the top.
          const top = (at: number) => 53 + (97 / 9) * at;
          // The same stripe 2 runs from about 67.3 to 81 here. The scallops below use this same
          // spacing, so a change to 40 or 123 has to be made in both places.
          const edge = (at: number) => 40 + (123 / 9) * at;
          return (
            <Path
              key={stripe}
              d={`M${top(stripe)} 33H${top(stripe + 1)}L${edge(stripe + 1)} 58H${edge(stripe)}z`}
              fill={colors.awning}
            />
          );
        })}
      {stripes.map((stripe) => (
        <Path
          key={stripe}
          d={`M${40 + (123 / 9) * stripe} 58h${123 / 9}v4a${123 / 18} 5.5 0 0 1-${123 / 9} 0z`}
          fill={stripe % 2 === 0 ? colors.valance : '#ECEDF6'}
        />
      ))}
      <Rect x={51} y={30} width={101} height={4} rx={1.5} fill={colors.frame} />

      <Frond x={38} y={146} turn={-24} colors={colors} />
      <Frond x={42} y={147} turn={10} scale={0.75} colors={colors} />
      <Frond x={33} y={147} turn={-58} scale={0.7} colors={colors} />
      <Path d={ringAndPlus} transform="translate(28 36)" fill={colors.leftSparkle} />
      <Path d={ringAndPlus} transform="translate(180 116) scale(.9)" fill={colors.rightSparkle} />
      {children}
    </Svg>
  );
}
