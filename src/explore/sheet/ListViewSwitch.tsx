import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { AnimatedListViewIcon } from '@/ui/icons/AnimatedListViewIcon';
import { useTheme } from '@/ui/theme';
import { AnimatedGalleryViewIcon } from './GalleryView';

const ANIMATION_DURATION = 200;
const SWITCH_SPACING = 4;
const TRACK = { width: 80, height: 40 };
const THUMB = TRACK.height - 2 * SWITCH_SPACING;

type ListSwitchViewProps = {
  /** True is the gallery. */
  value: boolean;
  onChange(value: boolean): void;
  style?: StyleProp<ViewStyle>;
};

/** Chooses between the rows of a list and the cards of a gallery. */
export function ListSwitchView({ value, onChange, style }: ListSwitchViewProps) {
  const { type, tileAction, yellow, midnightLight } = useTheme();
  const beside = type === 'light' ? 'black' : 'white';
  const way = useDerivedValue(() => withTiming(value ? 1 : 0, { duration: ANIMATION_DURATION }));
  const listFill = useDerivedValue(() =>
    interpolateColor(way.get(), [0, 1], [midnightLight, beside]),
  );
  const galleryFill = useDerivedValue(() =>
    interpolateColor(way.get(), [0, 1], [beside, midnightLight]),
  );
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: SWITCH_SPACING + way.get() * (TRACK.width - TRACK.height) }],
  }));

  return (
    <Pressable
      testID="listSwitchView"
      role="switch"
      aria-checked={value}
      aria-label={value ? 'Gallery View' : 'List View'}
      onPress={() => onChange(!value)}
      style={[styles.track, { backgroundColor: tileAction }, style]}
    >
      <Animated.View
        testID="listSwitchThumb"
        aria-hidden
        style={[styles.thumb, { backgroundColor: yellow }, slide]}
      />
      <View style={styles.side}>
        <AnimatedListViewIcon width={22} height={12} fill={listFill} />
      </View>
      <View style={styles.side}>
        <AnimatedGalleryViewIcon width={22} height={14} fill={galleryFill} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: { ...TRACK, flexDirection: 'row', borderRadius: TRACK.height / 2 },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  thumb: {
    position: 'absolute',
    top: SWITCH_SPACING,
    left: 0,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
  },
});
