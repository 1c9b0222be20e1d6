import { DateTime } from 'luxon';
import { expect, test } from 'vitest';
import { daysOfWeek } from '@/domain/hours/weekdays';
import { type PickupTerms, pickupChoice } from './pickupChoice';

const zone = 'America/Chicago';
const at = (time: string) => DateTime.fromISO(`2026-03-${time}`, { zone });
const periods = daysOfWeek.map((day) => ({ day, timeRanges: [{ start: '11:00', end: '21:00' }] }));
const terms: PickupTerms = {
  timeZone: zone,
  timeEstimation: 30,
  openingHours: { schedule: [{ behavior: 'TAKE_OUT', periods }] },
};

test.each([
  ['ASAP while open', '06T12:00', undefined, true, undefined],
  ['ASAP, but closing before the food is done', '06T20:45', undefined, false, undefined],
  ['ASAP, but opening only before the food is done', '06T10:45', undefined, false, undefined],
  ['a time beyond the clock change', '06T23:00', '09T11:15', true, '09T11:15'],
  ['a time outside the hours', '06T12:00', '07T22:00', false, '07T22:00'],
  ['the first minute that is offered', '06T12:00:40', '06T12:30', true, '06T12:30'],
  ['a time that has come too close is ASAP', '06T12:00', '06T12:29', true, undefined],
])('%s', (_, present, selected, isPossible, requested) => {
  const dateOf = (time?: string) => (time ? at(time).toJSDate() : undefined);
  expect(pickupChoice(terms, dateOf(selected), at(present).toMillis())).toMatchObject({
    isPossible,
    requested: dateOf(requested),
  });
});

test.each([
  [0, '03-06 23:59'],
  [2, '03-08 12:30'],
  [undefined, '04-05 12:30'],
])('with %s days out the latest time is %s', (maxDaysOut, time) => {
  const { latest } = pickupChoice({ ...terms, maxDaysOut }, undefined, at('06T12:00').toMillis());
  expect(latest.toFormat('MM-dd HH:mm')).toBe(time);
});
