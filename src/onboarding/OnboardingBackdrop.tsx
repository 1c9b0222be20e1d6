import { type ComponentType, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import type { ImageSource, LocalVideo, RemoteImage } from '@/core/images';
import { BackgroundVideo } from '@/ui/BackgroundVideo';
import { Image } from '@/ui/Image';
import { StatusBar } from '@/ui/StatusBar';
import { brandTheme, darkTheme, ThemeContext, useTheme } from '@/ui/theme';

export type VideoTrack = {
  /** Another one starts a new player. */
  id: string;
  poster?: ImageSource;
  source?: RemoteImage | LocalVideo;
};

/** The darkened film behind the pages. */
export function OnboardingBackdrop({ track }: { track?: VideoTrack }) {
  const isStill = useReducedMotion();
  const { tileColor } = useDarkTheme();
  return (
    <View style={[styles.backdrop, { backgroundColor: tileColor }]}>
      {track?.source && !isStill ? (
        <BackgroundVideo
          key={track.id}
          source={track.source}
          poster={track.poster}
          style={styles.film}
        />
      ) : (
        track?.poster && <Image source={track.poster} style={styles.film} />
      )}
      <View style={styles.shade} />
    </View>
  );
}

/** The backdrop is dark in every theme, so a page that stands right on it needs light text. */
export const onDarkGround = <Props extends { isActive: boolean }>(Page: ComponentType<Props>) =>
  function DarkPage(props: Props) {
    return (
      <ThemeContext value={useDarkTheme()}>
        {props.isActive && <StatusBar barStyle="light-content" />}
        <Page {...props} />
      </ThemeContext>
    );
  };

/** Keeps the edition's colours. */
function useDarkTheme() {
  const theme = useTheme();
  return useMemo(
    () =>
      theme.type === 'light' ? { ...brandTheme(darkTheme, theme), insets: theme.insets } : theme,
    [theme],
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // Raised, so that its subject shows above the words.
  film: { position: 'absolute', top: '-20%', left: 0, right: 0, bottom: 0 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
});
