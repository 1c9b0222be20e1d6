import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useCatalogDownload } from '@/domain/catalog/useCatalogDownload';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { getBrandsTimestamp } from '@/domain/storeHooks';
import type { TabRoutes } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import type { Tag } from '@/store/records/catalog';
import { LoadState } from '@/ui/feedback/LoadState';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { BackIcon } from '@/ui/icons/arrows';
import { SearchIcon } from '@/ui/icons/things';
import { StatusBar } from '@/ui/StatusBar';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { SearchResults } from './SearchResults';
import { SuggestedSearches } from './SuggestedSearches';
import { locationNamed, tagNamed } from './searchChoices';
import { useSearchActions } from './useSearchActions';
import { useSearchSources } from './useSearchSources';

/** The search for restaurants, tags and places, over the whole screen. */
export function ExploreSearchModal() {
  const navigation = useNavigation();
  const { params = {} } = useRoute<RouteProp<TabRoutes, 'ExploreSearch'>>();
  const { tileColor, fontColor } = useTheme();
  const { aiSearch, suggestedSearches } = useFeature();
  const { log } = useTracking();
  const [config, setConfig] = useState<SearchConfig>(params.searchConfig ?? {});
  const [text, setText] = useState(config.remoteQueryString ?? '');
  const { searchWithQuery, searchSoon, ...found } = useSearchSources(config);
  const hasCatalog = getBrandsTimestamp() > 0;
  const download = useCatalogDownload();
  const suggests = suggestedSearches.active && !found.searchQuery && !found.loading;
  const actions = useSearchActions(config, params);

  const field = useRef<FieldHandle>(null);
  useFocusEffect(useCallback(() => field.current?.focus(), []));

  function applyTag(tag: Tag) {
    actions.setTagFilter(tag);
    searchWithQuery('');
  }

  function onSubmitEditing() {
    const wanted = text.trim();
    if (!wanted) return Keyboard.dismiss();
    const { withinMaxDistance, beyondMaxDistance } = found.brandLocationResults;
    const location = locationNamed(wanted, [...withinMaxDistance, ...beyondMaxDistance]);
    const tag = tagNamed(wanted, found.tagResults);
    if (location) actions.openLocation(location);
    else if (tag) applyTag(tag);
    else actions.onPressSmartSearch(wanted, 'keyboard_submit');
  }

  function clear() {
    searchWithQuery('');
    setConfig({ region: config.region });
    params.clearSearch?.();
  }

  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      <StatusBarSpacer />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close search"
        onPress={() => navigation.goBack()}
        style={styles.header}
      >
        <BackIcon fill={fontColor} />
        <SectionTitle>Search</SectionTitle>
      </Touchable>
      <ScrollView
        testID="search-overlay"
        keyboardDismissMode={closeOnDrag}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <FormTextField
          ref={field}
          testID="searchField"
          accessibilityLabel="Search"
          icon={SearchIcon}
          placeholder="Search..."
          autoCorrect={false}
          returnKeyType="search"
          clearButtonMode="always"
          value={text}
          onChangeValue={(typed) => {
            setText(typed);
            searchSoon(typed);
          }}
          onTextClear={clear}
          onFocus={() => log('click_search_locations')}
          onSubmitEditing={onSubmitEditing}
          containerStyle={styles.fieldPlace}
          style={styles.field}
        />
        {!hasCatalog && <LoadState query={download} />}
        {hasCatalog && suggests && <SuggestedSearches onSelect={actions.onPressSmartSearch} />}
        {hasCatalog && !suggests && (
          <SearchResults
            {...found}
            smartSearchActive={aiSearch.active}
            onLocationBrandPress={actions.openLocation}
            onLocationPress={actions.onPressSearchResult}
            onTagPress={applyTag}
            onSmartSearchPress={actions.onPressSmartSearch}
          />
        )}
      </ScrollView>
    </View>
  );
}

/** Takes the status bar back from a banner of the map, which would keep its letters white. */
export function StatusBarSpacer() {
  const { insets, tileColor, statusBarStyle } = useTheme();
  return (
    <View style={{ height: insets.top, backgroundColor: tileColor }}>
      <StatusBar barStyle={statusBarStyle} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 50,
    paddingHorizontal: spacing.screenPadding,
    outlineOffset: -4,
  },
  content: { paddingTop: 4, paddingHorizontal: spacing.screenPadding, paddingBottom: 240 },
  fieldPlace: { marginBottom: 12 },
  field: { height: 54 },
});
