import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { hexWithOpacity } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { share } from '@/shell/sharing';
import type { Tag } from '@/store/records/catalog';
import { ShareRoundedIcon } from '@/ui/icons/arrows';
import { CrossIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { buildWebAppUrl } from '@/ui/web/webLinks';

type GuideViewHeaderProps = {
  /** Where the result sheet is: 0 at the bottom, 1 in the middle, 2 at the top. */
  sheetIndex: SharedValue<number>;
  /** Empty until the guide has loaded. */
  title: string;
  guide: Tag;
  onClose: () => void;
};

/** Floats over the map while a guide shows, and becomes the list's top bar when the sheet is up. */
export function GuideViewHeader({ sheetIndex, title, guide, onClose }: GuideViewHeaderProps) {
  const theme = useTheme();
  const { type, tileColor, accentColor, white, black } = theme;
  const { log } = useTracking();
  const borderColor = type === 'dark' ? '#4a3b51' : theme.borderColor;
  const shade = type === 'light' ? white : black;

  const barMotion = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      sheetIndex.get(),
      [1.7, 1.9, 2],
      [hexWithOpacity(tileColor, 0), hexWithOpacity(tileColor, 0.01), tileColor],
    ),
    borderBottomColor: interpolateColor(
      sheetIndex.get(),
      [1.5, 2],
      [hexWithOpacity(borderColor, 0), borderColor],
    ),
  }));
  const shadeMotion = useAnimatedStyle(() => ({
    opacity: interpolate(sheetIndex.get(), [0, 0.3], [1, 0], 'clamp'),
    transform: [{ translateY: interpolate(sheetIndex.get(), [0, 2], [0, -200], 'clamp') }],
  }));
  // In the middle the sheet's own header names the guide.
  const titleMotion = useAnimatedStyle(() => ({
    opacity: interpolate(sheetIndex.get(), [0, 0.5, 1.5, 2], [1, 0, 0, 1], 'clamp'),
  }));

  function shareGuide() {
    log('click_share_a_marketing_guide', { brand_tag_slug: guide.slug });
    const name = title || guide.name;
    void share({
      title: `Check out ${name}`,
      url: buildWebAppUrl(`map?tag=${encodeURIComponent(guide.slug)}`),
      dialogTitle: `Share ${name}`,
      tintColor: accentColor,
    });
  }

  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.header}>
      <Animated.View style={[styles.bar, barMotion]} />
      <Animated.View style={[styles.shade, shadeMotion]}>
        <LinearGradient
          colors={[hexWithOpacity(shade, 0.8), hexWithOpacity(shade, 0)]}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <View style={styles.row}>
        <RoundButton label="Close guide" onPress={onClose}>
          <CrossIcon fill={white} />
        </RoundButton>
        <Animated.View style={[styles.title, titleMotion]}>
          <SectionTitle center numberOfLines={1}>
            {title}
          </SectionTitle>
        </Animated.View>
        <RoundButton label="Share guide" onPress={shareGuide}>
          <ShareRoundedIcon fill={white} />
        </RoundButton>
      </View>
    </Animated.View>
  );
}

type RoundButtonProps = { label: string; onPress: () => void; children: ReactNode };

function RoundButton({ label, onPress, children }: RoundButtonProps) {
  const { type, black } = useTheme();
  const backgroundColor = hexWithOpacity(black, type === 'dark' ? 0.8 : 0.4);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.button, { backgroundColor }]}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  bar: { ...StyleSheet.absoluteFill, borderBottomWidth: 1, pointerEvents: 'none' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 160, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 50,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 11,
  },
  title: { flex: 1 },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
  },
});
