import 'leaflet/dist/leaflet.css';
import './map.css';
import L from 'leaflet';
import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import type { Point } from '../position/geocoder.types';
import { location } from '../position/location';
import { asReadyMap, openMap, regionOf, toLatLng } from './leafletMap';
import type { MapViewProps, MarkerImage, MarkerProps, PolygonProps } from './map.types';
import { createMapHandle, wholeZIndex } from './mapHandle';
import { MAX_ZOOM } from './mercator';

const OpenMap = createContext<L.Map | undefined>(undefined);

/** Shows until the tiles have come: the colour of their land. */
const bareGround = { light: '#ECE9E2', dark: '#242F3E' };

export function MapView(props: MapViewProps) {
  const { ref, interfaceStyle, backend, disabled, showsUserLocation, style, children } = props;
  const element = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<L.Map>();
  const [{ handle, connect }] = useState(createMapHandle);
  useImperativeHandle(ref, () => handle, [handle]);
  const latest = useEffectEvent(() => props);

  useEffect(() => {
    const container = element.current;
    if (!container) return;
    let opened: L.Map | undefined;

    const open = () => {
      const made = openMap(container, latest().initialRegion)
        .on('move', () => latest().onRegionChange?.(regionOf(made)))
        .on('moveend', () => latest().onRegionChangeComplete?.(regionOf(made)))
        .on('click', () => latest().onPress?.({}))
        .on('markerpress', () => latest().onPress?.({ action: 'marker-press' }));
      setMap(made);
      // As on the phones: what shows is more than the region that was asked for.
      latest().onRegionChangeComplete?.(regionOf(made));
      latest().onReady?.();
      return made;
    };

    const sizes = new ResizeObserver(() => {
      // A screen below another one has no size.
      if (!container.clientWidth || !container.clientHeight) return;
      opened = opened?.invalidateSize() ?? open();
      connect(asReadyMap(opened));
    });
    sizes.observe(container);

    // A sheet around the map isn't dragged along.
    const claimTouch = (event: PointerEvent) => {
      event.stopPropagation();
      latest().onTouchStart?.();
    };
    container.addEventListener('pointerdown', claimTouch);

    return () => {
      container.removeEventListener('pointerdown', claimTouch);
      sizes.disconnect();
      connect(undefined);
      opened?.off('move moveend').remove();
    };
  }, [connect]);

  useEffect(() => {
    if (!map) return;
    const tiles = `${backend}/tiles/${interfaceStyle}/{z}/{x}/{y}`;
    const ground = L.tileLayer(tiles, { maxZoom: MAX_ZOOM, updateWhenIdle: false }).addTo(map);
    return () => void ground.remove();
  }, [map, backend, interfaceStyle]);

  return (
    <View style={[style, disabled && styles.untouchable]}>
      <section
        ref={element}
        className="map-view"
        aria-label="Map"
        inert={disabled}
        style={{ background: bareGround[interfaceStyle] }}
      />
      {map && (
        <OpenMap value={map}>
          {showsUserLocation && <UserDot onChange={props.onUserLocationChange} />}
          {children}
        </OpenMap>
      )}
    </View>
  );
}

const FIX_INTERVAL = 10_000;

/** Below all markers. */
const USER_Z_INDEX = wholeZIndex(-100);

function UserDot({ onChange }: { onChange: MapViewProps['onUserLocationChange'] }) {
  const map = useContext(OpenMap);
  const report = useEffectEvent((coordinate: Point) => onChange?.({ coordinate }));
  useEffect(() => {
    if (!map) return;
    const icon = L.divIcon({ className: 'map-user', iconSize: [20, 20] });
    const options = { icon, interactive: false, keyboard: false, zIndexOffset: USER_Z_INDEX };
    const dot = L.marker([0, 0], options);
    let isShown = true;
    const locate = async () => {
      const answer = await location.requestFix();
      if (!isShown || 'failure' in answer) return;
      const { latitude, longitude } = answer.fix;
      if (dot.getLatLng().equals([latitude, longitude])) return;
      dot.setLatLng([latitude, longitude]).addTo(map);
      report({ latitude, longitude });
    };
    locate();
    const timer = setInterval(locate, FIX_INTERVAL);
    return () => {
      isShown = false;
      clearInterval(timer);
      dot.remove();
    };
  }, [map]);
  return null;
}

const AT_THE_FOOT = { x: 0.5, y: 1 };

export function Marker(props: MarkerProps) {
  const { coordinate, anchor = AT_THE_FOOT, zIndex = 0, image, children, onPress } = props;
  const { latitude, longitude } = coordinate;
  const map = useContext(OpenMap);
  const [{ marker, element }] = useState(() => {
    const html = document.createElement('div');
    const icon = L.divIcon({ html, className: '', iconSize: [0, 0] });
    return { marker: L.marker(toLatLng(coordinate), { icon, keyboard: false }), element: html };
  });

  const press = () => {
    onPress?.();
    map?.fire('markerpress');
  };
  const onClick = useEffectEvent(press);

  useLayoutEffect(() => {
    marker.setLatLng([latitude, longitude]).setZIndexOffset(wholeZIndex(zIndex));
  }, [marker, latitude, longitude, zIndex]);
  useLayoutEffect(() => {
    if (!map) return;
    // Leaflet knows a click from the end of a drag, and keeps it from the map.
    marker.on('click', () => onClick()).addTo(map);
    return () => void marker.off('click').remove();
  }, [map, marker]);

  return createPortal(
    // biome-ignore lint/a11y/useSemanticElements: a button can't hold the views that a marker is given.
    <div
      role="button"
      tabIndex={0}
      className="map-marker"
      aria-label={props.accessibilityLabel}
      data-testid={props.testID}
      style={{ translate: `${-100 * anchor.x}% ${-100 * anchor.y}%` }}
      onKeyDown={({ key }) => (key === 'Enter' || key === ' ') && press()}
      onFocus={({ currentTarget }) => {
        if (currentTarget.matches(':focus-visible'))
          map?.panInside(marker.getLatLng(), { padding: [60, 120] });
      }}
    >
      <Picture image={image} />
      {children}
    </div>,
    element,
  );
}

/** In a browser the bundler gives a picture file as its address and size. */
function Picture({ image }: { image?: MarkerImage }) {
  if (typeof image !== 'object') return null;
  const { uri, width = 0, height = 0 } = image;
  return <img src={uri} width={width / 3} height={height / 3} alt="" draggable={false} />;
}

export function Polygon({ coordinates, fillColor, strokeColor, strokeWidth }: PolygonProps) {
  const map = useContext(OpenMap);
  useEffect(() => {
    if (!map) return;
    const look = { fillColor, fillOpacity: 1, color: strokeColor, weight: strokeWidth };
    const shape = L.polygon(coordinates.map(toLatLng), { ...look, interactive: false }).addTo(map);
    return () => void shape.remove();
  }, [map, coordinates, fillColor, strokeColor, strokeWidth]);
  return null;
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
