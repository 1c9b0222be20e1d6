import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { ImageSource, LocalVideo, RemoteImage } from '@/core/images';
import { SilentVideo } from '@/platform/display/video';
import { Image } from './Image';

type BackgroundVideoProps = ViewProps & { source: RemoteImage | LocalVideo; poster?: ImageSource };

/** A silent loop that fills its view. Its poster shows until it plays, and when it can't. */
export function BackgroundVideo({ source, poster, ...view }: BackgroundVideoProps) {
  const film = typeof source === 'object' ? source.uri : source;
  const [playing, setPlaying] = useState<LocalVideo>();
  return (
    <View aria-hidden {...view}>
      <SilentVideo source={film} onStart={() => setPlaying(film)} />
      {playing !== film && (
        <Image source={poster} priority="high" style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}
