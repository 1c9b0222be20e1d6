/*
 * Lists every menu with its categories as buttons, reports the pressed one through `onSelect` and
 * goes back. A choice is a pair of positions, the menu's in `menu` and the category's in that
 * menu, so whoever receives it must hold the same menus in the same order.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/Touchable';
import { spacing } from '@/ui/theme';
import { CardTitle, Label } from '@/ui/typography';
import type { SelectedMenu } from '../list/menuSelection';
import type { MenuPageProps, MenuPages } from '../menuPages';

/** The table of contents of all menus. */
export function IntegratedMenuSelector({
  menu,
  onSelect,
  goBack,
}: MenuPageProps & MenuPages['MenuSelector']) {
  // Choosing the place that is already selected is reported as well, and the page leaves in the
  // same way.
  function choose(chosen: SelectedMenu) {
    onSelect(chosen);
    // The choice is reported first and leaving waits for the next frame, so the update it causes
    // does not fall together with the change of page.
    requestAnimationFrame(() => goBack());
  }

  return (
    <ScrollView contentContainerStyle={styles.menus}>
      {menu.map(({ title, categories }, menuIndex) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: menus have no ids, and titles repeat.
        <View key={menuIndex} style={styles.menu}>
          <CardTitle accessibilityRole="header">{title}</CardTitle>
          <View role="list" accessibilityLabel={`Categories for ${title}`}>
            {categories.map((category, categoryIndex) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: nor have categories.
              <View key={categoryIndex} role="listitem">
                <Touchable
                  accessibilityRole="button"
                  accessibilityLabel={category.title}
                  onPress={() => choose({ menuIndex, categoryIndex })}
                  style={styles.category}
                >
                  <Label>{category.title}</Label>
                </Touchable>
              </View>
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Two neighbouring categories put 12.5 + 12.5 = 25 between their labels, all of it pressable.
 */
const styles = StyleSheet.create({
  menus: { paddingTop: 20, paddingHorizontal: spacing.screenPadding, paddingBottom: 80 },
  menu: { gap: 8, paddingBottom: 25 },
  // The room between two categories belongs to their buttons: a browser knows no `hitSlop`.
  category: { paddingVertical: 12.5 },
});
