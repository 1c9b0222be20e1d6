import { useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useCallback, useRef, useState } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { StickyOrderNotification } from '@/headers/banners/StickyOrderNotification';
import { attachToTabBar } from '@/shell/tabBar';
import { useTheme } from '@/ui/theme';
import { SearchHeader } from './SearchHeader';

type HeaderListProps<Row> = Omit<FlatListProps<Row>, 'ListHeaderComponent'> & {
  ListHeaderComponent?: ReactElement;
  /** Where the member searches, for the analytics. */
  screenId: string;
  /** Tells of open tabs at the top, besides orders. */
  showOpenTabs?: boolean;
};

/** The list of a tab's screen, below a greeting and a search for restaurants. */
export function HeaderList<Row>({
  screenId,
  showOpenTabs,
  ListHeaderComponent,
  ...list
}: HeaderListProps<Row>) {
  const { tileColor } = useTheme();
  const [isSearching, setSearching] = useState(false);
  const listRef = useRef<FlatList<Row>>(null);
  useFocusEffect(useCallback(() => attachToTabBar(listRef), []));

  return (
    <FlatList
      ref={listRef}
      scrollEnabled={!isSearching}
      nestedScrollEnabled={!isSearching}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      {...list}
      ListHeaderComponent={
        <View style={{ backgroundColor: tileColor }}>
          <View style={[styles.beyond, { backgroundColor: tileColor }]} />
          <StickyOrderNotification showOpenTabs={showOpenTabs} />
          <SearchHeader
            screenId={screenId}
            isSearching={isSearching}
            onSearch={() => {
              listRef.current?.scrollToOffset({ offset: 0, animated: false });
              setSearching(true);
            }}
            onEnd={() => setSearching(false)}
          />
          {ListHeaderComponent}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 180 },
  beyond: { position: 'absolute', top: -300, left: 0, right: 0, height: 300 },
});
