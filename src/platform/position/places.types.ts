import type { MapRegion } from '../map/map.types';
import type { GeocodingService } from './geocoder.types';

export type PlacePrediction = {
  placeId: string;
  fullText: string;
  primaryText: string;
  secondaryText?: string;
};

/** The north-east and the south-west corner of a place. */
export type PlaceViewport = Record<
  'latitudeNE' | 'latitudeSW' | 'longitudeNE' | 'longitudeSW',
  number
>;

/** Android's and the browser's way: a service that knows places by their ids. */
export type PlacesService = {
  kind: 'service';
  /** Addresses and areas of one country, which is named by two letters. */
  predict(text: string, country: string, service: GeocodingService): Promise<PlacePrediction[]>;
  viewportOf(placeId: string, service: GeocodingService): Promise<PlaceViewport>;
};

/** The way of iOS: the system completes a text, and finds the place of a completed one. */
export type AddressCompleter = {
  kind: 'completer';
  /** Those in the region come first. */
  complete(text: string, near?: MapRegion): Promise<string[]>;
  regionOf(text: string): Promise<MapRegion>;
};

/** Suggests addresses while the member types. Every call throws when it gets no answer. */
export type Places = PlacesService | AddressCompleter;
