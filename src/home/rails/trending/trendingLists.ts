import type { EntityTag, Location } from '@/domain/entities';
import type { DistanceTable } from '@/domain/position/distanceTable';
import { byKeys, firstOfEachBrand, type SortKey } from '@/home/feed/carouselRules';

export type TrendingTabType = 'trending' | 'award_winning' | 'recent';

export type TrendingTab = { type: TrendingTabType; label: string; locations: Location[] };

export const TRENDING_ROWS = 5;

const bears = (tags: EntityTag[], wanted: string) => tags.some(({ slug }) => slug === wanted);

/** The three tabs, each with its best few locations, the best first. */
export function trendingTabs(all: Location[], distances?: DistanceTable): TrendingTab[] {
  const distance: SortKey = (location) => distances?.(location)?.value;
  const band: SortKey = (location) => distances?.(location)?.chunkedValue;
  const reviews: SortKey = ({ reviewCount }) => -reviewCount;

  const awarded = all.filter(
    ({ tags, brandTags }) => bears(tags, 'award_winning') || bears(brandTags, 'award_winning'),
  );
  const highlyRated = () => all.filter(({ rating }) => rating >= 4);
  const honoured =
    awarded.length > 0
      ? { label: 'Award Winning', locations: best(awarded, [distance]) }
      : {
          label: 'Highly Rated',
          locations: best(highlyRated(), [band, ({ rating }) => -rating, reviews, distance]),
        };
  const recent = all.filter(({ tags }) => bears(tags, 'newly_added'));

  return [
    {
      type: 'trending',
      label: 'Trending',
      locations: best(all, [band, ({ ranking }) => ranking, reviews]),
    },
    { type: 'award_winning', ...honoured },
    { type: 'recent', label: 'Newly Added', locations: best(recent, [distance]) },
  ];
}

/** What a stable sort would begin with, one location for each brand. The rest is never sorted. */
function best(locations: Location[], keys: SortKey[]): Location[] {
  const compare = byKeys(keys);
  let kept: Location[] = [];
  for (const location of locations) {
    const last = kept[TRENDING_ROWS - 1];
    if (last && compare(last, location) <= 0) continue;
    kept = firstOfEachBrand([...kept, location].sort(compare)).slice(0, TRENDING_ROWS);
  }
  return kept;
}
