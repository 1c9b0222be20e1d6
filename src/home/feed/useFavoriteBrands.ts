/*
 * Joins the list of favorite slugs with the actions that change it. Both actions go through
 * `changeFavorite`, which shows the change in `brandSlugs` before the server answers and drops it
 * again on failure. Only a failure brings up a toast; `signedOut` passes in silence.
 */
import { useMemo } from 'react';
import { useTracking } from '@/core/events/tracking';
import { useToast } from '@/ui/feedback/toast';
import { changeFavorite, useFavoriteSlugs } from './favorites';

const FAILURE = 'Unable to update Favorites at this time. Please try again later.';

/** The brands that the member has given a heart. `save` and `remove` never reject. */
export function useFavoriteBrands() {
  const brandSlugs = useFavoriteSlugs();
  const { log } = useTracking();
  const { showToast } = useToast();

  // A card's heart follows `isFavorite` in an effect.
  return useMemo(() => {
    const change = async (slug: string, isFavorite: boolean) => {
      const outcome = await changeFavorite(slug, isFavorite);
      if (outcome.status === 'failed') showToast(FAILURE, { bottomOffset: 120 });
      return outcome;
    };
    return {
      brandSlugs,
      isFavorite: (slug: string) => brandSlugs.includes(slug),
      async save(slug: string, locationId?: number) {
        const outcome = await change(slug, true);
        // Logging waits for the server's answer, since the count comes from it. That count is
        // undefined if the reply held no list.
        if (outcome.status !== 'saved') return;
        log('favorite_location', {
          project_location_id: locationId,
          favorites_count: outcome.count,
        });
      },
      async remove(slug: string) {
        await change(slug, false);
      },
    };
  }, [brandSlugs, log, showToast]);
}
