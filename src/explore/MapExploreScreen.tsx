import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useTracking } from '@/core/events/tracking';
import type { TabRoutes } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useNoCardDetection } from '@/wallet/notices/useNoCardDetection';
import { MapExplore } from './MapExplore';
import { updateRecommendations } from './query/recommendations';

/** The tab with the map. It is made with all other tabs, but its map only when it first shows. */
export function MapExploreScreen() {
  const route = useRoute<RouteProp<TabRoutes, 'Explore'>>();
  const navigation = useNavigation();
  const { log } = useTracking();
  const [hasBeenShown, setShown] = useState(navigation.isFocused);
  useNoCardDetection();
  useEffect(() => void updateRecommendations(), []);
  useFocusEffect(
    useCallback(() => {
      setShown(true);
      log('visit_search_screen');
    }, [log]),
  );
  return hasBeenShown && <MapExplore route={route} navigation={navigation} />;
}
