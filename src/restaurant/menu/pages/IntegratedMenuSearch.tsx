/*
 * Searches a location's menus while the member types and lists what was found. The field sets
 * `searchQuery` at once, the results follow after a pause in typing, and they go to the list
 * together with a selection of this page's own. When there is nothing to list, the page shows a
 * failure, a note that nothing was found, or an invitation to search.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadPart } from '@/ui/feedback/LoadPart';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { focusWhenSettled } from '@/ui/fields/focusWhenSettled';
import { SearchIcon } from '@/ui/icons/things';
import { spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { LocationMenuList } from '../list/LocationMenuList';
import { useMenuSelection } from '../list/menuSelection';
import type { MenuPageProps } from '../menuPages';
import { useLocationMenuSearch } from '../menuQueries';
import { useRuleColor } from '../useRuleColor';

export function IntegratedMenuSearch({ locationId }: MenuPageProps) {
  const { tileColor } = useTheme();
  const borderColor = useRuleColor();
  const search = useLocationMenuSearch(locationId);
  // The empty list is for drawing only; the hint below reads `search.data`, where undefined still
  // means that no search has answered.
  const { data = [], isLoading, searchQuery, setSearchQuery } = search;
  const selection = useMenuSelection();
  const { selectedMenu, onMenuIndexChange } = selection;
  // Words found on two menus give three entries, as "All" is added. With index 2 selected and new
  // words found on one menu, 2 >= 1 and the selection is gone. An empty result leaves the index
  // alone, as there is no menu to go to.
  const isGone = data.length > 0 && selectedMenu.menuIndex >= data.length;
  // The new words were found on fewer menus.
  useEffect(() => {
    // Index 0 exists whenever `isGone` is true, so the reset makes it false and cannot loop.
    if (isGone) onMenuIndexChange(0);
  }, [isGone, onMenuIndexChange]);
  const field = useRef<FieldHandle>(null);
  // The arrow returns what `focusWhenSettled` returns, which React takes as the effect's cleanup;
  // braces without a `return` would lose it.
  useEffect(() => focusWhenSettled(() => field.current?.focus()), []);

  return (
    <>
      <View style={[styles.top, { backgroundColor: tileColor, borderColor }]}>
        <FormTextField
          ref={field}
          value={searchQuery}
          onChangeValue={setSearchQuery}
          placeholder="Search..."
          accessibilityLabel="Search the menu"
          icon={SearchIcon}
          autoCorrect={false}
          returnKeyType="search"
          clearButtonMode="always"
          style={styles.field}
        />
      </View>
      <LocationMenuList
        data={data}
        selection={selection}
        isLoading={isLoading}
        showStickyCategories={false}
        emptyView={
          search.firstRead?.error ? (
            <LoadPart name="The results" query={search.firstRead} style={styles.failure} />
          ) : (
            <Hint text={search.data ? 'Nothing found on the menu' : 'Search all menus'} />
          )
        }
      />
    </>
  );
}

const Hint = ({ text }: { text: string }) => (
  <View style={styles.hint}>
    <SearchIcon width={44} height={44} fill="#767676" />
    <Label center color="secondaryTextColor" style={styles.words}>
      {text}
    </Label>
  </View>
);

const styles = StyleSheet.create({
  top: { padding: spacing.screenPadding, paddingTop: 0, borderBottomWidth: 1 },
  field: { height: 56 },
  failure: { marginTop: 40, marginHorizontal: spacing.screenPadding },
  hint: { alignItems: 'center', gap: spacing.screenPadding, marginTop: 100 },
  words: { width: '60%', lineHeight: 24 },
});
