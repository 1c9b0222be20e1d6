/*
 * Shows a strip of tiles while a restaurant is selected and fades it out afterwards. A live
 * selection is drawn directly; the copy in state matters only once the selection is gone, when it
 * keeps the old tiles mounted until the fade is over. Then the copy is emptied and the scroller
 * unmounts.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Location } from '@/domain/entities';
import { ExploreTileScroller } from '@/locations/tiles/explore/ExploreTileScroller';
import { useNavigation } from '@/shell/useNavigation';
import type { Explore } from '../controller/useExploreController';

const FADE = 150;

/** The tile of the selected restaurant and those of its neighbours, above the lowered sheet. */
export function SelectedTiles({ explore }: { explore: Explore }) {
  const { controller, query, searchConfig, selected, centered } = explore;
  const navigation = useNavigation();

  // What was selected last stays while it fades.
  const [last, setLast] = useState({ selected, centered });
  // A selection is copied at once, its absence only after 150 ms, the length of the opacity
  // transition. Selecting again within that time runs the cleanup, so the old timer can't wipe the
  // new copy.
  useEffect(() => {
    if (selected) return setLast({ selected, centered });
    const timer = setTimeout(() => setLast({ selected, centered }), FADE);
    return () => clearTimeout(timer);
  }, [selected, centered]);
  // The copy is set after rendering and lags behind, so the live selection comes first.
  const shown = selected ? { selected, centered } : last;

  const open = ({ id, brandSlug, groupId }: Location) =>
    requestAnimationFrame(() =>
      navigation.push('GroupDetail', { locationId: id, brandId: brandSlug, groupId }),
    );

  // During the fade, or without results, touches pass through the strip. The scroller also loses
  // its setter once nothing is selected, so it can't bring a selection back while it disappears.
  const takesTouches = selected && query.locations.length > 0;
  return (
    <Animated.View
      style={[
        styles.strip,
        { pointerEvents: takesTouches ? 'auto' : 'none', opacity: selected ? 1 : 0 },
        { transitionProperty: 'opacity', transitionDuration: FADE },
      ]}
    >
      {shown.selected && (
        <ExploreTileScroller
          mapRef={controller.tileMap}
          regionRef={controller.lastRegion}
          locations={query.locations}
          centeredLocation={shown.centered}
          selectedLocation={shown.selected}
          setSelectedLocation={selected && controller.setSelectedLocation}
          dayOfWeek={searchConfig.openAt?.day}
          cashBackPercent={searchConfig.cashBackPercent}
          navigateToLocation={open}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // The strip has 8 points of its own below the tiles, for their shadows.
  strip: { position: 'absolute', left: 0, right: 0, bottom: 65 - 8 },
});
