import { memo, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';
import { FilterButtons, type FilterButtonsRef } from '@/ui/fields/FilterButtons';
import { FormTextField } from '@/ui/fields/FormTextField';
import { SearchIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import type { OrderMenu } from '../model/orderMenu';

type MenuChipsProps = {
  /** Those that have something for the query. */
  menus: OrderMenu[];
  currentMenu?: OrderMenu;
  onChooseMenu: (posId: string) => void;
};

type MenuSearchProps = MenuChipsProps & {
  query: string;
  onChangeQuery: (query: string) => void;
  onFocus: () => void;
};

export const MenuSearch = memo(function MenuSearch(props: MenuSearchProps) {
  const { query, onChangeQuery, onFocus, ...chips } = props;
  const { tileAccent } = useTheme();
  return (
    <View style={styles.block}>
      <FormTextField
        accessibilityLabel="Search menu"
        placeholder="Search menu..."
        icon={SearchIcon}
        value={query}
        onChangeValue={onChangeQuery}
        onFocus={() => onFocus()}
        onTextClear={Keyboard.dismiss}
        clearButtonMode="always"
        autoCorrect={false}
        returnKeyType="search"
        containerStyle={styles.fieldPlace}
        style={[styles.field, { backgroundColor: tileAccent }]}
      />
      {chips.menus.length > 1 && <MenuChips {...chips} />}
    </View>
  );
});

function MenuChips({ menus, currentMenu, onChooseMenu }: MenuChipsProps) {
  const row = useRef<FilterButtonsRef>(null);
  const position = useLatest(currentMenu ? menus.indexOf(currentMenu) : 0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function showCurrentSoon() {
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () =>
        row.current?.scrollToIndex({ index: position.current, viewOffset: spacing.screenPadding }),
      500,
    );
  }

  return (
    <FilterButtons
      ref={row}
      filters={menus.map(({ name, posId, isAvailable }) => ({
        label: name,
        type: posId,
        disabled: !isAvailable,
      }))}
      value={currentMenu?.posId}
      onPress={onChooseMenu}
      onLayout={showCurrentSoon}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({
  block: { gap: 14, paddingTop: spacing.screenPadding },
  fieldPlace: { marginHorizontal: spacing.screenPadding },
  field: { height: 54 },
});
