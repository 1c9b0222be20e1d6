import type { ModalRows } from '../row';

export const restaurant = {
  Reservation: {
    params: (sample) => ({ group: sample.group(), location: sample.location() }),
    shows: 'Book a table.',
  },

  Menu: {
    params: (sample) => ({ location: sample.location('casa-marisol') }),
    shows: 'Tacos al Pastor',
    steps: [
      { press: 'Starters' },
      { press: 'List View' },
      { press: 'Wine' },
      { see: 'Pinot Noir' },
      { press: 'Picture of Cappuccino' },
      { press: 'Close pictures' },
      { press: 'Search' },
      { type: 'lemon', into: 'Search the menu' },
      { see: 'Lemon Tart' },
    ],
  },

  AddressSelector: {
    params: (sample) => ({
      pickupLocation: sample.location('olive-and-thyme'),
      onSelect: (address) => sample.tell(`Chosen: ${address?.label ?? 'nothing'}`),
    }),
    shows: '84 Bedford St, New York, 10014',
    steps: [
      { type: '84 Bed', into: 'Enter your address' },
      { press: 'Enter Address Manually' },
      { press: 'Use this address' },
      { see: 'Required' },
    ],
  },
} satisfies Partial<ModalRows>;
