import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
} from 'react-native-reanimated';
import { colors, hexWithOpacity } from '@/core/colors';
import { config } from '@/core/config';
import { device } from '@/platform/system/device';
import { BackgroundVideo } from '@/ui/BackgroundVideo';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons/AppLogo';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';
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
  const tint = useThemeType() === 'light' ? '#421A08' : '#140C18';
  const shade = (opacity: number) => hexWithOpacity(tint, opacity);
  const fading = useAnimatedStyle(() => ({
    opacity: Math.max(0, 1 - progress.get() / FADED),
    display: progress.get() > 0.9 ? 'none' : 'flex',
  }));
  return (
    <Animated.View
      // Until the picture is there, its darkest colour stands behind the white words.
      style={[StyleSheet.absoluteFill, { bottom: -overlap, backgroundColor: tint }, fading]}
    >
      <LoginFilm />
      <LinearGradient
        colors={[shade(0.65), shade(0.45), shade(0)]}
        locations={[0, 0.55, 1]}
        style={[styles.shade, styles.behindLogo]}
      />
      <LinearGradient
        colors={[shade(0), shade(0.82), shade(0.95)]}
        locations={[0, 0.38, 1]}
        style={[styles.shade, styles.behindWords]}
      />
      <LoginSlider style={[styles.picture, { bottom: overlap }]} />
    </Animated.View>
  );
}

/** The film begins a second late: its player would slow down the start of the app. */
function LoginFilm() {
  const theme = useThemeType();
  const isStill = useReducedMotion();
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), 1000);
    return () => clearTimeout(timer);
  }, []);
  const poster = LOGIN_VIDEO.poster?.[theme];
  const film = isDue && !isStill && LOGIN_VIDEO.source?.[theme];
  if (!poster) return null;
  return (
    <>
      <Image source={poster} priority="high" style={styles.picture} />
      {film && <BackgroundVideo source={film} poster={poster} style={styles.picture} />}
    </>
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

/** The status bar is white, and would vanish on a light form that has grown up to it. */
export function StatusBarGround({ progress }: Progress) {
  const { type, insets } = useTheme();
  const coming = useAnimatedStyle(() => ({ opacity: Math.min(1, progress.get() / FADED) }));
  if (type !== 'light') return null;
  return <Animated.View style={[styles.statusBar, { height: insets.top }, coming]} />;
}

/** How far the form has grown when nothing is left of the picture. */
const FADED = 0.48;

const styles = StyleSheet.create({
  picture: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 0.8 * SCREEN_HEIGHT },
  // In points, like the logo and the words: on a small phone these lie in the middle of the dish.
  shade: { position: 'absolute', left: 0, right: 0 },
  behindLogo: { top: 0, height: 200 },
  // On iOS the slider's dots stand below the words.
  behindWords: { bottom: 0, height: device.platformName === 'ios' ? 260 : 220 },
  statusBar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.muddyBlue },
  logo: { position: 'absolute', left: 24 },
});
