import { currentTime } from '@/core/clock';
import type { ModalRows } from '../row';
import type { Samples } from '../samples';

const at = (sample: Samples, slug: string) => ({
  group: sample.group(slug),
  location: sample.location(slug),
});

/** Seven in the evening, next week: every restaurant is open then. */
const aFriday = () => `${currentTime().plus({ weeks: 1 }).set({ weekday: 5 }).toISODate()}T19:00`;

export const restaurant = {
  Reservation: [
    {
      params: (sample) => ({ ...at(sample, 'osteria-lucia'), date: aFriday() }),
      shows: 'Book Online',
      leadsOn: true,
      steps: [
        { press: 'Book Online' },
        { press: '7:30 PM' },
        { press: 'Reserve 2 for' },
        { type: 'A quiet corner', into: 'Reservation notes' },
        { press: 'Confirm' },
        { see: 'Reservation confirmed' },
      ],
    },
    {
      params: (sample) => ({ group: sample.group('iron-and-ember') }),
      shows: 'Book a Reservation',
      steps: [{ press: 'Iron & Ember SoHo' }, { press: 'Book Online' }, { see: 'Party size' }],
    },
    {
      params: (sample) => ({ ...at(sample, 'juniper-and-rye'), date: aFriday() }),
      shows: 'Party size',
      steps: [
        { press: '7:30 PM' },
        { press: 'Reserve 2 for' },
        { press: 'Continue to booking' },
        { see: 'Book a Reservation' },
      ],
    },
    {
      params: (sample) => ({ ...at(sample, 'blue-heron'), guests: 12 }),
      shows: 'No tables available',
    },
  ],

  Menu: [
    {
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
    { params: (sample) => ({ location: sample.location('blue-heron') }), shows: 'No menu here' },
  ],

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
