import { StyleSheet, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { Concealable } from '@/ui/Concealable';
import type { Entry } from './useStaggeredEntry';

/** Until it fades in, no finger, keyboard or screen reader reaches it. */
export const EnteringBlock = ({ entry, ...view }: ViewProps & { entry: Entry }) => (
  <Animated.View style={[entry.motion, !entry.hasEntered && styles.unseen]}>
    <Concealable {...view} hidden={!entry.hasEntered} />
  </Animated.View>
);

const styles = StyleSheet.create({
  unseen: { pointerEvents: 'none' },
});
