import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';
import { required } from '@/core/wire';
import { prefetchDetailedLocation } from '@/domain/detailedLocation/detailedLocationQuery';
import { selectBrand } from '@/domain/selectors';
import { useComingTime } from '@/restaurant/booking/useComingTime';
import { comingDinnerTime } from '@/restaurant/reservations/reservationTime';
import { type Reservation, useReservation } from '@/restaurant/reservations/useReservation';
import { store } from '@/store/store';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish } from '../inProcess';
import { outcome, screenWith, signInAs, wait } from '../memberInProcess';

vi.mock('@/restaurant/reservations/useBookingGate', () => ({ useBookingGate: () => {} }));

const PATH = '/api/v5/projects/*';
const FRIDAY = '2099-03-06T19:00';

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess();
  await signInAs(backend, 'ana');
});

async function locationOf(slug: string, name = '') {
  const { locations } = required(selectBrand(store.getState(), slug));
  const { id } = required(locations.find((location) => location.name.includes(name)));
  return required(await finish(prefetchDetailedLocation(id))).location;
}

const change = (step: () => void) => outcome(async () => step());

/** A booking that has passed the gate, with the table at that time chosen. */
async function bookingAt(slug: string, time = '7:30 PM', name = '', guests = 2) {
  const location = await locationOf(slug, name);
  const reservation = screenWith(() => useReservation({ location, date: FRIDAY, guests }));
  await change(() => reservation().setReservationLink(undefined));
  await change(() => reservation().setSlot(reservation().slots.find((one) => one.time === time)));
  return reservation;
}

const bookings = async () => (await backend.state()).bookings;

test('a table in another zone is listed and booked by the restaurant’s clock, with the notes', async () => {
  const reservation = await bookingAt('trattoria-fiorella', '7:30 PM', 'Silver Lake');
  expect(reservation().slots.map(({ time }) => time.slice(0, -3))).toEqual([
    '6:00',
    '6:30',
    '7:00',
    '7:30',
    '8:00',
    '8:30',
    '9:00',
    '9:30',
    '10:00',
  ]);
  expect(reservation().slots[6]?.label).toBe('Chef’s Counter');
  await change(() => reservation().setNotes('Window & 100% quiet'));

  expect(await outcome(reservation().reserveSlot)).toBe(true);
  expect(reservation()).toMatchObject({ stage: 'confirmed', bookingUrl: undefined });
  expect(await bookings()).toMatchObject([
    { time: '2099-03-06T19:30:00-08:00', guests: 2, notes: 'Window & 100% quiet' },
  ]);
});

test.each([
  ['confirmed by the backend', 'osteria-lucia', undefined],
  ['with a link', 'blue-heron', undefined],
  ['whose link is missing', 'blue-heron', 'empty'],
] as const)('a table %s is booked once, however often it is asked for', async (_, slug, answer) => {
  const reservation = await bookingAt(slug);
  if (answer) await backend.fail({ path: PATH, booked: true, answer, times: 1 });
  const { reserveSlot, bookSlot } = reservation();
  await outcome(() => Promise.all([reserveSlot(), reserveSlot(), bookSlot()]));
  await change(() => reservation().setSlot({ ...required(reservation().slot) }));

  expect(await outcome(reservation().reserveSlot)).toBe(true);
  expect(await bookings()).toHaveLength(1);
});

