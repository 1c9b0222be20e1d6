import { memo, useMemo, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import { LocationMap } from '@/locations/map/Map';
import { Concealable } from '@/ui/Concealable';
import { SCREEN_HEIGHT } from '@/ui/theme';
import { shiftRegionByPercentage } from './menu/location/useMapRegion';
import type { OrderScreenProps } from './order/orderPages';
import type { CurrentOrder } from './order/useOnlineOrdering';

/** The brand's ordering locations, or the order's own alone. */
export function useMapLocations({ brand, location }: CurrentOrder, isFocused: boolean) {
  const focused = isFocused ? location : undefined;
  return useMemo(() => (focused ? [focused] : (brand?.orderLocations ?? [])), [focused, brand]);
}

type OrderMapProps = Pick<OrderScreenProps, 'mapRef' | 'sheetRef'> &
  Pick<CurrentOrder, 'isDelivery' | 'setLocation'> & {
    locations: Location[];
    selectedId?: number;
    initialRegion: Region;
    onRegionChange: (region: Region) => void;
    disabled: boolean;
    /** A touch on the map leaves the order its location. */
    keepsSelection: boolean;
    /** Its middle then shows above the sheet. */
    isRaised: boolean;
  };

const RAISE = 0.28 * SCREEN_HEIGHT;

/** The map behind the order's sheet. A change of the basket doesn't draw it again. */
export const OrderMap = memo(function OrderMap(props: OrderMapProps) {
  const { sheetRef, setLocation, disabled, isDelivery, isRaised } = props;
  const [start] = useState(() => shiftRegionByPercentage(props.initialRegion, { y: 0.2 }));
  const motion = useAnimatedStyle(() => ({
    opacity: withTiming(disabled && isDelivery ? 0 : 1),
    transform: [{ translateY: withTiming(isRaised ? -RAISE : 0) }],
  }));

  function touch() {
    Keyboard.dismiss();
    sheetRef.current?.snapToIndex(0);
    if (!props.keepsSelection) setLocation(undefined);
  }

  function select(location: Location | undefined) {
    if (!location) return;
    setLocation(location);
    sheetRef.current?.snapToIndex(0);
  }

  return (
    <Animated.View style={[StyleSheet.absoluteFill, motion]}>
      <Concealable hidden={disabled} style={styles.fill}>
        <LocationMap
          mapRef={props.mapRef}
          locations={props.locations}
          selectedLocation={props.selectedId}
          initialRegion={start}
          disabled={disabled}
          showsUserLocation
          onRegionChange={props.onRegionChange}
          onTouchStart={touch}
          onTapMarker={select}
          onTapCluster={([first]) => select(first)}
        />
      </Concealable>
    </Animated.View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
