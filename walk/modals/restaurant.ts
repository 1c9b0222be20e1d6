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
    params: (sample) => ({ pickupLocation: sample.location(), onSelect() {} }),
    shows: 'Choose where your order goes.',
  },
} satisfies Partial<ModalRows>;
