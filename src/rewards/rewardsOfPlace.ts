import type { Brand, BrandGroup, Location, MemberOffer } from '@/domain/entities';
import type { Reward } from '@/funds/offers/reward';

/** What a restaurant's page is about. */
type Place = {
  group: Pick<BrandGroup, 'id' | 'isLoyalty' | 'brandSlugs'>;
  brand?: Pick<Brand, 'slug' | 'isLoyalty'>;
  location?: Pick<Location, 'id' | 'isLoyalty'>;
};

export function filterOffersByBrand(
  { type, brandSlugs }: Pick<MemberOffer, 'type' | 'brandSlugs'>,
  { group, brand }: Place,
): boolean {
  if (type === 'earned_bonus') return false;
  if (!brandSlugs?.length) return !group.isLoyalty;
  return !brand || brandSlugs.includes(brand.slug);
}

type Scope = Pick<Reward, 'groupId' | 'brandSlug' | 'locationId' | 'eligibleLocations'>;

export function filterChallengesByBrand(challenge: Scope, { group, brand, location }: Place) {
  const { groupId, brandSlug, locationId, eligibleLocations } = challenge;
  if (location && eligibleLocations && !eligibleLocations.includes(location.id)) return false;
  if (!groupId && !brandSlug && !locationId)
    return !group.isLoyalty && !brand?.isLoyalty && !location?.isLoyalty;
  return (
    groupId === group.id ||
    (!!brandSlug && (brandSlug === brand?.slug || group.brandSlugs.includes(brandSlug))) ||
    (!!locationId && locationId === location?.id)
  );
}
