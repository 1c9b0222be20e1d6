import { geocodeAsync } from 'expo-location';
import { Platform } from 'react-native';
import type { Geocode } from './geocoder.types';

type Place = { geometry: { location: { lat: number; lng: number } } };

async function askMapsService<Reply>(path: string, query: Record<string, string>): Promise<Reply> {
  const pairs = Object.entries(query).map(([name, text]) => `${name}=${encodeURIComponent(text)}`);
  const reply = await fetch(`https://maps.googleapis.com/maps/api/${path}/json?${pairs.join('&')}`);
  return reply.json();
}

const pointOf = (place?: Place) =>
  place && { latitude: place.geometry.location.lat, longitude: place.geometry.location.lng };

export const geocode: Geocode = async (address, { key }) => {
  if (!key) return undefined;
  const { results } = await askMapsService<{ results?: Place[] }>('geocode', { address, key });
  return pointOf(results?.[0]);
};

/** Also knows places by their names. iOS asks the system, which needs no permission for it. */
export const findPlace: Geocode = async (input, { key }) => {
  if (Platform.OS === 'ios') return (await geocodeAsync(input))[0];
  if (!key) return undefined;
  const { predictions } = await askMapsService<{ predictions?: { place_id: string }[] }>(
    'place/autocomplete',
    { input, key },
  );
  const [first] = predictions ?? [];
  if (!first) return undefined;
  const query = { place_id: first.place_id, fields: 'geometry', key };
  return pointOf((await askMapsService<{ result?: Place }>('place/details', query)).result);
};
