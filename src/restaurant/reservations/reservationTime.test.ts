import { DateTime } from 'luxon';
import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import {
  comingDinnerTime,
  getRecommendedReservationTime,
  moveToDay,
  timeLabel,
} from './reservationTime';

const zone = 'America/Los_Angeles';
const at = (time: string) => DateTime.fromISO(`2026-03-${time}`, { zone });
const shown = (time: DateTime) => time.toFormat("dd'T'HH:mm");

afterEach(() => setClock());

test.each([
  ['07:44', '08:00'],
  ['07:45', '12:00'],
  ['11:44', '12:00'],
  ['11:45', '13:00'],
  ['14:00', '15:30'],
  ['14:30', '16:00'],
  ['16:59', '18:00'],
  ['17:00', '19:00'],
  ['18:44', '19:00'],
  ['18:45', '20:00'],
  ['22:29', '23:30'],
  ['22:30', '22:30'],
])('at %s a table is proposed for %s', (now, proposed) => {
  setClock(at(`03T${now}`).toMillis());
  expect(shown(getRecommendedReservationTime(zone))).toBe(`03T${proposed}`);
});

test('a given moment is told by the restaurant’s clock, and its zone is named', () => {
  setClock('2026-03-03T12:00:00Z');
  const time = getRecommendedReservationTime('Pacific/Honolulu', '2026-03-06T22:00:00-05:00');
  expect(timeLabel(time)).toBe('5:00 PM HST');
});

test.each([
  ['14:23', '03T19:00'],
  ['18:00', '03T19:00'],
  ['18:10', '03T19:30'],
  ['18:30', '03T19:30'],
  ['18:40', '03T20:00'],
  ['20:59', '03T22:00'],
  ['21:00', '04T19:00'],
])('at %s a restaurant’s page asks for %s', (now, asked) => {
  setClock(at(`03T${now}`).toMillis());
  expect(shown(comingDinnerTime(zone))).toBe(asked);
});

test.each([
  ['another day starts at dinner time', '03T12:30', 9, false, '09T19:00'],
  ['a chosen time goes along, also over a change of the clocks', '03T12:30', 9, true, '09T12:30'],
  ['today keeps a chosen time that is still to come', '09T20:15', 3, true, '03T20:15'],
  ['today drops a chosen time that has passed', '09T01:00', 3, true, '03T08:00'],
  ['today proposes its own time when none was chosen', '09T19:00', 3, false, '03T08:00'],
])('%s', (_, before, day, isChosen, after) => {
  setClock('2026-03-03T10:30:00Z');
  const target = DateTime.local(2026, 3, day);
  expect(shown(moveToDay(at(before), target, isChosen))).toBe(after);
});

test.each([
  ['04T07:30', 4, '04T19:00'],
  ['04T07:30', 3, '03T23:30'],
  ['04T08:30', 4, '04T08:00'],
])('at %s in London, day %d is the restaurant’s own', (now, day, after) => {
  setClock(`2026-03-${now}:00Z`);
  expect(shown(moveToDay(at('03T20:00'), DateTime.local(2026, 3, day), false))).toBe(after);
});
