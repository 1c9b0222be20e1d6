import { config } from '@/core/config';
import { regionOf } from '@/core/countries';
import type { Coordinates } from '@/domain/position/ruler';
import { places } from '@/platform/position/places';
import { store } from '@/store/store';
import { viewportToRegion } from '../mapRegions';

/** The first place that the phone's place search finds for a text. Nothing when asking fails. */
export async function findPlace(text: string): Promise<Coordinates | undefined> {
  const service = { key: config.GOOGLE_MAPS_KEY, backend: config.BACKEND_ENDPOINT ?? '' };
  const { country = 'US' } = store.getState().settings;
  try {
    if (places.kind === 'completer') return await places.regionOf(text);
    const [first] = await places.predict(text, regionOf(country), service);
    return first && viewportToRegion(await places.viewportOf(first.placeId, service));
  } catch {
    return undefined;
  }
}
