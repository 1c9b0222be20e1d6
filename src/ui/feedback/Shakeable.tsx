import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  type AnimatedStyle,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

export type ShakeableHandle = { shake(): void };

type ShakeableProps = {
  style?: StyleProp<AnimatedStyle<ViewStyle>>;
  children?: ReactNode;
  ref?: Ref<ShakeableHandle>;
};

/** Can shake its content like a head: what was pressed can't be used right now. */
export function Shakeable({ style, children, ref }: ShakeableProps) {
  const offset = useSharedValue(0);
  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  const leg = (end: number) => withTiming(end, { duration: 120 });
  const shake = () => offset.set(withSequence(leg(-5), leg(0), leg(-5), leg(0)));
  useImperativeHandle(ref, () => ({ shake }));

  return <Animated.View style={[motion, style]}>{children}</Animated.View>;
}
