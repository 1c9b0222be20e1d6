/*
 * Lays a dark, pressable veil with a spinner over the whole screen, and calls onCancel for a press
 * on it as well as for "back".
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Spinner } from '@/ui/feedback/Spinner';
import { useBackPress } from '@/ui/useBackPress';

/** Shows when a restaurant's details take long. A press or "back" gives the booking up. */
export function BookingWait({ onCancel }: { onCancel: () => void }) {
  // True marks the press as handled, so that "back" doesn't also leave the screen beneath.
  useBackPress(() => {
    onCancel();
    return true;
  });
  // The delay of 300 ms keeps a short wait from flashing the veil.
  return (
    <Animated.View entering={FadeIn.delay(300)} style={StyleSheet.absoluteFill}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Cancel"
        onPress={() => onCancel()}
        style={styles.veil}
      >
        <Spinner color="white" />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0008' },
});
