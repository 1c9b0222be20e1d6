import { randomUUID } from '../system/uuid';
import type { GeocodingService, Point } from './geocoder.types';
import type { PlacesService } from './places.types';

type Text = { text: string };

export type AutocompleteRequest = {
  input: string;
  includedPrimaryTypes: string[];
  includedRegionCodes: string[];
  sessionToken: string;
};

export type AutocompleteReply = {
  /** Absent when nothing fits. */
  suggestions?: {
    placePrediction: {
      placeId: string;
      text: Text;
      structuredFormat: { mainText: Text; secondaryText?: Text };
    };
  }[];
};

export type PlaceReply = { viewport: { low: Point; high: Point } };

type Endpoint = { address: string; headers?: Record<string, string> };

/** The places service over HTTP, wherever it stands. */
export function placesServiceAt(
  endpointOf: (service: GeocodingService) => Endpoint,
): PlacesService {
  // The service bills all searches up to the look-up of a place as one session.
  let sessionToken = randomUUID();

  async function ask<Reply>(service: GeocodingService, path: string, body?: AutocompleteRequest) {
    const { address, headers } = endpointOf(service);
    const reply = await fetch(address + path, {
      method: body ? 'POST' : 'GET',
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`The places service answered with status ${reply.status}`);
    const answer: Reply = await reply.json();
    return answer;
  }

  return {
    kind: 'service',

    async predict(input, country, service) {
      const { suggestions = [] } = await ask<AutocompleteReply>(service, '/places:autocomplete', {
        input,
        includedPrimaryTypes: ['geocode'],
        includedRegionCodes: [country],
        sessionToken,
      });
      return suggestions.map(({ placePrediction: { placeId, text, structuredFormat } }) => ({
        placeId,
        fullText: text.text,
        primaryText: structuredFormat.mainText.text,
        secondaryText: structuredFormat.secondaryText?.text,
      }));
    },

    async viewportOf(placeId, service) {
      const query = `fields=viewport&sessionToken=${sessionToken}`;
      const path = `/places/${encodeURIComponent(placeId)}?${query}`;
      sessionToken = randomUUID();
      const { low, high } = (await ask<PlaceReply>(service, path)).viewport;
      return {
        latitudeNE: high.latitude,
        longitudeNE: high.longitude,
        latitudeSW: low.latitude,
        longitudeSW: low.longitude,
      };
    },
  };
}
