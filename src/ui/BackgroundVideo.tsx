import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { ImageSource, RemoteImage } from '@/core/images';
import { SilentVideo } from '@/platform/display/video';
import { Image } from './Image';

type BackgroundVideoProps = ViewProps & { source: RemoteImage; poster?: ImageSource };

/** A silent loop that fills its view. Its poster shows until it plays, and when it can't. */
export function BackgroundVideo({ source: { uri }, poster, ...view }: BackgroundVideoProps) {
  const [playing, setPlaying] = useState<string>();
  return (
    <View aria-hidden {...view}>
      <SilentVideo uri={uri} onStart={() => setPlaying(uri)} />
      {playing !== uri && <Image source={poster} priority="high" style={StyleSheet.absoluteFill} />}
    </View>
  );
}
