import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Brand, BrandGroup, Location } from '@/domain/entities';

/** What a restaurant's page is about. The location is the detailed one once that has loaded. */
export type Subject = { group: BrandGroup; brand?: Brand; location?: Location | DetailedLocation };

/** What the page hands to each of its lower blocks. */
export type BlockProps = Subject & {
  /** Opens the page of a brand, or of one of its locations, on top of this one. */
  navigateToBrand: (brand: Brand, location?: Location) => void;
  onReservation: (locationId?: number | string) => void;
};
