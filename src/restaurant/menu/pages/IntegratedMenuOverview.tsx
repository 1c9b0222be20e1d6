/*
 * Shows a location's menus inside the app, and supplies the header for that page. The page reads
 * the menus, holds the selection and passes both to the list. When the list asks for the picker,
 * the page opens it with the same menus and with the list's `onSelect`. The header knows nothing
 * of the data and works through its callbacks alone.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/ui/buttons/IconButton';
import { ExternalLinkIcon } from '@/ui/icons/arrows';
import { SearchIcon } from '@/ui/icons/things';
import { ModalHeader } from '@/ui/modals/Modal';
import { useTheme } from '@/ui/theme';
import { LocationMenuList } from '../list/LocationMenuList';
import { useMenuSelection } from '../list/menuSelection';
import type { MenuPageProps } from '../menuPages';
import { useLocationMenuSuspense } from '../menuQueries';

export function IntegratedMenuOverview({ locationId, goToPage }: MenuPageProps) {
  // Suspends until the menus are there and throws when they fail, so `data` is a list from here
  // on, and an empty one without a location.
  const { data } = useLocationMenuSuspense(locationId);
  // Its operations keep their identity between renders, so a callback that the picker still holds
  // goes on working.
  const selection = useMenuSelection();
  return (
    <LocationMenuList
      data={data}
      selection={selection}
      onMenuSelectPress={(onSelect) => goToPage('MenuSelector', { menu: data, onSelect })}
    />
  );
}

type OverviewHeaderProps = {
  title: string;
  onClose: () => void;
  onSearch: () => void;
  /** Absent when the menu has no single address on the web. */
  onExternalLinkPress?: () => void;
};

/**
 * Leaving goes through the back button, which calls `onClose`; the header's own close button is
 * hidden.
 */
export function IntegratedMenuOverviewHeader({
  title,
  onClose,
  onSearch,
  onExternalLinkPress,
}: OverviewHeaderProps) {
  const { fontColor } = useTheme();
  const buttons = (
    <View style={styles.buttons}>
      <IconButton
        size={30}
        accessibilityLabel="Search"
        accessibilityHint="Search"
        onPress={onSearch}
      >
        <SearchIcon fill={fontColor} />
      </IconButton>
      {onExternalLinkPress && (
        <IconButton
          size={30}
          accessibilityLabel="Open context menu"
          accessibilityHint="Open context menu"
          onPress={onExternalLinkPress}
        >
          <ExternalLinkIcon width={20} height={20} fill={fontColor} />
        </IconButton>
      )}
    </View>
  );
  return (
    <ModalHeader
      portalize={false}
      title={title}
      titleTextStyle={styles.title}
      showBackButton
      onBack={onClose}
      hideCloseButton
      rightContent={buttons}
    />
  );
}

const styles = StyleSheet.create({
  title: { paddingRight: 12, fontSize: 22 },
  // They must not make the bar taller than that of the other pages.
  buttons: { flexDirection: 'row', gap: 10, marginVertical: -4 },
});
