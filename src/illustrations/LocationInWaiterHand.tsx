/*
 * Draws a map pin above a tray that rests on a waiter's fingertips, in fixed colours that ignore
 * the theme. The hand is painted first and the tray over it, which hides the rounded ends of the
 * fingers.
 */
import Svg, { Circle, Ellipse, Path, type SvgProps } from 'react-native-svg';

/** A waiter serves the way to a restaurant. */
export default function LocationInWaiterHand(props: SvgProps) {
  // Pin and tray are centred on x 83, half the width, and the pin's point stops at y 80, just
  // above the middle of the plate at 84. The darker red shape repeats the pin's right-hand
  // outline, so the two must be changed together.
  return (
    <Svg width={166} height={150} viewBox="0 0 166 150" fill="none" {...props}>
      <Path
        d="M22 84C16 52 40 20 76 14C112 8 140 26 147 58C154 92 132 118 96 124C58 130 28 116 22 84Z"
        fill="#A5A4AA"
        opacity={0.18}
      />
      <Path
        d="M93 116L104 97M97 121L121 101"
        stroke="#D99C74"
        strokeWidth={11}
        strokeLinecap="round"
      />
      <Path
        d="M74 118L49 99M77 115L64 96M85 114L84 96"
        stroke="#E9B18B"
        strokeWidth={11}
        strokeLinecap="round"
      />
      <Path
        d="M70 112C76 107 92 107 99 112C103 117 101 124 97 130H71C66 125 65 117 70 112Z"
        fill="#E9B18B"
      />
      <Path
        d="M93 109C97 110 99 111 100 113C103 117 101 124 97 130H88C93 124 95 116 93 109Z"
        fill="#D99C74"
      />
      <Path d="M68 127H100L102 137H66Z" fill="#EDEDF2" />
      <Path d="M62 136H106L110 150H58Z" fill="#5B4A62" />
      <Path d="M22 84H144C144 91 118 95 83 95C48 95 22 91 22 84Z" fill="#A5A4AA" />
      <Ellipse cx={83} cy={84} rx={61} ry={5.5} fill="#DAD9DE" />
      <Ellipse cx={83} cy={83.5} rx={13} ry={2.2} fill="#B4B2B9" />
      <Path
        d="M83 12C98 12 109 23 109 37C109 52 94 62 83 80C72 62 57 52 57 37C57 23 68 12 83 12Z"
        fill="#EB5454"
      />
      <Path
        d="M83 12C98 12 109 23 109 37C109 52 94 62 83 80C90 60 98 48 98 34C98 24 92 15 83 12Z"
        fill="#C93F45"
      />
      <Circle cx={83} cy={37} r={10} fill="#FFFFFF" />
    </Svg>
  );
}
