import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { getGroupLocations } from '@/domain/storeHooks';
import type { Reward } from '@/funds/offers/reward';
import type { Offer } from '@/store/records/wallet';

/** The locations that an offer or a challenge names, as far as the catalog has them, and all. */
type Catalog = { named: Location[]; all: Location[] };

type OfferLimits = Pick<
  Offer,
  'eligibleLocations' | 'validForDineIn' | 'validForTakeout' | 'validForDelivery'
>;

export function offerLocations(offer: OfferLimits, { named, all }: Catalog): Location[] {
  const locations = offer.eligibleLocations.length > 0 ? named : all;
  if (offer.validForDineIn) return locations;
  if (offer.validForTakeout) return locations.filter(({ pickupSupported }) => pickupSupported);
  if (offer.validForDelivery) return locations.filter(({ deliverySupported }) => deliverySupported);
  return [];
}

export function challengeLocations(
  { eligibleLocations }: Pick<Reward, 'eligibleLocations'>,
  { named, all, brand, group }: Catalog & { brand?: Brand; group?: BrandGroup },
): Location[] {
  if (eligibleLocations?.length) return named;
  const locations = brand?.locations ?? getGroupLocations(group) ?? all;
  return locations.filter(({ isLoyalty }) => !isLoyalty);
}

/** Of the brands where the member has an account: those whose bills count toward no challenge. */
export const ineligibleBrands = (walletBrands: Brand[]): Brand[] =>
  walletBrands.filter((brand) => {
    const group = brand.getGroup();
    return group?.balance && (brand.isLoyalty || !brand.isSelling || !group.isSelling);
  });
