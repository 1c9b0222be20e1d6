import type { ReactNode, Ref } from 'react';
import type { ImageRequireSource, ImageURISource, StyleProp, ViewStyle } from 'react-native';
import type { Point } from '../position/geocoder.types';

export type MapRegion = Point & { latitudeDelta: number; longitudeDelta: number };

/** The north-west and the south-east corner. */
export type BoundingBox = { topLeft: Point; bottomRight: Point };

/** In points of the screen. */
export type Size = { width: number; height: number };
export type Offset = { x: number; y: number };
export type Insets = { top: number; right: number; bottom: number; left: number };

/** A move that is asked for before the map is ready is made then. */
export type MapHandle = {
  /** The duration is in milliseconds. */
  animateToRegion(region: MapRegion, duration?: number): void;
  /** Does nothing without coordinates. */
  fitToCoordinates(coordinates: Point[], options: { edgePadding: Insets; animated: boolean }): void;
  /** Nothing until the map has been ready. */
  getSize(): Size | undefined;
  /** The size, as soon as the map is ready. */
  awaitSize(): Promise<Size>;
  /** What lies at a point of the view, measured from its top left corner. */
  coordinateForPoint(point: Offset): Promise<Point>;
};

/** A rule in the style format of Google Maps. */
export type MapStyleRule = {
  featureType?: string;
  elementType?: string;
  stylers: ({ visibility: string } | { color: string })[];
};

/** The map has no controls of its own and shows no points of interest. */
export type MapViewProps = {
  ref?: Ref<MapHandle>;
  initialRegion: MapRegion;
  interfaceStyle: 'light' | 'dark';
  /** Only Android's map takes it. */
  customMapStyle: MapStyleRule[];
  /** Draws the ground for a browser. */
  backend: string;
  showsUserLocation?: boolean;
  /** Touches pass through it. */
  disabled?: boolean;
  onReady?: () => void;
  /** A press on a marker comes here too, after the marker has had it. */
  onPress?: (press: { action?: 'marker-press' }) => void;
  onTouchStart?: () => void;
  onRegionChange?: (region: MapRegion) => void;
  onRegionChangeComplete?: (region: MapRegion) => void;
  onUserLocationChange?: (event: { coordinate?: Point }) => void;
  style?: StyleProp<ViewStyle>;
  /** Markers and polygons. */
  children?: ReactNode;
};

/** A picture file with three pixels to a point, or the name of a picture among the Android app's resources. */
export type MarkerImage = ImageRequireSource | ImageURISource;

export type MarkerProps = {
  identifier: string;
  coordinate: Point;
  /** The children lie over it. */
  image?: MarkerImage;
  /** The point of the marker that touches the coordinate, in fractions of its size. Not on iOS. */
  anchor?: Offset;
  /** How far the marker's centre is from the coordinate. Only on iOS. */
  centerOffset?: Offset;
  zIndex?: number;
  /** Android draws a picture of the children, and only so draws it again when they change. */
  tracksViewChanges?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  onPress?: () => void;
  children?: ReactNode;
};

export type PolygonProps = {
  coordinates: Point[];
  fillColor: string;
  strokeColor: string;
  strokeWidth: number;
};
