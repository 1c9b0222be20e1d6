import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { required } from '@/core/wire';
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import { LocationSelectorView } from '@/payment/pickLocation/LocationSelectorView';
import { Label } from '@/ui/typography';
import type { BookingPageProps } from './bookingPages';

/** Asks where the table is to be. */
export function LocationSelector(page: BookingPageProps) {
  const { group, brand, reservation, isActive, continueWithLocation } = page;
  const brands = brand ? [brand] : group.brands;
  const awaited = useRef<Location>(undefined);
  // The member may go back or close while the details load: no menu opens then.
  useEffect(() => {
    if (isActive) return;
    return () => {
      awaited.current = undefined;
    };
  }, [isActive]);

  function pick(location: Location) {
    awaited.current = location;
    page.goToLoader(async (loader) => {
      const details = await prefetchDetailedLocation(location.id);
      if (awaited.current !== location) return;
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
