import { type ComponentType, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationRef } from '@/core/navigation';
import { useAllLocationsNearUser } from '@/domain/position/proximityHooks';
import type { SearchConfig } from '@/domain/search/searchConfig';
import { useFeature } from '@/store/features';
import type { IconProps } from '@/ui/icons/drawing';
import { TableOutlineIcon, TakeoutGlobalIcon } from '@/ui/icons/food';
import { DeliveryIcon } from '@/ui/icons/places';
import { SearchIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { SubText } from '@/ui/typography';

const MILES = 30;

const search = () => NavigationRef.current?.navigate('Explore', { focusSearch: true });

const explore = (searchConfig: SearchConfig) => () =>
  NavigationRef.current?.navigate('Explore', { searchConfig, resetMapCenter: false });

/** Shortcuts to the map. They show only where a restaurant nearby takes orders. */
export function DiscoveryGlobalActions() {
  const { delivery } = useFeature();
  const nearby = useAllLocationsNearUser({ miles: MILES });
  const ordering = useMemo(
    () => nearby.filter(({ integratedOrderingSupported }) => integratedOrderingSupported),
    [nearby],
  );
  if (ordering.length === 0) return null;

  const delivers = delivery.active && ordering.some(({ deliverySupported }) => deliverySupported);
  return (
    <View style={styles.row}>
      <GlobalActionButton label="Search" icon={SearchIcon} onPress={search} />
      <GlobalActionButton
        label="Delivery"
        icon={DeliveryIcon}
        disableAction={!delivers}
        onPress={explore({ hasDelivery: true })}
      />
      <GlobalActionButton
        label="Takeout"
        icon={TakeoutGlobalIcon}
        onPress={explore({ hasTakeout: true })}
      />
      <GlobalActionButton
        label="Reserve"
        icon={TableOutlineIcon}
        onPress={explore({ hasReservations: true })}
      />
    </View>
  );
}

type ActionProps = {
  label: string;
  icon: ComponentType<IconProps>;
  /** Leaves the button out. */
  disableAction?: boolean;
  onPress: () => void;
};

function GlobalActionButton({ label, icon: Icon, disableAction, onPress }: ActionProps) {
  const { tileColor, borderColor, fontColor } = useTheme();
  if (disableAction) return null;
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.action}>
      <View style={[styles.pill, { backgroundColor: tileColor, borderColor }]}>
        <Icon width={16} height={16} fill={fontColor} />
      </View>
      <SubText center>{label}</SubText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: 16, paddingHorizontal: spacing.screenPadding },
  action: { flex: 1, gap: 8 },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderWidth: 1,
    borderRadius: 22,
  },
});
