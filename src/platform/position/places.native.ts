import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';
import type { MapRegion } from '../map/map.types';
import type { GeocodingService } from './geocoder.types';
import type { AddressCompleter, Places } from './places.types';
import { placesServiceAt } from './placesService';

/** Our own, in `modules/address-completer`. */
type NativeCompleter = {
  complete(text: string, near: MapRegion | null): Promise<string[]>;
  regionOf(text: string): Promise<MapRegion>;
};

const native = () => requireNativeModule<NativeCompleter>('AddressCompleter');

const completer: AddressCompleter = {
  kind: 'completer',
  complete: async (text, near) => native().complete(text, near ?? null),
  regionOf: async (text) => native().regionOf(text),
};

function googlePlaces({ key }: GeocodingService) {
  if (!key) throw new Error('The app has no key for the places service');
  return { address: 'https://places.googleapis.com/v1', headers: { 'X-Goog-Api-Key': key } };
}

export const places: Places = Platform.OS === 'ios' ? completer : placesServiceAt(googlePlaces);
