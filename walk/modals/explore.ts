import { isLocated } from '@/domain/position/ruler';
import type { ModalRows } from '../row';

const noFilter = { searchConfig: {}, setSearchConfig() {} };

export const explore = {
  Map: [
    { shows: 'Around You', steps: [{ type: 'Lucia', into: 'Search the map' }] },
    {
      params: (sample) => ({
        title: 'Our restaurants',
        brand: sample.brand(),
        selectedLocation: sample.location(),
        fitToMarkers: sample
          .brand()
          .locations.map(({ location }) => location)
          .filter(isLocated),
      }),
      shows: 'Our restaurants',
      steps: [{ see: 'Osteria Lucia' }, { press: 'Directions' }, { see: 'Waze' }],
    },
    { params: () => ({ search: 'Lucia', fitToMarkers: [] }), shows: 'Around You' },
  ],

  SlideUpFilter: { params: () => noFilter, shows: 'Narrow your search.' },

  SortFilter: { params: () => noFilter, shows: 'Choose the order of the restaurants.' },

  CuisineFilter: { params: () => noFilter, shows: 'Choose what you would like to eat.' },

  RatingFilter: { params: () => noFilter, shows: 'Choose the lowest rating.' },

  CashBackFilter: { params: () => noFilter, shows: 'Choose the lowest rate.' },

  PriceFilter: { params: () => noFilter, shows: 'Choose a price level.' },

  OpenFilter: { params: () => noFilter, shows: 'Choose a day and a time.' },
} satisfies Partial<ModalRows>;
