import { device } from '@/platform/system/device';
import type { RootState } from '@/store/store';
import { isVersionNewer } from '../appSettings';

const LIFETIME = 7_200_000;

type Facts = {
  brands: Pick<RootState['brands'], 'groups' | 'lastUpdatedAt' | 'version' | 'country'>;
  wallet: Pick<RootState['wallet'], 'cacheInvalidateAt'>;
  settings: Pick<RootState['settings'], 'country'>;
  user: Pick<RootState['user'], 'country'>;
};

/** Whether the stored catalog still serves, and if not, how much hurry there is. */
export function catalogFreshness(
  { brands, wallet, settings, user }: Facts,
  time: number,
  forceStale = false,
) {
  const { cacheInvalidateAt = 0 } = wallet;
  const isForced =
    forceStale || (cacheInvalidateAt < time && cacheInvalidateAt > brands.lastUpdatedAt);
  const age = time - brands.lastUpdatedAt;
  // Below zero the device's clock was ahead, and nobody knows when the catalog was built.
  const isOld = age > LIFETIME || age < 0;
  const hasMoved = settings.country !== user.country;
  // Also when the download that followed the move has failed.
  const isForOtherCountry = brands.country !== undefined && brands.country !== user.country;
  const isOfOlderApp = !brands.version || isVersionNewer(device.version, brands.version);
  const isEmpty = Object.keys(brands.groups).length === 0;
  return {
    isForced,
    isOld,
    hasMoved,
    isStale: isForced || isOld || hasMoved || isForOtherCountry || isOfOlderApp || isEmpty,
  };
}
