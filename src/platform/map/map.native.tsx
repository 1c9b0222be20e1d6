import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import NativeMap, { Marker as NativeMarker, Polygon as NativePolygon } from 'react-native-maps';
import { taps } from '../display/taps';
import { fromAndroid, toAndroid } from './androidRegion';
import type { MapRegion, MapViewProps, MarkerProps, PolygonProps, Size } from './map.types';
import { createMapHandle, wholeZIndex } from './mapHandle';

const isIOS = Platform.OS === 'ios';
const OFF_SCREEN = { x: -1000, y: -1000 };

const toNative = (region: MapRegion) => (isIOS ? region : toAndroid(region));
const fromNative = (region: MapRegion) => (isIOS ? region : fromAndroid(region));

const isSameRegion = (one: MapRegion, other?: MapRegion) =>
  other !== undefined &&
  (['latitude', 'longitude', 'latitudeDelta', 'longitudeDelta'] as const).every(
    (side) => Math.abs(one[side] - other[side]) < 0.000_001,
  );

export function MapView({ ref, disabled = false, style, children, ...props }: MapViewProps) {
  const view = useRef<NativeMap>(null);
  const [{ handle, connect }] = useState(createMapHandle);
  useImperativeHandle(ref, () => handle, [handle]);
  const [initialRegion] = useState(() => toNative(props.initialRegion));
  const [isReady, setReady] = useState(false);
  const [size, setSize] = useState<Size>();
  /** The latest move, until the map has told of its end. */
  const openMove = useRef<() => void>(undefined);
  const lastTold = useRef<MapRegion>(undefined);

  useEffect(() => {
    const map = view.current;
    if (!map || !isReady || !size?.width || !size.height) return;
    const make = (move: () => void) => {
      openMove.current = move;
      move();
    };
    connect({
      size,
      moveTo: (region, duration) => make(() => map.animateToRegion(toNative(region), duration)),
      fit: ({ topLeft, bottomRight }, edgePadding, animated) =>
        make(() => map.fitToCoordinates([topLeft, bottomRight], { edgePadding, animated })),
      coordinateForPoint: (point) => map.coordinateForPoint(point),
    });
    return () => connect(undefined);
  }, [isReady, size, connect]);

  return (
    <View
      style={[style, disabled && styles.untouchable]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      onStartShouldSetResponder={() => !disabled}
      onTouchStart={props.onTouchStart}
    >
      <NativeMap
        ref={view}
        style={StyleSheet.absoluteFill}
        initialRegion={initialRegion}
        mapType={isIOS ? 'standard' : undefined}
        userInterfaceStyle={props.interfaceStyle}
        customMapStyle={props.customMapStyle}
        showsUserLocation={props.showsUserLocation}
        showsScale={false}
        showsCompass={false}
        compassOffset={OFF_SCREEN}
        showsMyLocationButton={false}
        showsPointsOfInterests={false}
        toolbarEnabled={false}
        moveOnMarkerPress={false}
        scrollEnabled={!disabled}
        zoomEnabled={!disabled}
        pitchEnabled={isIOS && !disabled}
        onMapReady={() => {
          // Android makes the map anew when its screen comes back from under another. It shows then what
          // it showed when it went: a move that was asked for meanwhile has been lost.
          if (isReady) return openMove.current?.();
          setReady(true);
          props.onReady?.();
        }}
        onPress={({ nativeEvent: { action } }) =>
          taps.isSecond() || props.onPress?.(action === 'marker-press' ? { action } : {})
        }
        onRegionChange={(region) => props.onRegionChange?.(fromNative(region))}
        onRegionChangeComplete={(region) => {
          // Made anew, the map first tells again of what it showed before. That is the end of no move.
          if (!isSameRegion(region, lastTold.current)) openMove.current = undefined;
          lastTold.current = region;
          props.onRegionChangeComplete?.(fromNative(region));
        }}
        onUserLocationChange={({ nativeEvent }) => props.onUserLocationChange?.(nativeEvent)}
      >
        {children}
      </NativeMap>
    </View>
  );
}

export function Marker({ zIndex = 0, onPress, ...marker }: MarkerProps) {
  const press = onPress && (() => taps.isSecond() || onPress());
  return (
    <NativeMarker
      {...marker}
      zIndex={wholeZIndex(zIndex)}
      tracksInfoWindowChanges={false}
      onPress={press}
      onCalloutPress={press}
    />
  );
}

export const Polygon = (polygon: PolygonProps) => <NativePolygon {...polygon} />;

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
