import { useMemo } from 'react';
import { Platform } from 'react-native';
import type { MarkerImage } from '@/platform/map/map.types';
import { Target } from '@/store/target';

/** `enabled` is the selected marker. */
type MarkerState = { enabled?: boolean; viewed?: boolean; cluster?: boolean };

const savora = {
  yellow_marker: require('@/assets/images/map/savora/yellow-marker.png'),
  visited_marker: require('@/assets/images/map/savora/visited-marker.png'),
  selected_marker: require('@/assets/images/map/savora/selected-marker.png'),
  selected_cluster: require('@/assets/images/map/savora/selected-cluster.png'),
};

const tolvo = {
  ...savora,
  yellow_marker: require('@/assets/images/map/tolvo/yellow-marker.png'),
  visited_marker: require('@/assets/images/map/tolvo/visited-marker.png'),
  selected_marker: require('@/assets/images/map/tolvo/selected-marker.png'),
};

function imageName({ enabled, viewed, cluster }: MarkerState): keyof typeof savora {
  if (enabled) return cluster ? 'selected_cluster' : 'selected_marker';
  return viewed ? 'visited_marker' : 'yellow_marker';
}

/** Android takes it from the app's resources, where `plugins/withMapMarkers.js` puts it. */
export const useMapMarkerImage = ({ enabled, viewed, cluster }: MarkerState): MarkerImage =>
  useMemo(() => {
    const name = imageName({ enabled, viewed, cluster });
    if (Platform.OS === 'android') return { uri: name };
    return Target.select({ tolvo, default: savora })[name];
  }, [enabled, viewed, cluster]);
