import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';

const COLUMNS = 12;
const ROWS = 8;

const dots = Array.from({ length: COLUMNS * ROWS }, (_, index) => {
  const left = (index % COLUMNS) * 8;
  const middle = Math.floor(index / COLUMNS) * 8 + 2;
  return `M${left} ${middle}a2 2 0 1 0 4 0 2 2 0 1 0-4 0z`;
}).join('');

/** A field of dots that fades out towards its lower left. */
export function GradientBackground(props: SvgProps) {
  const isDark = useTheme().type === 'dark';
  const id = useId();
  return (
    <Svg width={92} height={60} viewBox="0 0 92 60" {...props}>
      <Defs>
        <LinearGradient id={id} x1="7.60360321%" y1="57.9497333%" x2="95.6659255%" y2="28.7334594%">
          <Stop offset="0%" stopColor="#EEEEEE" stopOpacity={0} />
          <Stop offset="100%" stopColor="#D8D8D8" stopOpacity={isDark ? 0.44798951 : 0.94798951} />
        </LinearGradient>
      </Defs>
      <Path d={dots} fill={`url(#${id})`} fillRule="evenodd" opacity={isDark ? 0.4 : 0.7} />
    </Svg>
  );
}
