import { buildV6Cache } from '@/domain/catalog/buildV6Cache';
import { transformOffer } from '@/domain/wallet/transformOffer';
import type { CatalogCache } from '@/store/records/catalog';
import { createRestaurants } from '../backend/data/city';
import { createOffers } from '../backend/data/offers';
import { drawPicture } from '../backend/pictures';

const PICTURE = /\/cdn\/local\/image\/upload\/(?:([^/]*_[^/]*)\/)?(.+)$/;

const restaurants = createRestaurants({ locations: 46, brands: 13 });

export const offers = Object.values(createOffers(restaurants, Date.now())).map(transformOffer);

/** A few restaurants of the made-up city. Their pictures are drawn here: nothing serves them. */
export async function createCatalog(): Promise<CatalogCache> {
  // No component of the gallery shows their photographs, and drawing them takes a while.
  const brands = restaurants.brands.map((brand) => ({
    ...brand,
    branding: { ...brand.branding, gallery: undefined },
  }));
  const catalog = await buildV6Cache({ ...restaurants, brands }, {});
  return JSON.parse(JSON.stringify(catalog), (_, value) => {
    const [, transform, path] = typeof value === 'string' ? (PICTURE.exec(value) ?? []) : [];
    return path ? draw(path, transform) : value;
  });
}

const drawn = new Map<string, string>();

function draw(path: string, transform?: string): string {
  const key = `${transform} ${path}`;
  const address =
    drawn.get(key) ??
    URL.createObjectURL(new Blob([drawPicture(path, transform)], { type: 'image/svg+xml' }));
  drawn.set(key, address);
  return address;
}

export const creditOptions = [
  {
    id: 1,
    payAmount: 100,
    creditAmount: 120,
    bonusAmount: 20,
    bonus: 20,
    previousCreditAmount: null,
  },
  {
    id: 2,
    payAmount: 250,
    creditAmount: 312.5,
    bonusAmount: 62.5,
    bonus: 25,
    previousCreditAmount: null,
  },
];
