import { afterEach, expect, test, vi } from 'vitest';
import { setClock } from '@/core/clock';
import {
  applySpecialDays,
  getCurrentStatus,
  getTodaysHours,
  militaryToTwelveHourLabel,
  shortenDaysOfWeek,
  sortSchedule,
} from './openingHours';

afterEach(() => {
  setClock();
  vi.unstubAllEnvs();
});

/** "11:00-14:00 17:00-22:00" */
const hours = (day: string, times: string) => ({
  day,
  timeRanges: times.split(' ').map((range) => {
    const [start = '', end = ''] = range.split('-');
    return { start, end };
  }),
});

// 13 June 2025 is a Friday.
const lunchAndDinner = [hours('FRIDAY', '11:00-14:00 17:00-22:00'), hours('TUESDAY', '9:00-17:00')];
const late = [hours('FRIDAY', '17:00-02:00')];
const untilMidnight = [hours('FRIDAY', '17:00-00:00')];
const allDay = [hours('FRIDAY', '00:00-00:00')];
const outOfOrder = [hours('FRIDAY', '17:00-22:00 11:30-14:00')];

test.each([
  ['before lunch', lunchAndDinner, '13T10:00', 'closed', 'FRIDAY', '11:00', 'Opens 11 AM'],
  ['at lunch', lunchAndDinner, '13T12:00', 'open', 'FRIDAY', '14:00', 'Closes 2:00 PM'],
  [
    'an hour before the end',
    lunchAndDinner,
    '13T13:00',
    'closeSoon',
    'FRIDAY',
    '14:00',
    'Closes 2:00 PM',
  ],
  ['between two ranges', lunchAndDinner, '13T14:00', 'closed', 'FRIDAY', '17:00', 'Opens 5 PM'],
  ['over for today', lunchAndDinner, '13T22:30', 'closed', 'TUESDAY', '9:00', 'Opens Tuesday'],
  ['past midnight', late, '14T01:30', 'closeSoon', 'FRIDAY', '02:00', 'Closes 2:00 AM'],
  ['open until midnight', untilMidnight, '13T22:58', 'open', 'FRIDAY', '00:00', 'Closes 12:00 AM'],
  [
    'the last hour of the day',
    untilMidnight,
    '13T22:59',
    'closeSoon',
    'FRIDAY',
    '00:00',
    'Closes 12:00 AM',
  ],
  [
    'the last minute counts as over',
    untilMidnight,
    '13T23:59',
    'closed',
    'Unknown',
    '00:00',
    undefined,
  ],
  ['all day', allDay, '13T00:00', 'open', 'FRIDAY', '00:00', 'Closes 12:00 AM'],
  [
    'ranges speak in their order',
    outOfOrder,
    '13T10:00',
    'closed',
    'FRIDAY',
    '17:00',
    'Opens 5 PM',
  ],
  ['open on yesterday’s weekday only', allDay, '14T10:00', 'closed', 'Unknown', '00:00', undefined],
  ['no hours known', [], '13T10:00', 'closed', 'Unknown', '00:00', undefined],
])('%s', (_, schedule, time, status, day, changesAt, label) => {
  setClock(`2025-06-${time}`);
  const isToday = day === 'FRIDAY' && time.startsWith('13');
  const expected = { status, day, isToday, time: changesAt, label };
  expect(getCurrentStatus(schedule, 'local')).toEqual(expected);
});

test('a location is judged by its own weekday', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  setClock('2025-06-14T06:30:00Z'); // Friday, 23:30, and Saturday, 2:30, in New York
  const schedule = [hours('FRIDAY', '09:00-23:00'), hours('SATURDAY', '02:00-05:00')];
  expect(getCurrentStatus(schedule, 'America/New_York')).toMatchObject({
    status: 'open',
    day: 'SATURDAY',
    isToday: true,
  });
});

test('the week begins today and has seven days', () => {
  setClock('2025-06-13T10:00');
  const week = sortSchedule(lunchAndDinner);
  expect(week.map(({ day }) => day.slice(0, 2)).join(' ')).toBe('FR SA SU MO TU WE TH');
  expect(week.filter(({ timeRanges }) => timeRanges.length === 0)).toHaveLength(5);
  expect(getTodaysHours(lunchAndDinner)).toEqual(lunchAndDinner[0]?.timeRanges);
  expect(getTodaysHours([])).toEqual([]);
});

test('special days of this week mark their day and leave its hours', () => {
  setClock('2025-06-13T23:00');
  const special = (date: string, status: string) => ({ date, label: `Feast of ${date}`, status });
  const schedule = [hours('FRIDAY', '11:00-14:00'), hours('TUESDAY', '11:00-14:00')];
  const week = applySpecialDays(
    [
      special('2025-06-20', 'confirmed'), // a week ahead
      special('2025-06-13', 'confirmed'),
      special('2025-06-17', 'expected'),
      special('2025-06-18', 'confirmed'), // closed on Wednesdays anyway
    ],
    schedule,
  );
  const marked = (date: string, isSpecialConfirmed: boolean) => ({
    date,
    specialLabel: `Feast of ${date}`,
    isSpecialConfirmed,
  });
  expect(week.filter((day) => day.date)).toEqual([
    { ...schedule[0], ...marked('2025-06-13', true) },
    { ...schedule[1], ...marked('2025-06-17', false) },
  ]);
  // In Auckland it is Saturday by now: Friday comes last, with the feast of a week ahead.
  const abroad = applySpecialDays(
    [special('2025-06-20', 'confirmed')],
    schedule,
    'Pacific/Auckland',
  );
  expect(abroad.at(-1)).toMatchObject({ day: 'FRIDAY', date: '2025-06-20' });
});

test.each([
  ['00:30', '12:30 AM'],
  ['09:05', '9:05 AM'],
  ['12:00', '12:00 PM'],
  ['13', '1:00 PM'],
])('%s is %s', (time, label) => {
  expect(militaryToTwelveHourLabel(time)).toBe(label);
});

test('the first mention of each weekday is shortened', () => {
  expect(shortenDaysOfWeek('Tuesday and tuesday, Monday to Monday')).toBe(
    'Tues and tue, Mon to Monday',
  );
});
