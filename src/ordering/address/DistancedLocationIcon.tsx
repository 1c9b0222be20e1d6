import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useTheme } from '@/ui/theme';

const pin = 'M20 2a15 15 0 0 1 15 15c0 9-9 19-15 25C14 36 5 26 5 17A15 15 0 0 1 20 2z';
const clouds =
  'M206 17h26a5 5 0 0 0 0-10 8 8 0 0 0-15-2 6 6 0 0 0-9 3 4.6 4.6 0 0 0-2 9zM54 12h16a3.5 3.5 0 0 0-1-7 5.5 5.5 0 0 0-10 0 3.7 3.7 0 0 0-5 7z';

/** A long way from a pin to another place, and a warning beneath it. */
export function DistancedLocationIcon(props: SvgProps) {
  // The dark of the road would vanish on a dark alert.
  const { fontColor: road, tileColor } = useTheme();
  return (
    <Svg width={256} height={87} viewBox="0 0 256 87" fill="none" {...props}>
      <G fill="#C9C8D0" opacity={0.5}>
        <Path d={clouds} />
        <Rect x={62} y={76} width={28} height={4} rx={2} />
        <Rect x={76} y={66} width={18} height={4} rx={2} />
        <Rect x={166} y={76} width={28} height={4} rx={2} />
        <Rect x={162} y={66} width={18} height={4} rx={2} />
      </G>
      <Path d="M20 53Q128-16 244 53" stroke={road} strokeWidth={2.5} strokeLinecap="round" />
      <Circle cx={20} cy={53} r={6} fill={road} />
      <Circle cx={244} cy={53} r={6} fill={road} />
      <Path d={pin} fill={colors.gold} />
      <Circle cx={20} cy={17} r={5.5} fill={tileColor} />
      <Path
        d="m128 42 22 39h-44z"
        fill={colors.yellow}
        stroke={colors.yellow}
        strokeWidth={10}
        strokeLinejoin="round"
      />
      <Path d="M128 53v15" stroke="#1D1A22" strokeWidth={5} strokeLinecap="round" />
      <Circle cx={128} cy={77} r={3} fill="#1D1A22" />
    </Svg>
  );
}
