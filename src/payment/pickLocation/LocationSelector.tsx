import { useUnmountCallback } from '@/core/hooks/useUnmountCallback';
import type { PayPageProps } from '../transaction/payPages';
import { LocationSelectorView } from './LocationSelectorView';
import { useChooseLocation } from './useChooseLocation';

/** The locations of the checkout's brand. */
export function LocationSelector(page: PayPageProps) {
  const { brand, location, setGroup, setBrand, setLocation } = page.transaction;
  const chooseLocation = useChooseLocation(page);
  useUnmountCallback(() => {
    setGroup(undefined);
    setBrand(undefined);
    setLocation(undefined);
  });

  if (!brand) return null;
  return (
    <LocationSelectorView
      brand={brand}
      locations={page.orderOnly ? brand.orderLocations : brand.checkoutLocations}
      location={location}
      setLocation={chooseLocation}
    />
  );
}
