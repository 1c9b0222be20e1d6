/*
 * Builds a row of equal buttons from whatever the restaurant supports, and draws nothing in it for
 * the rest. A chosen location decides what is offered and where directions lead; without one the
 * brand decides the offer and its closest location is the destination. The presses go to the
 * modals and directions that the neighbouring hooks provide.
 */
import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useClosestLocation, useLocationProximity } from '@/domain/position/proximityHooks';
import { Button } from '@/ui/buttons/Button';
import { PriorityTable, TableIcon } from '@/ui/icons/food';
import { DirectionsIcon } from '@/ui/icons/places';
import { BookIcon } from '@/ui/icons/things';
import { type Theme, useTheme } from '@/ui/theme';
import { BaseText } from '@/ui/typography';
import { type Restaurant, useBrandActions } from './useBrandActions';
import { useDirections } from './useDirections';

/**
 * Maps each theme key to itself if its value is a string and to never otherwise; indexing by all
 * keys then drops the nevers. So a separator colour can't name a theme entry that isn't a string.
 */
type ThemeColor = { [Name in keyof Theme]: Theme[Name] extends string ? Name : never }[keyof Theme];

type BrandActionBarProps = Restaurant & {
  style?: StyleProp<ViewStyle>;
  separatorColor?: ThemeColor;
};

/** Reservations, menu and directions, as far as the restaurant has them. */
export function BrandActionBar({
  style,
  separatorColor = 'separatorColor',
  ...restaurant
}: BrandActionBarProps) {
  const { brand, location } = restaurant;
  const theme = useTheme();
  const { openReservationModal, openMenuModal } = useBrandActions(restaurant);
  const directToLocation = useDirections();
  // A hook has to run on each render, so a known location is handled by passing undefined, not by
  // skipping the call.
  const closest = useClosestLocation(location ? undefined : brand?.locations);
  const target = location ?? closest;
  const distance = useLocationProximity(target)?.value;

  const offered = location ?? brand;
  // Priority is read from the brand even when a location decides whether reservations are offered
  // at all. It changes the label and icon, not the action.
  const hasPriority = brand?.priorityReservationsSupported;
  const icon = { width: 18, height: 18, fill: theme.accentColor };
  // Entries that don't apply are falsy and get filtered out, so the count below is that of the
  // buttons on screen. The labels serve as keys and must stay distinct.
  const actions = [
    offered?.reservationsSupported && {
      label: hasPriority ? 'Priority Tables' : 'Reservations',
      icon: hasPriority ? <PriorityTable {...icon} /> : <TableIcon {...icon} />,
      onPress: () => openReservationModal(),
    },
    offered?.menuSupported && {
      label: 'Menu',
      icon: <BookIcon {...icon} />,
      onPress: () => openMenuModal(),
    },
    brand &&
      target && {
        label: 'Directions',
        icon: <DirectionsIcon {...icon} distance={distance} />,
        onPress: () => directToLocation(target),
      },
  ].filter((action) => !!action);
  // Three buttons leave little width for each, so the icon moves above a smaller label. One or two
  // keep them side by side.
  const isStacked = actions.length === 3;
  // The buttons paint their own background, so a background given to the bar has to be handed on
  // to them. Flattening finds it in nested style arrays too.
  const color = String(StyleSheet.flatten(style)?.backgroundColor ?? theme.tileColor);

  return (
    <View style={[styles.bar, style]}>
      {actions.map(({ label, icon, onPress }, index) => (
        <Fragment key={label}>
          {index > 0 && <View style={{ width: 2, backgroundColor: theme[separatorColor] }} />}
          <Button
            color={color}
            textStyle={{ color: theme.fontColor }}
            loadingAnimationType="Pulse"
            onPress={onPress}
            style={styles.button}
          >
            <View style={isStacked ? styles.stacked : styles.inLine}>
              {icon}
              <BaseText numberOfLines={1} style={{ fontSize: isStacked ? 12 : 14 }}>
                {label}
              </BaseText>
            </View>
          </Button>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', overflow: 'hidden' },
  button: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    paddingVertical: 12,
    borderRadius: 0,
    outlineOffset: -2,
  },
  stacked: { alignItems: 'center', gap: 6 },
  inLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
