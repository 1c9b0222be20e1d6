/*
 * Combines a map preview with a list, for a single location, a brand or a whole group. The brand's
 * locations are first filtered by visibility and then sorted by distance; from these come the
 * pins, at most two, and the rows of the list. The first pin is the centre of the map, and the
 * distance to it decides which points the preview and the large map have to fit. A group without a
 * brand shows its brands instead of locations.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isVynGroup } from '@/domain/catalog/isVynGroup';
import { useVisibilityMaskForLocations } from '@/domain/catalog/visibilityMask';
import type { Location } from '@/domain/entities';
import { brandsLabel, locationsLabel } from '@/domain/labels';
import { useGeoLocation } from '@/domain/position/devicePosition';
import { useCoordinatesProximity, useSortedLocations } from '@/domain/position/proximityHooks';
import { isLocated } from '@/domain/position/ruler';
import { MapPreview } from '@/locations/map/MapPreview';
import { coordinatesOf, regionAround } from '@/locations/map/mapRegions';
import { BrandList } from '@/locations/tiles/BrandList';
import { ExpandingLocationsList } from '@/locations/tiles/ExpandingLocationsList';
import { useNavigation } from '@/shell/useNavigation';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import type { BlockProps } from '../blockProps';
import { Inset, Section } from '../Section';
import { groupLocations, listLocations, pointsToFit } from './shownLocations';

const MASK = ['hideOnBrandScreen'] as const;

/** Where the restaurant is: a map, and below it the brand's locations or the group's brands. */
export function LocationBlock({ group, brand, location, navigateToBrand }: BlockProps) {
  const { separatorColor } = useTheme();
  const navigation = useNavigation();
  const { openModal } = useModal();
  const { currentPosition } = useGeoLocation();
  // A location's page starts with that location alone, since listLocations adds others only when
  // the count is above 1. A brand starts with three.
  const [count, setCount] = useState(location ? 1 : 3);
  const visible = useVisibilityMaskForLocations(brand?.locations, MASK);
  const nearestFirst = useSortedLocations(visible);
  // The page's own location is the only pin, even if the mask hides it from the brand's list. A
  // group offers up to two locations of each brand, of which the first two overall are kept.
  const mapped = useMemo(
    () => (location ? [location] : (brand ? nearestFirst : groupLocations(group)).slice(0, 2)),
    [location, brand, nearestFirst, group],
  );
  const pins = coordinatesOf(mapped);
  const [center] = pins;
  const miles = useCoordinatesProximity(center)?.value;
  // This has to stay below the hooks, so that their number is the same on each render.
  if (mapped.length === 0) return null;

  // Without a usable position the member is left out of the points to fit.
  const member = isLocated(currentPosition) ? currentPosition : undefined;
  const fitted = pointsToFit(pins, member, miles);
  const { listed, total } = listLocations({ location, visible, nearestFirst }, count);

  function openMap(selectedLocation?: Location) {
    // The default applies both when nothing is selected and when the selected location yields no
    // coordinates, so the map then opens around the first pin.
    const [middle = center] = selectedLocation ? coordinatesOf([selectedLocation]) : [];
    // With a selection the map keeps to the region around it. Without one it is given points to
    // fit.
    openModal('Map', {
      region: middle && regionAround(middle, 1),
      fitToMarkers: selectedLocation ? undefined : fitted.large,
      group,
      brand,
      navigation,
      selectedLocation,
    });
  }

  // The key is made of the pinned ids, such as "12,7", so a change of pins or of their order
  // mounts a fresh preview. With no first pin the map is left out, but the list below still shows.
  return (
    <View style={styles.block}>
      {center && (
        <MapPreview
          key={mapped.map(({ id }) => id).join()}
          showsUserLocation
          label="Open the map"
          locations={mapped}
          center={center}
          fitted={fitted.preview}
          onPress={() => openMap(location)}
          style={styles.map}
        />
      )}
      {brand ? (
        <Inset>
          <ExpandingLocationsList
            showDirections
            locations={listed}
            totalLocationLength={total}
            incrementCount={20}
            setLocationCount={setCount}
            itemSeparator={<View style={[styles.rule, { backgroundColor: separatorColor }]} />}
            onLocationPress={(branch) =>
              isVynGroup(brand) ? navigateToBrand(brand, branch) : openMap(branch)
            }
          />
        </Inset>
      ) : (
        <Section
          title="Redeemable at"
          subtitle={`${brandsLabel(group.brands.length)} • ${locationsLabel(group.locationsLength)}`}
        >
          <BrandList
            showChevron
            brands={group.brands}
            onPress={navigateToBrand}
            style={styles.brands}
          />
        </Section>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 18, marginTop: 12 },
  map: { marginHorizontal: spacing.screenPadding },
  rule: { height: 1, marginVertical: 14 },
  brands: { paddingTop: 0 },
});
