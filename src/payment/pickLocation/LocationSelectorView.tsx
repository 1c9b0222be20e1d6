import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useDebounce } from '@/core/hooks/useDebounce';
import type { Brand, Location } from '@/domain/entities';
import { locationsLabel } from '@/domain/labels';
import { useLocationProximity } from '@/domain/position/proximityHooks';
import { useLocationSearch } from '@/domain/search/useLocationSearch';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { BrandHeading } from './BrandHeading';
import { EmptySearch } from './EmptySearch';
import { LocationSearchField } from './LocationSearchField';

type LocationSelectorViewProps = Partial<FlatListProps<Location>> & {
  brand?: Brand;
  locations: Location[];
  /** The chosen one. */
  location?: Pick<Location, 'id'>;
  setLocation: (location: Location) => void;
  goToNext?: () => void;
  includeHeader?: boolean;
};

const MOST_WITHOUT_SEARCH = 10;

/** One brand's locations, to choose from. */
export function LocationSelectorView({
  brand,
  locations,
  location: chosen,
  setLocation,
  goToNext,
  includeHeader = true,
  ...list
}: LocationSelectorViewProps) {
  const { insets } = useTheme();
  const { log } = useTracking();
  const search = useLocationSearch(locations);
  const choose = useDebounce((location: Location) => {
    log('choose_location_for_payment', { project_location_id: location.id });
    setLocation(location);
    goToNext?.();
  }, 1000);

  const header = (
    <>
      {locations.length > MOST_WITHOUT_SEARCH && (
        <LocationSearchField
          placeholder="Search for a city or zip code..."
          value={search.query}
          onChangeValue={search.searchQuery}
        />
      )}
      <BrandHeading brand={brand} description={locationsLabel(locations.length)} />
    </>
  );
  return (
    <FlatList
      data={search.results}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <LocationRadioSelector
          location={item}
          isChosen={item.id === chosen?.id}
          onPress={() => choose(item)}
        />
      )}
      ListHeaderComponent={includeHeader ? header : null}
      ListEmptyComponent={
        search.query ? <EmptySearch query={search.query} loading={search.loading} /> : null
      }
      ItemSeparatorComponent={Rule}
      initialNumToRender={12}
      windowSize={8}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: insets.bottom + spacing.screenPadding }}
      {...list}
    />
  );
}

const Rule = () => <Seperator style={styles.rule} />;

type RowProps = { location: Location; isChosen?: boolean; onPress: () => void };

export function LocationRadioSelector({ location, isChosen, onPress }: RowProps) {
  const { tileAction } = useTheme();
  const distance = useLocationProximity(location);
  return (
    <Touchable
      testID="LocationRadioButton"
      accessibilityRole="button"
      accessibilityState={{ selected: isChosen }}
      onPress={onPress}
      style={[styles.row, isChosen && { backgroundColor: tileAction }]}
    >
      <View style={styles.firstLine}>
        <Heading style={styles.name}>{location.name}</Heading>
        {distance && <InfoText color="secondaryTextColor">{distance.label}</InfoText>}
      </View>
      <InfoText color="secondaryTextColor">{location.address}</InfoText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rule: { marginHorizontal: spacing.screenPadding },
  row: { gap: spacing.tiny, paddingVertical: 20, paddingHorizontal: spacing.screenPadding },
  firstLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { maxWidth: '75%' },
});
