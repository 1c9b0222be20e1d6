/*
 * Lists the locations that take reservations, of the one brand or of the whole group, and leads
 * from a pick to the next page. A loader page covers the time in which the details are fetched and
 * continueWithLocation decides; a yes replaces it with the next page, a no returns to the list.
 */
import { StyleSheet } from 'react-native';
import { required } from '@/core/wire';
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import { LocationSelectorView } from '@/payment/pickLocation/LocationSelectorView';
import { Label } from '@/ui/typography';
import type { BookingPageProps } from './bookingPages';

/** Asks where the table is to be. */
export function LocationSelector(page: BookingPageProps) {
  const { group, brand, reservation, continueWithLocation } = page;
  const brands = brand ? [brand] : group.brands;

  function pick(location: Location) {
    page.goToLoader(async (loader, isShown) => {
      const details = await prefetchDetailedLocation(location.id);
      // The member may have gone back or closed meanwhile: no menu opens then.
      if (!isShown()) return;
      // The picked entry serves for its id; the location that goes on is the one from the details.
      // A rejection isn't caught here and leaves through the loader's callback.
      if (await continueWithLocation(required(details).location)) loader.replaceWithNext();
      else loader.goBack();
    });
  }

  return (
    <LocationSelectorView
      brand={brand}
      includeHeader={brand !== undefined}
      locations={brands.flatMap(({ reservationLocations }) => reservationLocations)}
      location={reservation.location}
      setLocation={pick}
      ListEmptyComponent={
        <Label center color="secondaryTextColor" style={styles.empty}>
          No location that takes reservations was found.
        </Label>
      }
    />
  );
}

const styles = StyleSheet.create({ empty: { padding: 32, lineHeight: 22 } });
