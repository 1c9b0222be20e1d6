import { DateTime } from 'luxon';
import type { OpenNowReply } from '@/domain/hours/openNow';
import type { DayScheduleRecord } from '@/domain/hours/schedule';
import type { Place } from './city';
import { cuisines, services } from './cuisines';

const DAYS = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY'];
const MINUTE = 60_000;
const DAY = 1440;

const serviceOf = ({ cuisine }: Place) => services[cuisines[cuisine].service];

const rangesOf = (place: Place): string[][] => serviceOf(place).ranges;

const isOpenOn = ({ record }: Place, day: number) => record.open_days?.[day] !== '0';

export const weekOf = (place: Place): DayScheduleRecord[] =>
  DAYS.filter((_, index) => isOpenOn(place, index)).map((day) => ({
    day,
    time_ranges: rangesOf(place).map(([start = '', end = '']) => ({ start, end })),
  }));

const minutes = (time = '') => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));

/** Minutes until the place closes, or, below zero, until it opens. Nothing: not today. */
function minutesLeft(place: Place, day: number, minute: number): number | undefined {
  let opensIn: number | undefined;
  for (const [start, end] of rangesOf(place))
    for (const offset of [-1, 0]) {
      if (!isOpenOn(place, (day + offset + 7) % 7)) continue;
      const from = minutes(start) + offset * DAY;
      const until = minutes(end) + offset * DAY + (minutes(end) <= minutes(start) ? DAY : 0);
      if (from <= minute && minute < until) return until - minute;
      if (minute < from) opensIn = Math.min(opensIn ?? DAY, from - minute);
    }
  return opensIn && -opensIn;
}

/** The ids of those that serve the meal, on that weekday if one is named. */
export const openFor = (places: Iterable<Place>, meal: string, day?: string): number[] =>
  [...places]
    .filter((place) => !day || isOpenOn(place, DAYS.indexOf(day)))
    .filter((place) => serviceOf(place).meals.includes(meal))
    .map(({ record }) => record.id);

export function openNow(places: Iterable<Place>, time: number): OpenNowReply {
  const reply: OpenNowReply = {
    locations: [],
    closing_soon: [],
    opening_soon: [],
    expires_at: new Date(time + 5 * MINUTE).toISOString(),
  };
  const clocks = new Map<string, DateTime>();
  for (const place of places) {
    const zone = place.city.timezone;
    const local = clocks.get(zone) ?? DateTime.fromMillis(time, { zone });
    clocks.set(zone, local);
    const left = minutesLeft(place, local.weekday % 7, local.hour * 60 + local.minute);
    if (left === undefined) continue;
    if (left > 0) reply.locations.push(place.record.id);
    if (left > 0 && left <= 60) reply.closing_soon.push(place.record.id);
    if (left < 0 && left >= -60) reply.opening_soon.push(place.record.id);
  }
  return reply;
}