test('a page left open drops a table and a day once they have passed, and no earlier', async () => {
  vi.setSystemTime('2026-03-03T16:00:00-05:00');
  const location = await locationOf('osteria-lucia');
  const page = screenWith(() => {
    const reservation = useReservation({ location });
    useComingTime(reservation, comingDinnerTime);
    return reservation;
  });
  const standing = () => [
    page().dateTime.toFormat('EEE HH:mm'),
    page().slot?.time,
    page().slots[0]?.time,
  ];
  const comeBackAt = async (time: string) => {
    vi.setSystemTime(`2026-03-${time}:00-05:00`);
    await wait(60_000);
  };
  await change(() => page().setReservationLink(undefined));
  await change(() => page().setDate(page().dateTime.set({ hour: 19, minute: 0 })));
  await wait();
  await change(() => page().setSlot(page().slots.find(({ time }) => time === '6:00 PM')));
  await comeBackAt('03T17:30');
  expect(standing()).toEqual(['Tue 19:00', '6:00 PM', '6:00 PM']);
  await comeBackAt('03T18:30');
  expect(standing()).toEqual(['Tue 19:00', undefined, '7:00 PM']);
  await comeBackAt('04T09:30');
  expect(standing()).toEqual(['Wed 19:00', undefined, '6:00 PM']);
  await change(() => page().setDay(page().dateTime.plus({ days: 2 })));
  await comeBackAt('05T09:30');
  expect(standing()).toEqual(['Fri 19:00', undefined, '6:00 PM']);
});

test('a SevenRooms table with a page of its own leads there, and isn’t called confirmed', async () => {
  const reservation = await bookingAt('osteria-lucia', '9:00 PM');
  await outcome(reservation().reserveSlot);
  expect(reservation().stage).toBe('link');
  expect(reservation().bookingUrl).toContain('/outside/counter/');
  expect(await bookings()).toEqual([]);
});

test('who closes a slow booking and asks for the same table again is led to its page', async () => {
  const closed = await bookingAt('blue-heron');
  await backend.fail({ path: PATH, times: 1, delay: 5000 });
  await change(() => void closed().reserveSlot());
  await change(() => closed().cancel());

  const pages = [];
  for (const _ of ['while it is under way', 'after its end']) {
    const reservation = await bookingAt('blue-heron');
    expect(await outcome(reservation().reserveSlot)).toBe(true);
    pages.push(reservation().bookingUrl);
  }
  expect(pages).toEqual([expect.stringContaining('/outside/checkout/'), pages[0]]);
  expect(await bookings()).toHaveLength(1);

  const larger = await bookingAt('blue-heron', '7:30 PM', '', 4);
  await outcome(larger().reserveSlot);
  expect(await bookings()).toMatchObject([{ guests: 2 }, { guests: 4 }]);
});

test.each([
  ['refused', { status: 422, body: { errors: [{ message: 'Taken' }] } }, 'Taken'],
  ['lost', { answer: 'cut off' as const }, 'your table may be booked'],
])('a request that is %s is told, and only a press sends it again', async (_, fault, words) => {
  const reservation = await bookingAt('osteria-lucia');
  await backend.fail({ path: PATH, times: 1, ...fault });
  expect(await outcome(reservation().reserveSlot)).toContain(words);
  await wait(90_000);
  expect(reservation().reservationError?.message).toContain(words);
  expect(await bookings()).toEqual([]);

  expect(await outcome(reservation().reserveSlot)).toBe(true);
  expect(await bookings()).toHaveLength(1);
});

const changes: [string, (reservation: Reservation) => unknown][] = [
  ['slot', ({ setSlot, slots }) => setSlot(slots[0])],
  ['party', ({ incrementGuests }) => incrementGuests()],
  ['day', ({ setDay }) => setDay(DateTime.local(2099, 3, 7))],
  ['location', async ({ setLocation }) => setLocation(await locationOf('ember-pizza'))],
];

test.each(changes)('another %s forgets the link', async (_, choose) => {
  const reservation = await bookingAt('blue-heron');
  await outcome(reservation().reserveSlot);
  expect(reservation().bookingUrl).toContain('/outside/checkout/');
  await outcome(async () => choose(reservation()));
  expect(reservation().bookingUrl).toBeUndefined();
  expect(reservation().slot?.time).not.toBe('7:30 PM');
});

test.each(changes)(
  'an answer that comes after another %s was chosen is dropped',
  async (_, choose) => {
    const reservation = await bookingAt('blue-heron');
    await backend.fail({ path: PATH, times: 1, delay: 5000 });
    const isBooked = await outcome(async () => {
      const press = reservation().reserveSlot();
      await choose(reservation());
      return press;
    });
    expect([isBooked, reservation().bookingUrl]).toEqual([false, undefined]);
  },
);
