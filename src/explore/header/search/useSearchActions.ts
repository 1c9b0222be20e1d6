import { Keyboard } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Location } from '@/domain/entities';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { prefetchMarketingGuide } from '@/explore/query/marketingGuideQuery';
import type { AddressSuggestion } from '@/ordering/address/addressSearch';
import type { ExploreSearchParams } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import type { Tag } from '@/store/records/catalog';
import {
  everywhere,
  isGuide,
  smartSearch,
  widened,
  withoutSearchText,
  withTag,
} from './searchChoices';
import { useUserHasSearched } from './userHasSearched';

/** Where a choice leads: to a restaurant's page, or to the map with a new search. */
export function useSearchActions(
  config: SearchConfig,
  { setSearchConfig, mapRef }: ExploreSearchParams,
) {
  const navigation = useNavigation();
  const { log } = useTracking();
  const { aiSearch } = useFeature();
  const [, setHasSearched] = useUserHasSearched();

  function showOnMap(search: SearchConfig) {
    // Out of the tabs' history, or the phone's "back" would lead from the map to this search again.
    if (navigation.canGoBack()) navigation.goBack();
    navigation.navigate('Explore');
    setHasSearched(true);
    // The map may have come home since this search was opened.
    setSearchConfig?.({ ...search, region: undefined });
  }

  return {
    openLocation({ id, brandSlug, groupId }: Location) {
      Keyboard.dismiss();
      // The page asks again, and tells of a failure.
      prefetchDetailedLocation(id).catch(() => {});
      navigation.navigate('GroupDetail', { locationId: id, brandId: brandSlug, groupId });
    },

    setTagFilter(tag: Tag) {
      log('search_tag_result', { brand_tag_slug: tag.slug });
      if (isGuide(tag)) void prefetchMarketingGuide(tag.id);
      showOnMap(withTag(config, tag));
    },

    onPressSmartSearch(text: string, tapTarget = 'tap_autocomplete') {
      Keyboard.dismiss();
      if (!aiSearch.active) return;
      showOnMap(smartSearch(config, text));
      log('submit_ai_search', { search_text: text, tap_target: tapTarget });
    },

    /** The map shows at once, and moves when the place has been looked up. */
    async onPressSearchResult(address: AddressSuggestion) {
      const withoutText = withoutSearchText(config);
      showOnMap(everywhere(withoutText));
      const found = await address.getRegion();
      if (!found) return;
      log('search_location_result', { latitude: found.latitude, longitude: found.longitude });
      const region = widened(found);
      mapRef?.current?.animateToRegion(region, 160);
      setSearchConfig?.({ ...withoutText, region });
    },
  };
}
