import { memo, useEffect } from 'react';
import Animated, {
  interpolate,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path, type SvgProps } from 'react-native-svg';

const AnimatedPath = Animated.createAnimatedComponent(Path);

type Point = [x: number, y: number];

// What the outline runs through, at each end of its way.
const start: Point[] = [
  [118, 20],
  [318, 92],
  [404, 300],
  [352, 560],
  [230, 786],
  [72, 660],
  [22, 420],
  [40, 170],
];
const end: Point[] = [
  [172, 64],
  [356, 24],
  [372, 262],
  [410, 520],
  [268, 716],
  [116, 788],
  [58, 470],
  [18, 232],
];

/** A smooth closed line through the points between the two shapes. */
function outlineAt(progress: number): string {
  'worklet';
  const points = start.map(([x, y], index) => {
    const [endX, endY] = end[index] as Point;
    return [interpolate(progress, [0, 1], [x, endX]), interpolate(progress, [0, 1], [y, endY])];
  });
  const at = (index: number) => points[(index + points.length) % points.length] as Point;
  const [firstX, firstY] = at(0);
  let path = `M${firstX} ${firstY}`;
  for (let index = 0; index < points.length; index += 1) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    path += `C${from[0] + (to[0] - before[0]) / 6} ${from[1] + (to[1] - before[1]) / 6}`;
    path += ` ${to[0] - (after[0] - from[0]) / 6} ${to[1] - (after[1] - from[1]) / 6}`;
    path += ` ${to[0]} ${to[1]}`;
  }
  return `${path}Z`;
}

type BigBlobProps = Pick<SvgProps, 'width' | 'height' | 'fill' | 'style'>;

/** A blob that slowly changes its shape, for the background. */
export const BigBlob = memo(
  ({ width = 426, height = 809, fill = '#29212D', style }: BigBlobProps) => {
    const progress = useSharedValue(0);
    useEffect(() => {
      progress.set(withRepeat(withTiming(1, { duration: 4000 }), 10_000, true));
      return () => progress.set(0);
    }, [progress]);
    const shape = useAnimatedProps(() => ({ d: outlineAt(progress.get()) }));

    return (
      <Svg {...{ width, height, style }} viewBox="0 0 426 809">
        <AnimatedPath animatedProps={shape} fill={fill} fillRule="evenodd" />
      </Svg>
    );
  },
);
