import { config } from '@/core/config';
import * as geocoder from '@/platform/position/geocoder';
import type { Geocode, Point } from '@/platform/position/geocoder.types';

async function quietly(ask: Geocode, text: string): Promise<Point | undefined> {
  const { GOOGLE_MAPS_KEY: key, BACKEND_ENDPOINT: backend = '' } = config;
  try {
    return await ask(text, { key, backend });
  } catch {
    return undefined;
  }
}

/** The place that a text names. Nothing when none is known, or when asking fails. */
export const geocode = (text: string) => quietly(geocoder.geocode, text);

/** The same for a text that may be any place's name, or the beginning of one. */
export const findPlace = (text: string) => quietly(geocoder.findPlace, text);
