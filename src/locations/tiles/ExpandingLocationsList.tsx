/*
 * Draws the locations it is given, followed by a button that asks for more or for fewer. It keeps
 * no count: a press reports the wanted number, and the list changes only once the caller passes
 * other locations. The tiles are memoized and get one unchanging press function, so growing the
 * list needn't draw the earlier tiles again.
 */
import { Fragment, memo, type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';
import type { Location } from '@/domain/entities';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { LocationTile } from './LocationTile';

/**
 * These are plain booleans that are spread onto each tile, so the memo comparison holds from one
 * render to the next.
 */
type TileOptions = { disabled?: boolean; showDirections?: boolean; showChevron?: boolean };

type ExpandingLocationsListProps = TileOptions & {
  /** Those to show now. */
  locations: Location[];
  /** How many there are in all. */
  totalLocationLength: number;
  /** The most that one press adds; all of them without it. */
  incrementCount?: number;
  /** Told how many to show from now on. */
  setLocationCount: (count: number) => void;
  onLocationPress: (location: Location) => void;
  itemSeparator?: ReactNode;
};

/**
 * Collapsing asks for this many, and a complete list no longer than this has no button.
 */
const COLLAPSED = 3;

/** Restaurants, a few at first. How many it shows is up to its caller. */
export function ExpandingLocationsList({
  locations,
  totalLocationLength,
  incrementCount = Number.POSITIVE_INFINITY,
  setLocationCount,
  onLocationPress,
  itemSeparator,
  ...options
}: ExpandingLocationsListProps) {
  // The callback keeps its identity while the ref follows the newest action. Passing
  // onLocationPress straight on would defeat the memo whenever the caller writes it inline.
  const latest = useLatest(onLocationPress);
  const press = useCallback((location: Location) => latest.current(location), [latest]);
  if (locations.length === 0) return null;

  const remaining = totalLocationLength - locations.length;
  // With 20 in all, 3 shown and an increment of 10, 17 remain and the step is 10, so the press
  // asks for 13. The next step is the 7 that are left. Without an increment the minimum is all
  // that remain.
  const step = Math.min(remaining, incrementCount);
  return (
    <View style={styles.list}>
      {locations.map((location, index) => (
        <Fragment key={location.id}>
          {index > 0 && itemSeparator}
          <ListedLocation location={location} onPress={press} {...options} />
        </Fragment>
      ))}
      {remaining > 0 ? (
        <Expander
          toggleLabel={`Show ${step} More`}
          isExpanded={false}
          toggleExpanded={() => setLocationCount(locations.length + step)}
        />
      ) : locations.length > COLLAPSED ? (
        <Expander
          toggleLabel="Collapse"
          isExpanded
          toggleExpanded={() => setLocationCount(COLLAPSED)}
        />
      ) : (
        <View style={styles.end} />
      )}
    </View>
  );
}

type ListedLocationProps = TileOptions & {
  location: Location;
  onPress: (location: Location) => void;
};

/** A longer list leaves the tiles that it had as they are. */
const ListedLocation = memo(({ location, onPress, ...options }: ListedLocationProps) => (
  <LocationTile
    testID="locationTile"
    location={location}
    onPress={() => onPress(location)}
    {...options}
  />
));

type ExpanderProps = { toggleLabel: string; isExpanded: boolean; toggleExpanded: () => void };

/**
 * The arrow points right while there is more to show, and is turned by 90 degrees to point down
 * once all are shown.
 */
export function Expander({ toggleLabel, isExpanded, toggleExpanded }: ExpanderProps) {
  const { fontColor } = useTheme();
  return (
    <Touchable accessibilityRole="button" onPress={toggleExpanded} style={styles.expander}>
      <View style={isExpanded && styles.turned}>
        <ChevronRightIcon height={14} fill={fontColor} />
      </View>
      <Label center ml={8}>
        {toggleLabel}
      </Label>
    </Touchable>
  );
}

/**
 * The end piece keeps some space below the last tile when there is no button to do so.
 */
const styles = StyleSheet.create({
  list: { width: '100%' },
  end: { height: 14 },
  expander: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    marginTop: 10,
    paddingVertical: 14,
  },
  turned: { transform: [{ rotate: '90deg' }] },
});
