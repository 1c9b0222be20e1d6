/*
 * Shows the titles of a restaurant's menus as a row of pills and scrolls the selected one to the
 * start of the row. The parent owns the selection: a press only reports an index through
 * `onMenuIndexChange`, and the row moves once the new `menuIndex` comes back as a prop. With
 * `onListViewPress` a button is laid over the left end of the row, and the pills then begin
 * further to the right.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButtons, type FilterButtonsRef } from '@/ui/fields/FilterButtons';
import { MenuListViewIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import type { LocationMenu } from '../locationMenu';
import { useRuleColor } from '../useRuleColor';

type MenuPillsProps = {
  menus: LocationMenu[];
  menuIndex: number;
  onMenuIndexChange: (menuIndex: number) => void;
  /** With it the row begins with a button. */
  onListViewPress?: () => void;
};

/** A restaurant's menus in a row, of which one is shown. */
export function MenuPills({
  menus,
  menuIndex,
  onMenuIndexChange,
  onListViewPress,
}: MenuPillsProps) {
  const { tileColor, tileAccent, fontColor } = useTheme();
  const borderColor = useRuleColor();
  const row = useRef<FilterButtonsRef>(null);
  // Serves both as the row's left padding and as the scroll's offset, so a pill that was scrolled
  // to rests where the first one begins, clear of the button. The two uses must stay equal.
  const start = onListViewPress ? BESIDE_BUTTON : spacing.screenPadding;
  // Undefined when there are no menus or the index lies past the last one; then no pill is marked
  // and the effect does not scroll.
  const selected = menus[menuIndex];

  useEffect(() => {
    if (!selected) return;
    const frame = requestAnimationFrame(() =>
      row.current?.scrollToIndex({ index: menuIndex, viewOffset: start, animated: true }),
    );
    // When the choice changes again before the frame comes, only the later scroll runs.
    return () => cancelAnimationFrame(frame);
  }, [selected, menuIndex, start]);

  return (
    <View>
      {onListViewPress && (
        <View style={[styles.backing, { backgroundColor: tileColor }]}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="List View"
            hitSlop={spacing.screenPadding}
            onPress={onListViewPress}
            style={[styles.listView, { borderColor }]}
          >
            <MenuListViewIcon width={16} height={24} fill={fontColor} />
          </Touchable>
        </View>
      )}
      <FilterButtons
        ref={row}
        aria-label="Menus"
        filters={menus.map(({ title }) => ({ label: title, type: title }))}
        value={selected?.title}
        onPress={(_, index) => onMenuIndexChange(index)}
        keyboardShouldPersistTaps="handled"
        filterStyle={{ backgroundColor: tileAccent, borderColor }}
        contentContainerStyle={{ paddingLeft: start }}
      />
    </View>
  );
}

/**
 * The button is 38 wide and begins after the screen padding, so 14 remain between it and the first
 * pill.
 */
const BESIDE_BUTTON = spacing.screenPadding + 52;

const styles = StyleSheet.create({
  backing: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    zIndex: 1,
    justifyContent: 'center',
    paddingLeft: spacing.screenPadding,
    paddingRight: spacing.tiny,
  },
  listView: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderWidth: 1,
    borderRadius: 10,
  },
});
