import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
} from 'react-native-reanimated';
import { config } from '@/core/config';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_HEIGHT } from '@/ui/theme';
import { useThemeType } from '@/ui/theme/themeType';
import { LoginSlider } from './LoginSlider';
import { LOGIN_VIDEO } from './loginVideo';

/** How far the form below has grown: 0 to 1. */
type Progress = { progress: SharedValue<number> };

type LoginBackgroundProps = Progress & {
  /** How far the picture reaches under the round corners of the form. */
  overlap: number;
};

/** What awaits the member, in a picture and a few words. It goes as the form takes its place. */
export function LoginBackground({ progress, overlap }: LoginBackgroundProps) {
  const isStill = useReducedMotion();
  const fading = useAnimatedStyle(() => ({
    opacity: Math.max(0, 1 - progress.get() / FADED),
    display: progress.get() > 0.9 ? 'none' : 'flex',
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { bottom: -overlap }, fading]}>
      <Animated.View style={[styles.picture, !isStill && drifting]}>
        {LOGIN_VIDEO.poster && (
          <Image source={LOGIN_VIDEO.poster} priority="high" style={StyleSheet.absoluteFill} />
        )}
      </Animated.View>
      <LinearGradient
        colors={shades[useThemeType()]}
        locations={[0, 0.4, 0.45, 1]}
        style={StyleSheet.absoluteFill}
      />
      <LoginSlider style={[styles.picture, { bottom: overlap }]} />
    </Animated.View>
  );
}

/** The white lettering stays on the picture. The dark one comes in as the picture goes. */
export function LoginLogo({
  progress,
  top,
  openNetworkConfig,
}: Progress & { top: number; openNetworkConfig: () => void }) {
  const isLight = useThemeType() === 'light';
  const coming = useAnimatedStyle(() => ({ opacity: Math.min(1, progress.get() / FADED) }));
  const size = { width: 100, height: 100 };
  return (
    <Touchable
      accessible={false}
      disabled={!config.ENABLE_NETWORK_CONFIG}
      onPress={openNetworkConfig}
      style={[styles.logo, { top }]}
    >
      <AppLogo theme="dark" {...size} />
      {isLight && (
        <Animated.View style={[StyleSheet.absoluteFill, coming]}>
          <AppLogo theme="light" {...size} />
        </Animated.View>
      )}
    </Touchable>
  );
}

/** How far the form has grown when nothing is left of the picture. */
const FADED = 0.48;

const drifting = {
  animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale: 1.06 }] } },
  animationDuration: 20_000,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

/** Keeps the logo above and the words below legible. */
const shades = {
  light: [
    'rgba(66, 26, 8, 0.55)',
    'rgba(66, 26, 8, 0)',
    'rgba(66, 26, 8, 0)',
    'rgba(66, 26, 8, 0.9)',
  ],
  dark: [
    'rgba(20, 12, 24, 0.55)',
    'rgba(20, 12, 24, 0)',
    'rgba(20, 12, 24, 0)',
    'rgba(20, 12, 24, 0.9)',
  ],
} as const;

const styles = StyleSheet.create({
  picture: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 0.8 * SCREEN_HEIGHT },
  logo: { position: 'absolute', left: 24 },
});
