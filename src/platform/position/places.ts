import type { Places } from './places.types';
import { placesServiceAt } from './placesService';

/** The local backend answers as the service does that Android asks. */
export const places: Places = placesServiceAt(({ backend }) => ({ address: `${backend}/maps` }));
