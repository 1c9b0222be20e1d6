/*
 * Draws a yellow scooter under a curved route with a pin at each end. The theme picks the greys of
 * the route and the pins, while the scooter and the small ornaments keep their colours. The
 * caller's props are spread last on the root, so they can replace the size and even the viewBox.
 */
import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useTheme } from '@/ui/theme';
import { Sparkle } from './pieces/sparkles';

/** A delivery on its way. */
export default function TrackOrderNotificationReplica(props: SvgProps) {
  const isDark = useTheme().type === 'dark';
  // Colours the curve and the dots at its ends, which repeat the curve's own end points: 14, 46
  // and 242, 50.
  const route = isDark ? '#48424C' : '#DADADA';
  const pin = isDark ? 'white' : '#5B5B5B';
  return (
    <Svg width={256} height={116} viewBox="0 0 256 116" fill="none" {...props}>
      <Path d="M14 46Q128 -8 242 50" stroke={route} strokeWidth={3} />
      <Circle cx={14} cy={46} r={4} fill={route} />
      <Circle cx={242} cy={50} r={4} fill={route} />
      <Scooter />
      <G stroke={pin} strokeWidth={2.5}>
        <Pin transform="translate(16 34) rotate(-14)" />
        <Pin transform="translate(240 37) rotate(14)" />
      </G>
      <Sparkle x={58} y={74} size={7.5} />
      <Sparkle x={198} y={70} size={8} />
      <Sparkle x={124} y={9} size={7} />
      <Circle cx={50} cy={92} r={2} fill="#DEDDDD" />
      <Circle cx={204} cy={92} r={2} fill="#DEDDDD" />
    </Svg>
  );
}

/**
 * The tip is at 0, 0, so the transform places the point of the pin and the rotation leans it about
 * that point. It sets no paint of its own: the stroke comes from the group around it, and the
 * empty fill from the root.
 */
const Pin = ({ transform }: { transform: string }) => (
  <G transform={transform}>
    <Path d="M0 0C-5 -7 -10 -11 -10 -17A10 10 0 0 1 10 -17C10 -11 5 -7 0 0Z" />
    <Circle cy={-17} r={3.6} />
  </G>
);

/**
 * Solid parts come first and set their own fill. The second group sets only a stroke, so its
 * wheels and frame stay hollow through the root's fill of none.
 */
const Scooter = () => (
  <G transform="translate(0 -2)" strokeLinecap="round" strokeLinejoin="round">
    <G fill={colors.yellow}>
      <Path d="M74 22H106A4 4 0 0 1 110 26V30.5H70V26A4 4 0 0 1 74 22ZM70 33H110V50A4 4 0 0 1 106 54H74A4 4 0 0 1 70 50Z" />
      <Rect x={84} y={56.5} width={46} height={6.5} rx={3.25} />
      <Circle cx={91} cy={89} r={3} />
      <Circle cx={151} cy={38} r={5} />
      <Path
        d="M72 84C72 72 80 64 91 64H124C127 64 128 66 127.5 68L126 74H142L146 52L151 50L160 74C155 77 152 82 151 89H110C108 78 100 71 91 71C82 71 75 76 73 84Z"
        stroke={colors.yellow}
        strokeWidth={2}
      />
    </G>
    <G stroke={colors.yellow} strokeWidth={6}>
      <Circle cx={91} cy={89} r={11.5} />
      <Circle cx={168} cy={89} r={11.5} />
      <Path d="M150 54L143 28L133 25M160 70L168 89" />
    </G>
  </G>
);
