import type { TagCategory } from '@/domain/catalog/tagCategories';
import type { MaskName } from '@/domain/catalog/visibilityMask';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { CheckAverage, Tag } from '@/store/records/catalog';

export type OpenAt = {
  dayPart?:
    | 'now'
    | 'breakfast'
    | 'brunch'
    | 'lunch'
    | 'dinner'
    | 'happy_hour'
    | 'late_night'
    | 'nightlife';
  day?: 'MONDAY' | 'TUESDAY' | 'WEDNESDAY' | 'THURSDAY' | 'FRIDAY' | 'SATURDAY' | 'SUNDAY';
};

/** What the member is looking for on the explore map. An absent field is not set. */
export type SearchConfig = {
  region?: Region;
  removeLocationsOutsideRegion?: boolean;
  /** Every matching location, not one for each brand. */
  expandAllLocations?: boolean;
  visibilityMasks?: MaskName[];
  sort?: 'distance' | 'relevance' | 'guide';
  /** A caption for the results. */
  label?: string;
  /** The marketing guide that is shown. */
  guide?: Tag;
  /** The place of each brand in the results, by slug. */
  brandOrder?: Record<string, number>;
  filterLocationsCallback?: (location: Location) => boolean;

  remoteQueryString?: string;
  locationIds?: number[];
  filters?: Tag[];
  cuisines?: (TagCategory | Tag)[];
  openAt?: OpenAt;
  /** The least credit-back rate, as a fraction. */
  cashBackPercent?: number;
  hasBalance?: boolean;
  hasDelivery?: boolean;
  hasTakeout?: boolean;
  hasReservations?: boolean;
  isNew?: boolean;
  price?: CheckAverage[];
  /** The least rating. */
  rating?: number;
  hasPerks?: boolean;
  isRecommended?: boolean;
};
