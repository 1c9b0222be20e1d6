/*
 * Draws a heart button in the upper right corner and switches a restaurant's brand in and out of
 * the favorites. The hook for favorites holds the state, and this component only asks it and calls
 * save or remove. A press also starts a short beat of the button and shows a toast.
 */
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/core/colors';
import type { Location } from '@/domain/entities';
import { useFavoriteBrands } from '@/home/feed/useFavoriteBrands';
import { useToast } from '@/ui/feedback/toast';
import { BrokenHeartIcon, FavoriteIcon } from '@/ui/icons/hearts';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

const toast = { duration: 2000, bottomOffset: 120 };

/** The heart on a card. The favorites show a change at once, and take it back when it fails. */
export function FavoriteButton({ location: { id, brandSlug } }: { location: Location }) {
  const { type, fontColor } = useTheme();
  const { showToast } = useToast();
  const { isFavorite, save, remove } = useFavoriteBrands();
  // Asked by brand and not by location, so two branches of one brand get the same answer.
  const isOn = isFavorite(brandSlug);
  const favoriteScale = useSharedValue(1);
  // Reads the shared value inside the animated style, so the beat moves the heart without
  // rendering the component.
  const beat = useAnimatedStyle(() => ({ transform: [{ scale: favoriteScale.get() }] }));

  function toggle() {
    // Shrinks, overshoots and settles within 80 + 100 + 60 = 240 ms. A second press during the
    // beat replaces it and starts from the scale reached so far; the last step still ends at 1.
    favoriteScale.set(
      withSequence(
        withTiming(0.85, { duration: 80 }),
        withTiming(1.05, { duration: 100 }),
        withTiming(1, { duration: 60 }),
      ),
    );
    const small = { width: 16, height: 16, style: styles.toastIcon };
    // Holds the state as of the last render, before this press, so true means that the press
    // removes.
    if (isOn) {
      // The light theme's toast is all but white itself.
      const icon = (
        <BrokenHeartIcon {...small} fill={type === 'light' ? fontColor : colors.white} />
      );
      // Shown without waiting for the outcome of the removal.
      showToast('Removed from your favorites', { ...toast, icon });
      remove(brandSlug);
    } else {
      showToast('Added to your favorites!', { ...toast, icon: <FavoriteIcon {...small} active /> });
      // Saving also hands over the location's id, whereas removing needs the brand alone.
      save(brandSlug, id);
    }
  }

  return (
    <Animated.View style={[styles.corner, beat]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={isOn ? 'Remove from favorites' : 'Add to favorites'}
        hitSlop={8}
        onPress={toggle}
        style={[styles.button, isOn && styles.on]}
      >
        <FavoriteIcon
          width={18}
          height={18}
          stroke={colors.white}
          fill={isOn ? colors.white : 'transparent'}
        />
      </Touchable>
    </Animated.View>
  );
}

/**
 * An offset of 2 and a padding of 8 put the button 10 from both edges. The padding equals the
 * hitSlop, which gives the enlarged touch area its room inside the parent.
 */
const styles = StyleSheet.create({
  // A phone lets no touch area reach beyond the view around it.
  corner: { position: 'absolute', top: 2, right: 2, padding: 8 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 10,
    backgroundColor: 'rgba(27, 21, 30, 0.7)',
  },
  on: { backgroundColor: colors.red },
  toastIcon: { marginRight: 8 },
});
