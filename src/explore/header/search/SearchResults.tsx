import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { afterInteractions } from '@/core/async';
import type { Location } from '@/domain/entities';
import { EmptySearchResults } from '@/locations/tiles/EmptySearchResults';
import type { AddressSuggestion } from '@/ordering/address/addressSearch';
import type { Tag } from '@/store/records/catalog';
import { Spinner } from '@/ui/feedback/Spinner';
import { useTheme } from '@/ui/theme';
import { AddressRow, LocationBrandTile, SmartSearchRow, TagRow } from './resultRows';

type SearchResultsProps = {
  searchQuery: string;
  loading: boolean;
  smartSearchActive: boolean;
  tagResults: Tag[];
  brandLocationResults: { withinMaxDistance: Location[]; beyondMaxDistance: Location[] };
  geoResults: AddressSuggestion[];
  onLocationBrandPress: (location: Location) => void;
  onLocationPress: (address: AddressSuggestion) => void;
  onTagPress: (tag: Tag) => void;
  onSmartSearchPress: (query: string) => void;
};

export function SearchResults({ loading, ...results }: SearchResultsProps) {
  const { fontColor } = useTheme();
  if (!loading) return <Lists {...results} />;
  return (
    <View>
      <Animated.View
        testID="searchResultsSpinner"
        entering={FadeIn}
        exiting={FadeOut.duration(100)}
        style={styles.spinner}
      >
        <Spinner size={50} color={fontColor} />
      </Animated.View>
    </View>
  );
}

function Lists({
  searchQuery,
  smartSearchActive,
  tagResults,
  brandLocationResults: { withinMaxDistance: near, beyondMaxDistance: far },
  geoResults,
  onLocationBrandPress,
  onLocationPress,
  onTagPress,
  onSmartSearchPress,
}: Omit<SearchResultsProps, 'loading'>) {
  const drawn = useGrowingCount(near.length + far.length);
  const offersSmartSearch = smartSearchActive && searchQuery.trim() !== '';
  const isEmpty = [tagResults, near, geoResults, far].every((list) => list.length === 0);
  if (isEmpty && !offersSmartSearch) return <EmptySearchResults />;

  const locationRow = (location: Location) => (
    <LocationBrandTile key={location.id} location={location} onPress={onLocationBrandPress} />
  );
  return (
    <>
      {offersSmartSearch && (
        <SmartSearchRow query={searchQuery} onPress={() => onSmartSearchPress(searchQuery)} />
      )}
      <List testID="tagResults" label="Tag results">
        {tagResults.map((tag) => (
          <TagRow key={`${tag.id} ${tag.slug}`} tag={tag} onPress={() => onTagPress(tag)} />
        ))}
      </List>
      <List
        testID="brandLocationResultsWithinMaxDistance"
        label="Location results within max distance"
      >
        {near.slice(0, drawn).map(locationRow)}
      </List>
      <List testID="geoResults" label="Location search results">
        {geoResults.map((address) => (
          <AddressRow
            key={address.label}
            address={address}
            onPress={() => onLocationPress(address)}
          />
        ))}
      </List>
      <List
        testID="brandLocationResultsBeyondMaxDistance"
        label="Location results beyond max distance"
      >
        {far.slice(0, Math.max(0, drawn - near.length)).map(locationRow)}
      </List>
    </>
  );
}

type ListProps = { testID: string; label: string; children: ReactNode[] };

function List({ testID, label, children }: ListProps) {
  if (children.length === 0) return null;
  return (
    <View testID={testID} role="list" aria-label={label}>
      {children}
    </View>
  );
}

const BATCH = 4;

/** A hundred rows at once would hold up the next key, so they come a few at a time. */
function useGrowingCount(total: number): number {
  const [count, setCount] = useState(BATCH);
  useEffect(() => {
    if (count < total) afterInteractions(() => startTransition(() => setCount(count + BATCH)));
  }, [count, total]);
  return count;
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute', top: 50, left: 0, right: 0, alignItems: 'center' },
});
