import { DateTime, IANAZone, Interval, type Zone } from 'luxon';
import { currentTime, now } from '@/core/clock';
import type { Location } from '@/domain/entities';
import type { ReservationSlot } from './reservationTypes';

const deviceZone = () => currentTime().zone.name;

/** Tables are booked by the restaurant's clock, or by the device's when it has none. */
export function zoneOf(location?: Pick<Location, 'location'>): string {
  const zone = location?.location.timezone;
  return zone && IANAZone.isValidZone(zone) ? zone : deviceZone();
}

/** A text without an offset states the time on the zone's own clock. */
export const readTime = (text: string, zone: string | Zone) =>
  DateTime.fromISO(text.replace(' ', 'T'), { zone });

export const formatTime = (time: DateTime) => time.toFormat('h:mm a');

/** Names the zone for a member who is in another. */
export function timeLabel(time: DateTime): string {
  const zone = time.zone.name;
  if (zone === deviceZone()) return formatTime(time);
  return `${formatTime(time)} ${currentTime(zone).offsetNameShort}`;
}

/** Whether two moments bear the same date, each on its own calendar. */
export const isSameDate = (one: DateTime, other: DateTime) => one.toISODate() === other.toISODate();

export function getIntervals(zone: string) {
  const midnight = currentTime(zone).startOf('day');
  const at = (hours: number) => midnight.plus({ hours });
  const shortlyBefore = (hours: number) => at(hours).minus({ minutes: 15 });
  return {
    eightAM: at(8),
    noon: at(12),
    fivePM: at(17),
    sevenPM: at(19),
    breakfastInterval: Interval.fromDateTimes(midnight, shortlyBefore(8)),
    lunchInterval: Interval.fromDateTimes(shortlyBefore(8), shortlyBefore(12)),
    dinnerInterval: Interval.fromDateTimes(at(17), shortlyBefore(19)),
  };
}

/** Tables are searched around a time, so for an hour it still finds some: but not those of yesterday. */
export function isOver(time: DateTime): boolean {
  const now = currentTime(time.zone.name);
  return time < now.minus({ hours: 1 }) || time < now.startOf('day');
}

/** Such a table is neither offered nor kept. */
export const hasBegun = ({ date }: ReservationSlot, zone: Zone): boolean =>
  date !== undefined && readTime(date, zone).toMillis() <= now();

/** The given time, else the next meal, else a good hour from now. */
export function getRecommendedReservationTime(zone: string, date?: string): DateTime {
  const given = date ? readTime(date, zone) : undefined;
  if (given?.isValid) return given;

  const now = currentTime(zone);
  const day = getIntervals(zone);
  if (day.breakfastInterval.contains(now)) return day.eightAM;
  if (day.lunchInterval.contains(now)) return day.noon;
  if (day.dinnerInterval.contains(now)) return day.sevenPM;
  const soon = now.startOf('hour').plus({ minutes: now.minute < 30 ? 90 : 120 });
  return isSameDate(soon, now) ? soon : now;
}

/**
 * Takes a time that the member has chosen along to another day; without one, it is dinner time. Today
 * is what the restaurant's calendar says: it may still be yesterday there.
 */
export function moveToDay(time: DateTime, target: DateTime, isChosen: boolean): DateTime {
  const { year, month, day } = target;
  const moved = time.set({ year, month, day });
  const now = currentTime(time.zone.name);
  if (isSameDate(target, now))
    return isChosen && moved > now ? moved : getRecommendedReservationTime(time.zone.name);
  return isChosen ? moved : moved.set({ hour: 19 }).startOf('hour');
}

/** The evening for which a restaurant's page shows free tables. */
export function comingDinnerTime(zone: string): DateTime {
  const now = currentTime(zone);
  const seven = now.set({ hour: 19, minute: 0 });
  if (now.hour < 18) return seven;
  if (now.hour >= 21) return seven.plus({ days: 1 });
  return now.plus({ hours: 1, minutes: (60 - now.minute) % 30 });
}
