import type { TransactionRecord } from '@/payment/history/transactionRecord';
import type { Place, Restaurants } from './city';

/** What an entry of the history tells of its restaurant. */
export const restaurantOnReceipt = ({ brand, record }: Place) =>
  ({
    title: brand.name,
    group_id: record.group_id,
    brand_slug: brand.slug,
    location_id: record.id,
    location_label: record.name,
    branding: {
      hero_image: { value: brand.branding?.hero_image },
      logo: brand.branding?.logo_image,
    },
  }) satisfies Partial<TransactionRecord>;

/** The smallest city lacks most brands: there its first restaurant stands in. */
export function firstPlaceOf({ places }: Restaurants, brandSlug: string): Place {
  const all = [...places.values()];
  const place = all.find(({ brand }) => brand.slug === brandSlug) ?? all[0];
  if (!place) throw new Error('A city needs a restaurant.');
  return place;
}

/** In the shape that the app's field asks for: seven, four and seven characters. */
export const giftCode = (id: number) => `GIFTFOR-YOU1-${String(id).padStart(7, '0')}`;
