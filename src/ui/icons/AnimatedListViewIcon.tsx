import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import { type IconProps, Surface } from './drawing';

const AnimatedPath = Animated.createAnimatedComponent(Path);

type AnimatedListViewIconProps = IconProps &
  Pick<ComponentProps<typeof AnimatedPath>, 'animatedProps'>;

const rows = [0, 4.25, 8.5]
  .map(
    (top) =>
      `M1.25 ${top}a1.25 1.25 0 0 1 0 2.5 1.25 1.25 0 0 1 0-2.5zM5.25 ${top}h8.5a1.25 1.25 0 0 1 0 2.5h-8.5a1.25 1.25 0 0 1 0-2.5z`,
  )
  .join('');

/** A list of three rows. A `fill` among its `animatedProps` colours all of them. */
export function AnimatedListViewIcon({ fill, animatedProps, ...root }: AnimatedListViewIconProps) {
  return (
    <Surface width={15} height={11} viewBox="0 0 15 11" {...root}>
      {/* On a phone the root doesn't hand an animated colour on to its shapes. */}
      <AnimatedPath d={rows} fill={fill} animatedProps={animatedProps} />
    </Surface>
  );
}
