import Animated, { interpolate, type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '../theme';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** An arrow on a sheet at its lowest stop, which straightens into a bar on the way to the next. */
export function BendingHandle({ index }: { index: Pick<SharedValue<number>, 'get'> }) {
  const { type } = useTheme();
  const line = useAnimatedProps(() => {
    const ends = interpolate(index.get(), [0, 1], [9.5, 3.5], 'clamp');
    const middle = interpolate(index.get(), [0, 1], [3.19, 3.5], 'clamp');
    return { d: `M3 ${ends}L28 ${middle}L53 ${ends}` };
  });
  return (
    <Svg width={52} height={14} viewBox="0 0 56 14">
      <AnimatedPath
        animatedProps={line}
        fill="none"
        stroke={type === 'light' ? '#C3C3C3' : '#5E5F84'}
        strokeWidth={6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
