import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { NavigationRef } from '@/core/navigation';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { locationsLabel } from '@/domain/labels';
import { useSortedLocations } from '@/domain/position/proximityHooks';
import { isLocated } from '@/domain/position/ruler';
import { getBrandsTimestamp } from '@/domain/storeHooks';
import { MapPreview } from '@/locations/map/MapPreview';
import { coordinatesOf, regionAround } from '@/locations/map/mapRegions';
import { AboutBlock } from '@/locations/tiles/AboutBlock';
import { BrandActionBar } from '@/locations/tiles/BrandActionBar';
import { Expander } from '@/locations/tiles/ExpandingLocationsList';
import { LocationTile } from '@/locations/tiles/LocationTile';
import { GroupFooter } from '@/payment/GroupFooter';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { RecyclingList } from '@/ui/layout/RecyclingList';
import { useModal } from '@/ui/modals/useModal';
import { SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { type Backdrop, CARD_TOP, RewardBackdrop } from './RewardBackdrop';
import { RewardSummary, type Summary } from './RewardSummary';
import type { RewardPageProps } from './rewardDetailPages';
import { ParagraphList, SECTION_GAP, Section } from './sections';

type OfferDetailViewProps = Backdrop & {
  page: Pick<RewardPageProps, 'closeModal' | 'goToPage'>;
  summary: Summary;
  brand?: Brand;
  /** With it the locations show on the modal's own map, without it on the explore tab. */
  group?: BrandGroup;
  /** Each new list is sorted anew: hand it one that keeps its identity. */
  locations: Location[];
  /** Lists the locations below their map. */
  expandLocations?: boolean;
  terms: ReactNode[];
  /** In place of the button that leads to the locations. */
  action?: { label: string; onPress: () => unknown };
  /** The sections that follow the summary. */
  children?: ReactNode;
};

const COLLAPSED = 3;

/** What offers and challenges have in common. It is one list, since the locations can be thousands. */
export function OfferDetailView(props: OfferDetailViewProps) {
  const { summary, brand, group, locations, expandLocations = false, action } = props;
  const { tileColor, borderColor, green } = useTheme();
  const { explore, pressMap, pressLocation } = useLocationActions(props);
  const list = useRef<FlashListRef<Location>>(null);
  const expanderHeight = useRef(0);
  const [isExpanded, setExpanded] = useState(false);
  const sorted = useSortedLocations(locations);
  const listed = useMemo(
    () => (expandLocations ? sorted.slice(0, isExpanded ? undefined : COLLAPSED) : []),
    [sorted, expandLocations, isExpanded],
  );
  const center = firstPosition(locations);
  const hasCatalog = getBrandsTimestamp() > 0;

  function scrollToTerms() {
    if (!list.current) return;
    const rowsEnd =
      list.current.getFirstItemOffset() + list.current.getChildContainerDimensions().height;
    list.current.scrollToOffset({ offset: rowsEnd + expanderHeight.current - 50, animated: true });
  }

  const top = (
    <>
      <RewardSummary
        summary={summary}
        locationCount={hasCatalog ? locations.length : undefined}
        onPressHeadline={scrollToTerms}
      >
        {group && brand && (
          <BrandActionBar group={group} brand={brand} style={[styles.actions, { borderColor }]} />
        )}
      </RewardSummary>
      {props.children}
      {brand && <AboutBlock brand={brand} group={group} style={styles.about} />}
      {locations.length > 0 && (
        <Section title="Locations">
          {center && (
            <MapPreview
              label="Show the locations on a map"
              locations={sorted.slice(0, 100)}
              center={center}
              fitted={coordinatesOf(sorted.slice(0, 10))}
              onPress={pressMap}
              style={styles.map}
            />
          )}
        </Section>
      )}
    </>
  );
  const bottom = (
    <>
      {expandLocations && sorted.length > COLLAPSED && (
        <View
          onLayout={({ nativeEvent }) => {
            expanderHeight.current = nativeEvent.layout.height;
          }}
        >
          <Expander
            toggleLabel={isExpanded ? 'Collapse' : `Show ${sorted.length - COLLAPSED} More`}
            isExpanded={isExpanded}
            toggleExpanded={() => setExpanded(!isExpanded)}
          />
        </View>
      )}
      <Section title="Terms & Restrictions">
        <ParagraphList>{props.terms}</ParagraphList>
      </Section>
    </>
  );

  return (
    <View style={styles.view}>
      <RewardBackdrop picture={props.picture} logo={props.logo} />
      <RecyclingList
        ref={list}
        data={listed}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <LocationTile
            testID="locationTile"
            location={item}
            onPress={() => pressLocation(item)}
            style={styles.location}
          />
        )}
        ListHeaderComponent={top}
        ListFooterComponent={bottom}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ ...styles.card, backgroundColor: tileColor }}
      />
      {action && <KeyboardAvoidButton visible {...action} />}
      {!action && !group && locations.length > 0 && (
        <KeyboardAvoidButton
          visible
          label={`Explore ${locationsLabel(locations.length)}`}
          color={green}
          textStyle={styles.onGreen}
          onPress={explore}
        />
      )}
      {group && <GroupFooter group={group} brand={brand} />}
    </View>
  );
}

function firstPosition(locations: Location[]) {
  for (const { location } of locations) if (isLocated(location)) return location;
  return undefined;
}

function useLocationActions({ page, summary, brand, group, locations }: OfferDetailViewProps) {
  const { closeAllModals } = useModal();
  const { log } = useTracking();

  function explore() {
    closeAllModals('OffersSheet');
    page.closeModal();
    const locationIds = locations.map(({ id }) => id);
    NavigationRef.current?.navigate('Explore', {
      searchConfig: { label: summary.info, expandAllLocations: true, locationIds },
    });
  }

  function show(selectedLocation?: Location) {
    if (!group) return explore();
    const center = firstPosition(selectedLocation ? [selectedLocation] : locations);
    const region = center && regionAround(center, 0.1);
    page.goToPage('Map', { selectedLocation, group, brand, region });
  }

  return {
    explore,
    pressMap() {
      log('click_offer_locations_map', { brand_id: brand?.id });
      show();
    },
    pressLocation(location: Location) {
      log('click_offer_locations_list', { project_location_id: location.id });
      show(location);
    },
  };
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  card: {
    marginTop: CARD_TOP,
    paddingBottom: SCREEN_HEIGHT / 2,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  actions: { marginTop: 8, borderWidth: 1, borderRadius: 12 },
  about: { marginTop: SECTION_GAP },
  map: { height: 200, marginTop: 4 },
  location: { paddingTop: 20, paddingHorizontal: spacing.screenPadding },
  onGreen: { color: 'black' },
});
