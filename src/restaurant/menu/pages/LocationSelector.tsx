/*
 * Asks for a location of the brand and loads its data before the menu moves on. A pick starts the
 * details and menu requests together inside transitionToNext, and setLocation runs only once both
 * promises are fulfilled. If one of them rejects, the old location stays.
 */
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import { LocationSelectorView } from '@/payment/pickLocation/LocationSelectorView';
import { useTheme } from '@/ui/theme';
import type { MenuPageProps } from '../menuPages';
import { prefetchLocationMenu } from '../menuQueries';

/**
 * Kept outside the component so that renders without menuLocations pass the same array.
 */
const none: Location[] = [];

/** Asks which of a brand's locations the menu is wanted of. */
export function LocationSelector({
  brand,
  location,
  setLocation,
  transitionToNext,
}: MenuPageProps) {
  const { backgroundColor } = useTheme();
  const pick = (picked: Location) =>
    transitionToNext(async () => {
      await Promise.all([prefetchDetailedLocation(picked.id), prefetchLocationMenu(picked.id)]);
      setLocation(picked);
    });

  return (
    <LocationSelectorView
      brand={brand}
      locations={brand?.menuLocations ?? none}
      location={location}
      setLocation={pick}
      includeHeader={false}
      style={{ backgroundColor }}
    />
  );
}
