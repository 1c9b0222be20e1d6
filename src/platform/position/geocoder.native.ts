import type { Geocode } from './geocoder.types';

type Reply = { results?: { geometry: { location: { lat: number; lng: number } } }[] };

export const geocode: Geocode = async (text, { key }) => {
  if (!key) return undefined;
  const query = `address=${encodeURIComponent(text)}&key=${encodeURIComponent(key)}`;
  const reply = await fetch(`https://maps.googleapis.com/maps/api/geocode/json?${query}`);
  const { results = [] }: Reply = await reply.json();
  const place = results[0]?.geometry.location;
  return place && { latitude: place.lat, longitude: place.lng };
};
