import { expect, test } from 'vitest';
import type { Brand, Location } from '../entities';
import { convertDetailedLocation } from './detailedLocation';
import type { DetailedLocationRecord } from './detailedLocationRecords';

const brand = { slug: 'olive-bar', name: 'Olive Bar' } as Brand;
const existing = { id: 7, name: 'Olive Bar', getBrand: () => brand } as Location;

const convert = (location: DetailedLocationRecord) =>
  convertDetailedLocation({ location, brand: { summary: 'Since 1982.' } }, existing);

test('a bare reply leaves no field to guess', () => {
  const location = convert({});
  expect(location).toMatchObject({
    id: 7,
    openingHours: [],
    specialDays: [],
    isSecretGem: false,
    checksPaidCount: 0,
    links: { menus: [], reservations: null, priorityReservationsSupported: false },
    reservationConnections: [],
    integratedReservationsSupported: false,
  });
  expect(location.openingMinutes).toHaveLength(7);
  expect(location.getBrand()).toEqual({ ...brand, summary: 'Since 1982.' });
  expect(existing.getBrand()).toBe(brand);
});

test('hours are known in minutes for every day', () => {
  const { openingMinutes } = convert({
    operating_hours: [
      { day: 'FRIDAY', time_ranges: [{ start: '17:00', end: '00:00' }] },
      { day: 'MONDAY', time_ranges: [{ start: '09:00', end: '17:30' }] },
    ],
  });
  expect(openingMinutes.map(({ timeRanges }) => timeRanges)).toEqual([
    [{ start: 540, end: 1050 }],
    [],
    [],
    [],
    [{ start: 1020, end: 0 }],
    [],
    [],
  ]);
});

test('a priority phone is enough for priority reservations', () => {
  const { links } = convert({
    reservations: { priority_reservations_phone: '212 555 0123', priority_reservations_url: '' },
  });
  expect(links).toMatchObject({ priorityReservationsSupported: true, priorityReservations: null });
});

test('a location that the catalog lost has no details', () => {
  const reply = { location: {}, brand: {} };
  const message = 'Existing location and brand required for select';
  expect(() => convertDetailedLocation(reply, undefined)).toThrow(message);
  const orphan = { ...existing, getBrand: () => undefined };
  expect(() => convertDetailedLocation(reply, orphan)).toThrow(message);
});
