import { DateTime } from 'luxon';
import { formatDateMMDDYY } from '@/core/dates';
import { percent } from '@/core/money';
import type { Brand, BrandGroup } from '@/domain/entities';
import { advertisedLocationsCount, locationsLabel } from '@/domain/labels';
import { selectBrand, selectBrandGroup, selectLocation } from '@/domain/selectors';
import type { Reward } from '@/funds/offers/reward';
import type { RootState } from '@/store/store';

/** A challenge can name a restaurant that has left the catalog. */
export const isInCatalog = (state: RootState, { brandSlug, groupId, locationId }: Reward) =>
  (!brandSlug || selectBrand(state, brandSlug) !== undefined) &&
  (!groupId || selectBrandGroup(state, groupId) !== undefined) &&
  (!locationId || selectLocation(state, locationId) !== undefined);

/** For each step to the goal, whether it is reached. */
export function goalSteps({
  goalAmount,
  progressAmount,
}: Pick<Reward, 'goalAmount' | 'progressAmount'>): boolean[] {
  const length = goalAmount > 0 ? Math.floor(goalAmount) : 0;
  const reached = Math.round((percent(progressAmount) * length) / 100);
  return Array.from({ length }, (_, step) => step < reached);
}

/** "Ends 03/31/26". A date without a time is that date wherever the member is. */
export function challengeEndLabel({ endDate }: Pick<Reward, 'endDate'>): string | undefined {
  const end = DateTime.fromISO(endDate ?? '', { zone: 'utc' });
  return end.isValid ? `Ends ${formatDateMMDDYY(end)}` : undefined;
}

type Owners = { brand?: Pick<Brand, 'location_ids'>; group?: Pick<BrandGroup, 'locationsLength'> };

export function challengeLocationCount(
  { locationId, eligibleLocations }: Pick<Reward, 'locationId' | 'eligibleLocations'>,
  { brand, group }: Owners,
): number {
  if (locationId) return 1;
  if (eligibleLocations?.length) return eligibleLocations.length;
  return brand?.location_ids.length ?? group?.locationsLength ?? advertisedLocationsCount();
}

/** "Ends 03/31/26 • 5 Locations • Terms Apply", as far as these are known. */
export const challengeFootnote = (reward: Pick<Reward, 'endDate'>, locationCount?: number) =>
  [
    challengeEndLabel(reward),
    locationCount !== undefined && locationsLabel(locationCount),
    'Terms Apply',
  ]
    .filter(Boolean)
    .join(' • ');
