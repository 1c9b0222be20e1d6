/*
 * Shows a location's web menus as a scrolling list of buttons. A tap hands the link's address to
 * setUri and then asks for the next page. The unmount callback clears both the address and the
 * location, so the shared page state keeps neither.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useUnmountCallback } from '@/core/hooks/useUnmountCallback';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { BookIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { hasMenuLinks, type MenuPageProps } from '../menuPages';

/** The menus that a restaurant keeps on the web. */
export function MenuLinkSelector({ location, setLocation, setUri, goToNext }: MenuPageProps) {
  const { backgroundColor } = useTheme();
  // Both values belong to the props' owner and would otherwise outlive this page.
  useUnmountCallback(() => {
    setUri(undefined);
    setLocation(undefined);
  });
  // The address is set first, so it has been handed over when the page change is asked for.
  function open(url: string) {
    setUri(url);
    goToNext();
  }

  // Without menu links the scroll view stays empty. The key joins type and address because two
  // menus may have the same type.
  return (
    <ScrollView style={{ backgroundColor }} contentContainerStyle={styles.links}>
      {hasMenuLinks(location) &&
        location.links.menus.map(({ type, url }) => (
          <LinkButton key={`${type} ${url}`} label={type} onPress={() => open(url)} />
        ))}
    </ScrollView>
  );
}

/**
 * Only the light theme draws a border around the tile.
 */
function LinkButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { type, tileColor, borderColor, accentColor, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: tileColor },
        type === 'light' && { borderWidth: 1, borderColor },
      ]}
    >
      <BookIcon width={24} height={24} fill={accentColor} />
      <Heading numberOfLines={2} style={styles.label}>
        {label}
      </Heading>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  links: { gap: 10, padding: spacing.screenPadding },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 70,
    paddingHorizontal: 20,
    borderRadius: 12,
  },
  label: { flex: 1 },
});
