import type { ModalRows } from '../row';

const noFilter = { searchConfig: {}, setSearchConfig() {} };

export const explore = {
  Map: { shows: 'A map of the restaurants around you.' },

  SlideUpFilter: { params: () => noFilter, shows: 'Narrow your search.' },

  SortFilter: { params: () => noFilter, shows: 'Choose the order of the restaurants.' },

  CuisineFilter: { params: () => noFilter, shows: 'Choose what you would like to eat.' },

  RatingFilter: { params: () => noFilter, shows: 'Choose the lowest rating.' },

  CashBackFilter: { params: () => noFilter, shows: 'Choose the lowest rate.' },

  PriceFilter: { params: () => noFilter, shows: 'Choose a price level.' },

  OpenFilter: { params: () => noFilter, shows: 'Choose a day and a time.' },
} satisfies Partial<ModalRows>;
