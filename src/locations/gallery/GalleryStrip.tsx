/*
 * Shows thumbnails in a horizontal list and opens the pressed one in a full-screen box. One piece
 * of state, the active index, links the two: a press sets it, and the box clears it once it has
 * closed. While loading is deferred the list is left out, but the strip keeps its height, so
 * nothing below it moves when the pictures arrive.
 */
import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { Brand, Location } from '@/domain/entities';
import { useDeferLoading } from '@/ui/deferLoading';
import { Image } from '@/ui/Image';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { LightBox } from './LightBox';

type GalleryStripProps = {
  gallery: Brand['gallery'];
  location?: Location;
  style?: StyleProp<ViewStyle>;
};

/**
 * Tiles are square and capped at 200: a screen 390 wide gives 136.5, and one 600 wide gives 200
 * rather than 210. Worked out once, when the module loads.
 */
const SIDE = Math.min(0.35 * SCREEN_WIDTH, 200);

/** A restaurant's pictures in a row from edge to edge. Each opens over the whole screen. */
export function GalleryStrip({ gallery, location, style }: GalleryStripProps) {
  const { tileAccent } = useTheme();
  const { log } = useTracking();
  const isDeferred = useDeferLoading();
  // Undefined means closed. Index 0 is a real picture, so test against undefined and not for
  // truthiness.
  const [activeIndex, setActiveIndex] = useState<number>();
  // This return must stay below all the hooks, because React needs them to run in the same order
  // when a gallery goes from empty to filled.
  if (gallery.length === 0) return null;

  function open(index: number) {
    // Without a location the event is still logged, with an undefined id.
    log('click_location_image', { project_location_id: location?.id });
    setActiveIndex(index);
  }

  return (
    <View style={[styles.strip, style]}>
      {!isDeferred && (
        <FlatList
          horizontal
          nestedScrollEnabled
          data={gallery}
          initialNumToRender={6}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
          renderItem={({ item, index }) => (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel={`Picture ${index + 1} of ${gallery.length}`}
              onPress={() => open(index)}
              style={[
                styles.tile,
                { backgroundColor: tileAccent },
                index === 0 ? styles.first : styles.following,
                index === gallery.length - 1 && styles.last,
              ]}
            >
              <Image source={item.thumbnail} style={StyleSheet.absoluteFill} />
            </Touchable>
          )}
        />
      )}
      <LightBox
        visible={activeIndex !== undefined}
        activeIndex={activeIndex}
        setActiveIndex={setActiveIndex}
        gallery={gallery}
      />
    </View>
  );
}

/**
 * A lone picture is both first and last, so it gets all four rounded corners. The tile hides its
 * overflow so that the image filling it is clipped to them.
 */
const styles = StyleSheet.create({
  strip: { height: SIDE },
  row: { paddingHorizontal: spacing.screenPadding },
  tile: { width: SIDE, height: SIDE, overflow: 'hidden', outlineOffset: -2 },
  first: { borderTopLeftRadius: 16, borderBottomLeftRadius: 16 },
  following: { marginLeft: 4 },
  last: { borderTopRightRadius: 16, borderBottomRightRadius: 16 },
});
