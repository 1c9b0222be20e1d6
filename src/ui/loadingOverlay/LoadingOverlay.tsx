import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { colors } from '@/core/colors';
import type { ImageSource } from '@/core/images';
import { useUser } from '@/domain/member/useUser';
import { Spinner } from '../feedback/Spinner';
import { Image } from '../Image';
import { AppLogo } from '../icons/AppLogo';
import { useTheme } from '../theme';
import type { AppLoadingScreen } from './loadingScreen';

type OverlayProps = { isVisible: boolean; screen?: AppLoadingScreen };

/** Covers the whole app while it loads: with the season's picture, else with the logo. */
export function LoadingOverlay({ isVisible, screen }: OverlayProps) {
  const country = useUser()?.country;
  const { type } = useTheme();
  const frame = useSafeAreaFrame();
  const progress = useSharedValue(0);
  const logo = useAnimatedStyle(() => ({ transform: [{ translateY: -100 * progress.value }] }));
  const spinner = useAnimatedStyle(() => ({ opacity: progress.value }));

  useEffect(() => {
    // It goes on when the overlay is lowered earlier: the next time the logo is up already.
    if (isVisible)
      setTimeout(() => {
        progress.value = withTiming(1, { duration: 400 });
      }, 1000);
  }, [isVisible, progress]);

  if (!isVisible) return null;
  if (country === 'US' && screen)
    return (
      <View style={styles.cover}>
        <BackgroundImageOverlay source={screen.screenImage} />
      </View>
    );
  return (
    <View style={[styles.cover, styles.untouchable]}>
      <Animated.View style={logo}>
        <AppLogo theme="dark" width={Math.min(0.3 * frame.width, 200)} height={600} />
      </Animated.View>
      <Animated.View style={[styles.spinner, spinner]}>
        <Spinner type="Bounce" size={50} color={type === 'light' ? '#B2B2B2' : '#D8D8D8'} />
      </Animated.View>
    </View>
  );
}

/** A picture from edge to edge that comes and goes softly. */
export const BackgroundImageOverlay = ({ source }: { source: ImageSource }) => (
  <Image source={source} entering={FadeIn} exiting={FadeOut} style={StyleSheet.absoluteFill} />
);

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    // Some phones leave a gap at the edge otherwise.
    left: -1,
    right: -1,
    zIndex: 10_000_000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.midnight,
  },
  untouchable: { pointerEvents: 'none' },
  spinner: { position: 'absolute', bottom: '30%' },
});
