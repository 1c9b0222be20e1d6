import type { Hono } from 'hono';
import type {
  AutocompleteReply,
  AutocompleteRequest,
  PlaceReply,
} from '@/platform/position/placesService';
import type { Refused } from '../books/Refused';
import { findArea, spotWithId, suggestSpots } from '../data/gazetteer';
import { refuse } from './replies';

const unknown: Refused['words'] = ['Not found', 'No such place is known here.', 'place_not_found'];

/** Stands in for the outside services that find the place that a text names, and complete a text. */
export function addPlaceRoutes(app: Hono) {
  app.get('/geocode', (c) => {
    const point = findArea(c.req.query('q') ?? '');
    return point ? c.json(point) : refuse(c, 404, unknown);
  });

  app.post('/maps/:call{places:autocomplete}', async (c) => {
    const { input, includedRegionCodes } = await c.req.json<AutocompleteRequest>();
    const suggestions = suggestSpots(input, includedRegionCodes).map(({ id, name, area }) => ({
      placePrediction: {
        placeId: id,
        text: { text: `${name}, ${area}` },
        structuredFormat: { mainText: { text: name }, secondaryText: { text: area } },
      },
    }));
    return c.json<AutocompleteReply>(suggestions.length > 0 ? { suggestions } : {});
  });

  app.get('/maps/places/:id', (c) => {
    const spot = spotWithId(c.req.param('id'));
    if (!spot) return refuse(c, 404, unknown);
    const corner = (side: number) => ({
      latitude: spot.point.latitude + side * spot.reach,
      longitude: spot.point.longitude + side * spot.reach,
    });
    return c.json<PlaceReply>({ viewport: { low: corner(-1), high: corner(1) } });
  });
}
