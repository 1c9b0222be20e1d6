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

  SlideUpFilter: {
    params: () => noFilter,
    shows: 'Filters (0 Applied)',
    steps: [{ press: 'Italian' }, { press: 'Offers Takeout' }, { see: 'Filters (2 Applied)' }],
  },

  SortFilter: { params: () => noFilter, shows: 'Relevance' },

  CuisineFilter: { params: () => noFilter, shows: 'Bars & Breweries' },

  RatingFilter: { params: () => noFilter, shows: '4.5+' },

  CashBackFilter: { params: () => noFilter, shows: '15%+' },

  PriceFilter: [
    { params: () => noFilter, shows: '$$$$' },
    {
      params: () => ({
        ...noFilter,
        searchConfig: { price: ['low', 'high'] },
        fromPaySuccess: true,
      }),
      state: { members: { ana: { creditBack: { balance: '12.5' } } } },
      shows: 'You have $12.50 in Savora cash ready to enjoy!',
    },
  ],

  OpenFilter: {
    params: () => noFilter,
    shows: 'Late Night',
    steps: [{ press: 'Thursday' }, { see: 'Thur' }],
  },
} satisfies Partial<ModalRows>;
