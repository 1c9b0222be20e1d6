import { SavoraAPI } from '@/core/api/SavoraAPI';
import { config } from '@/core/config';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { Coordinates } from '@/domain/position/ruler';
import { viewportToRegion } from '@/locations/map/mapRegions';
import { places } from '@/platform/position/places';
import type { AddressCompleter, PlacePrediction } from '@/platform/position/places.types';
import { store } from '@/store/store';

/** Without coordinates when the place couldn't be looked up. */
export type FoundAddress = { label: string } & Partial<Coordinates>;

export type AddressSuggestion = {
  label: string;
  /** The two lines of a result's row. */
  getLabels(): { primaryLabel: string; secondaryLabel?: string };
  getAddress(): Promise<FoundAddress>;
  getRegion(): Promise<Region | undefined>;
};

/** The member waits for the place that they have chosen. */
const PATIENCE = 15_000;

const service = () => ({ key: config.GOOGLE_MAPS_KEY, backend: config.BACKEND_ENDPOINT ?? '' });

export const withoutCountry = (text: string) => text.replace(', United States', '').trim();

/** None when asking fails. Only iOS takes the region into account. */
export async function suggestAddresses(text: string, near?: Region): Promise<AddressSuggestion[]> {
  if (!text.trim()) return [];
  try {
    return places.kind === 'service'
      ? (await places.predict(text, 'US', service())).map(fromPrediction)
      : (await complete(places, text, near)).map(fromCompletion);
  } catch {
    return [];
  }
}

/** Nothing when asking fails, or takes too long. */
export const getSuggestedRegion = (label: string, placeId?: string): Promise<Region | undefined> =>
  SavoraAPI()
    .withTimeout(lookUpRegion(label, placeId), PATIENCE)
    .catch(() => undefined);

async function lookUpRegion(label: string, placeId?: string): Promise<Region | undefined> {
  if (places.kind === 'completer') return places.regionOf(label);
  return placeId ? viewportToRegion(await places.viewportOf(placeId, service())) : undefined;
}

async function complete(completer: AddressCompleter, text: string, near?: Region) {
  const isInUS = store.getState().user.country === 'US';
  const atHome = isInUS ? await completer.complete(`${text}, USA`, near) : [];
  return atHome.length > 0 ? atHome : completer.complete(text, near);
}

const fromPrediction = (place: PlacePrediction): AddressSuggestion => ({
  label: place.fullText,
  getLabels: () => ({ primaryLabel: place.primaryText, secondaryLabel: place.secondaryText }),
  ...lookUps(place.fullText, place.placeId),
});

function fromCompletion(text: string): AddressSuggestion {
  const [street = '', ...town] = text.split(',');
  return {
    label: withoutCountry(text),
    getLabels: () => ({
      primaryLabel: street.trim(),
      secondaryLabel: town.length > 0 ? withoutCountry(town.join(',')) : undefined,
    }),
    ...lookUps(text),
  };
}

function lookUps(label: string, placeId?: string) {
  const getRegion = () => getSuggestedRegion(label, placeId);
  return {
    getRegion,
    async getAddress(): Promise<FoundAddress> {
      const region = await getRegion();
      return { label, latitude: region?.latitude, longitude: region?.longitude };
    },
  };
}
