import type { ModalRows } from '../row';

export const restaurant = {
  Reservation: {
    params: (sample) => ({ group: sample.group(), location: sample.location() }),
    shows: 'Book a table.',
  },

  Menu: {
    params: (sample) => ({ location: sample.location() }),
    shows: 'What the restaurant serves.',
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
