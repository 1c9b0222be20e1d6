import { type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { BrandGroup } from '@/domain/entities';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import { Overlay } from '@/shell/overlayLayer';
import { Concealable } from '@/ui/Concealable';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import { spacing, useTheme } from '@/ui/theme';
import { SearchTile } from './SearchTile';

type SearchOverlayProps = {
  header: ReactNode;
  visible: boolean;
  searchResults: BrandGroup[];
  loading: boolean;
  onDismiss: () => void;
};

/** Covers the tabs while the member searches for a restaurant. */
export function SearchOverlay({
  header,
  visible,
  searchResults,
  loading,
  onDismiss,
}: SearchOverlayProps) {
  const { backgroundColor } = useTheme();
  const [drawsRows, setDrawsRows] = useState(false);
  const list = useRef<FlatList<BrandGroup>>(null);
  // The field shows each letter at once, the rows follow when there is time.
  const results = useDeferredValue(searchResults);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it starts over when the overlay opens or closes.
  useEffect(() => {
    if (visible) {
      const opening = setTimeout(() => setDrawsRows(true), 150);
      return () => clearTimeout(opening);
    }
    onDismiss();
    setDrawsRows(false);
    setTimeout(() => list.current?.scrollToOffset({ offset: 0, animated: false }), 2000);
  }, [visible]);

  const isEmpty = visible && !loading && searchResults.length === 0;
  return (
    <Overlay>
      <Concealable
        hidden={!visible}
        style={[styles.overlay, { backgroundColor }, !visible && styles.hidden]}
      >
        <FlatList
          ref={list}
          data={visible && drawsRows ? results : []}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <SearchTile group={item} />}
          keyboardDismissMode={closeOnDrag}
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          contentContainerStyle={styles.content}
          ItemSeparatorComponent={Gap}
          renderScrollComponent={(scroll) => (
            <ScrollingSafeArea {...scroll} containerStyle={styles.transparent} />
          )}
          ListHeaderComponent={
            <View style={styles.header}>
              {header}
              {isEmpty && (
                <View style={styles.empty}>
                  <EmptySearchResults />
                </View>
              )}
            </View>
          }
          ListHeaderComponentStyle={styles.above}
        />
      </Concealable>
    </Overlay>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  overlay: StyleSheet.absoluteFill,
  hidden: { opacity: 0, pointerEvents: 'none' },
  transparent: { backgroundColor: 'transparent' },
  content: { paddingHorizontal: spacing.screenPadding, paddingBottom: 40 },
  header: { paddingVertical: spacing.screenPadding },
  above: { zIndex: 1 },
  empty: { position: 'absolute', top: 150, left: 0, right: 0, pointerEvents: 'none' },
  gap: { height: 8 },
});
