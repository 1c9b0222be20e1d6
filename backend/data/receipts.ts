import type { TransactionRecord } from '@/payment/history/transactionRecord';
import type { Restaurants } from './city';

/** What an entry of the history tells of its restaurant. */
export function restaurantOnReceipt({ locations, brands }: Restaurants, locationId: number) {
  const location = locations.find(({ id }) => id === locationId);
  const brand = brands.find(({ slug }) => slug === location?.brand_slug);
  return {
    title: brand?.name ?? '',
    group_id: location?.group_id,
    brand_slug: brand?.slug,
    location_id: locationId,
    location_label: location?.name,
    branding: {
      hero_image: { value: brand?.branding?.hero_image },
      logo: brand?.branding?.logo_image,
    },
  } satisfies Partial<TransactionRecord>;
}

/** The smallest city lacks most brands: there the first location stands in. */
export const firstLocationOf = ({ locations }: Restaurants, brandSlug: string): number =>
  (locations.find(({ brand_slug }) => brand_slug === brandSlug) ?? locations[0])?.id ?? 0;
