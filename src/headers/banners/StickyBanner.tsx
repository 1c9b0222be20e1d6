import { useIsFocused } from '@react-navigation/native';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { CrossIcon } from '@/ui/icons/marks';
import { StatusBar } from '@/ui/StatusBar';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';

type StickyBannerProps = ViewProps & {
  visibleStyle?: StyleProp<ViewStyle>;
  /** Something has gone wrong. */
  isWarning?: boolean;
  onPress: () => void;
  /** Puts a cross in place of the arrow. */
  onDismiss?: () => void;
};

/** The frame of a banner at the top of a screen. Its colour fills the status bar as well. */
export function StickyBanner({
  visibleStyle,
  isWarning = false,
  onPress,
  onDismiss,
  style,
  children,
  ...view
}: StickyBannerProps) {
  const { yellow, borderBlue, midnightDark, white, insets } = useTheme();
  const isFocused = useIsFocused();
  const backgroundColor = isWarning ? yellow : borderBlue;
  const buttonStyle = [styles.button, { backgroundColor: hexWithOpacity(midnightDark, 0.16) }];
  return (
    <View
      {...view}
      style={[styles.banner, { backgroundColor, paddingTop: insets.top }, style, visibleStyle]}
    >
      {isFocused && <StatusBar barStyle={isWarning ? 'dark-content' : 'light-content'} />}
      <View style={[styles.beyond, { backgroundColor }]} />
      <Touchable accessibilityRole="button" onPress={onPress} style={styles.main}>
        <View style={styles.texts}>{children}</View>
        {!onDismiss && (
          <View style={buttonStyle}>
            <ChevronRightIcon fill={isWarning ? midnightDark : white} />
          </View>
        )}
      </Touchable>
      {onDismiss && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Dismiss"
          hitSlop={10}
          onPress={onDismiss}
          style={[buttonStyle, styles.cross]}
        >
          <CrossIcon height={10} fill={white} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center' },
  beyond: { position: 'absolute', top: -600, left: 0, right: 0, height: 600 },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingVertical: 10,
    paddingHorizontal: spacing.screenPadding,
  },
  texts: { flex: 1, gap: 4, marginRight: 12 },
  button: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  cross: { marginRight: spacing.screenPadding },
});
