import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { appState } from '../system/appState';
import type { SilentVideoProps } from './video.types';

export function SilentVideo({ source, onStart }: SilentVideoProps) {
  const player = useVideoPlayer(source, (made) => {
    made.loop = true;
    made.muted = true;
    // The member's own music goes on, and the screen still locks.
    made.audioMixingMode = 'mixWithOthers';
    made.keepScreenOnWhilePlaying = false;
    made.play();
  });
  // The library pauses it when the app is left, on Android also under a question of the system.
  useEffect(() => appState.subscribe((status) => status === 'active' && player.play()), [player]);
  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      allowsVideoFrameAnalysis={false}
      // Android's usual surface isn't clipped by round corners.
      surfaceType="textureView"
      onFirstFrameRender={onStart}
      style={StyleSheet.absoluteFill}
    />
  );
}
