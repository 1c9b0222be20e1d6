import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { selectPosition } from '@/domain/selectors';
import { prefetchMarketingGuide } from '@/explore/query/marketingGuideQuery';
import { getDeltaForMiles } from '@/locations/map/mapRegions';
import { featureOverrideSelector, findFlag } from '@/store/features';
import { store } from '@/store/store';
import { navigateToApp, navigateToRestaurant, navigateToTab } from './appRoutes';
import { firstValue } from './deepPath';
import { getExploreFilter, parsePriceParam, parseRatingParam } from './exploreFilter';
import type { ArrivedLink, LinkedApp } from './linkedApp';
import { awaitHeartbeat, lacksCatalog } from './linkWaits';
import { sanitizeNumber } from './sanitizers';

const accountFilters = new Map<string | undefined, 'MY_ACCOUNTS' | 'NEW_ACCOUNTS'>([
  ['my', 'MY_ACCOUNTS'],
  ['new', 'NEW_ACCOUNTS'],
]);

/** Shows one restaurant, or the map with what the link looks for: "/map/brunch?max_distance=5". */
export async function followMapLink({ path, params }: ArrivedLink, app: LinkedApp) {
  const locationId = firstValue(params, 'location');
  if (locationId) {
    const id = sanitizeNumber(locationId);
    if (id !== undefined) prefetchDetailedLocation(id).catch(() => {});
    return navigateToRestaurant({ locationId });
  }

  const filter = firstValue(params, 'filter');
  if (!(await hasMapTab(app))) {
    navigateToApp('Home');
    return app.openModal('Map', { filter: accountFilters.get(filter) });
  }

  const tag = firstValue(params, 'tag') ?? path.split('/')[2];
  // A link that starts the app may come before its first catalog, which knows the tags.
  if (tag && lacksCatalog() && !getExploreFilter(filter, tag))
    await awaitHeartbeat({ forceStale: true });
  const searchConfig: SearchConfig = {
    ...getExploreFilter(filter, tag),
    ...parseRatingParam(firstValue(params, 'rating')),
    ...parsePriceParam(firstValue(params, 'price')),
  };
  if (searchConfig.guide) prefetchMarketingGuide(searchConfig.guide.id);
  const initialRegion = regionAroundMember(sanitizeNumber(firstValue(params, 'max_distance')));
  navigateToTab('Explore', { searchConfig, initialRegion, resetMapCenter: false });
}

/** A link that starts the app may come before the member's first flags. */
async function hasMapTab({ features }: LinkedApp): Promise<boolean> {
  if (!features.mapExplore.active) return false;
  if (store.getState().wallet.lastUpdatedAt === 0) await awaitHeartbeat();
  return findFlag(featureOverrideSelector(store.getState()), 'enable_explore_map').active;
}

function regionAroundMember(miles: number | undefined): Region | undefined {
  const center = selectPosition(store.getState());
  if (!center || !miles || miles < 0) return undefined;
  const { latitude, longitude } = center;
  return { latitude, longitude, ...getDeltaForMiles(miles, latitude) };
}
