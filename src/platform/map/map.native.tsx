import { useIsFocused } from '@react-navigation/native';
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

/** By then the screen above the map has come to rest, in milliseconds. */
const AFTER_COVERING = 1000;

export function MapView({ ref, disabled = false, style, children, ...props }: MapViewProps) {
  const view = useRef<NativeMap>(null);
  const [{ handle, connect }] = useState(createMapHandle);
  useImperativeHandle(ref, () => handle, [handle]);
  const [initialRegion, setInitialRegion] = useState(() => toNative(props.initialRegion));
  const [isReady, setReady] = useState(false);
  const hasBeenReady = useRef(false);
  const [size, setSize] = useState<Size>();
  /** The latest move, until the map has told of its end. */
  const openMove = useRef<() => void>(undefined);
  const lastTold = useRef<MapRegion>(undefined);

  const isCovered = !useIsFocused() && !isIOS;
  const [isAway, setAway] = useState(false);

  // When its screen comes back from under another, Android makes the map anew, and gives back the memory
  // of the former one only once React unmounts it. So a covered map is unmounted.
  useEffect(() => {
    if (!isCovered) return setAway(false);
    let isLatest = true;
    async function leave() {
      // A region doesn't tell how far the member has turned the map.
      const camera = await view.current?.getCamera().catch(() => undefined);
      if (!isLatest) return;
      if (camera) openMove.current ??= () => view.current?.setCamera(camera);
      if (lastTold.current) setInitialRegion(lastTold.current);
      setReady(false);
      setAway(true);
    }
    // Taken from the window before it is ready, it would never show its pins.
    const leaving = setTimeout(leave, isReady ? AFTER_COVERING : 0);
    return () => {
      isLatest = false;
      clearTimeout(leaving);
    };
  }, [isCovered, isReady]);

  useEffect(() => {
    const map = view.current;
    if (!map || !isReady || !size?.width || !size.height) return;
    const make = (move: () => void) => {
      openMove.current = move;
      move();
    };
    connect({
      size,
      moveTo: (region, duration) =>
        make(() => view.current?.animateToRegion(toNative(region), duration)),
      fit: ({ topLeft, bottomRight }, edgePadding, animated) =>
        make(() =>
          view.current?.fitToCoordinates([topLeft, bottomRight], { edgePadding, animated }),
        ),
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
      {!(isCovered && isAway) && (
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
            // Android's map comes back with what it showed when it went: a move that was asked for
            // meanwhile has been lost.
            openMove.current?.();
            setReady(true);
            if (!hasBeenReady.current) props.onReady?.();
            hasBeenReady.current = true;
          }}
          onPress={({ nativeEvent: { action } }) =>
            taps.isSecond() || props.onPress?.(action === 'marker-press' ? { action } : {})
          }
          onRegionChange={(region) => props.onRegionChange?.(fromNative(region))}
          onRegionChangeComplete={(region) => {
            // Made anew, the map first tells again of what it showed before. That is the end of no move.
            if (isReady && !isSameRegion(region, lastTold.current)) openMove.current = undefined;
            lastTold.current = region;
            props.onRegionChangeComplete?.(fromNative(region));
          }}
          onUserLocationChange={({ nativeEvent }) => props.onUserLocationChange?.(nativeEvent)}
        >
          {children}
        </NativeMap>
      )}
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
