import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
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
  const { data = [], isLoading, searchQuery, setSearchQuery } = useLocationMenuSearch(locationId);
  const selection = useMenuSelection();
  const field = useRef<FieldHandle>(null);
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
        emptyView={<Invitation />}
      />
    </>
  );
}

const Invitation = () => (
  <View style={styles.invitation}>
    <SearchIcon width={44} height={44} fill="#767676" />
    <Label center color="secondaryTextColor" style={styles.words}>
      Search all menus
    </Label>
  </View>
);

const styles = StyleSheet.create({
  top: { padding: spacing.screenPadding, paddingTop: 0, borderBottomWidth: 1 },
  field: { height: 56 },
  invitation: { alignItems: 'center', gap: spacing.screenPadding, marginTop: 100 },
  words: { width: '60%', lineHeight: 24 },
});
