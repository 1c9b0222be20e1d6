import type { Geocode, Point } from './geocoder.types';

export const geocode: Geocode = async (text, { backend }) => {
  const reply = await fetch(`${backend}/geocode?q=${encodeURIComponent(text)}`);
  return reply.ok ? ((await reply.json()) as Point) : undefined;
};
