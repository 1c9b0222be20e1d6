import { SavoraAPI } from '@/core/api/SavoraAPI';
import { config } from '@/core/config';
import { geocode as ask } from '@/platform/position/geocoder';
import type { Point } from '@/platform/position/geocoder.types';

const PATIENCE = 15_000;

/** The place that a text names. Nothing when none is known, or when asking fails. */
export async function geocode(text: string): Promise<Point | undefined> {
  const { GOOGLE_MAPS_KEY: key, BACKEND_ENDPOINT: backend = '' } = config;
  try {
    return await SavoraAPI().withTimeout(ask(text, { key, backend }), PATIENCE);
  } catch {
    return undefined;
  }
}
