import Animated, { type DerivedValue, useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import { type IconProps, Surface } from './drawing';

const AnimatedPath = Animated.createAnimatedComponent(Path);

export type AnimatedIconProps = Omit<IconProps, 'fill'> & { fill?: string | DerivedValue<string> };

/** An icon of one solid shape, whose `fill` may be an animated value. */
export function AnimatedIcon({
  solid,
  fill = 'black',
  ...root
}: AnimatedIconProps & { solid: string }) {
  // In a browser the drawing library drops an animated `fill`, but takes a `color`.
  const paint = useAnimatedProps(() => ({ color: typeof fill === 'string' ? fill : fill.get() }));
  return (
    <Surface {...root}>
      <AnimatedPath d={solid} fill="currentColor" animatedProps={paint} />
    </Surface>
  );
}
