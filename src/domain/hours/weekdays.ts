import type { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';

/** The names that the whole domain knows weekdays by, in the order in which opening hours show them. */
export const daysOfWeek = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
] as const;

export type DayId = (typeof daysOfWeek)[number];

export const dayIdOf = (moment: DateTime): DayId => daysOfWeek[moment.weekday - 1] ?? 'SUNDAY';

/** Today on the device's calendar. */
export const getDayOfWeek = () => dayIdOf(currentTime());

type Place = { location?: { timezone?: string } };

/** Today at a restaurant: across the country from the member it may still be yesterday. */
export const getDayOfWeekAt = ({ location }: Place) =>
  dayIdOf(currentTime(location?.timezone || undefined));

/** The seven days from the given one on. */
export function weekFrom(day: DayId): DayId[] {
  const position = daysOfWeek.indexOf(day);
  return [...daysOfWeek.slice(position), ...daysOfWeek.slice(0, position)];
}

/** "Mondays", for "Mon" or "Monday". Any other text only gets its "s". */
export function everyWeekOn(day: string): string {
  const id = /^[a-z]{3,9}$/i.test(day)
    ? daysOfWeek.find((name) => name.startsWith(day.slice(0, 3).toUpperCase()))
    : undefined;
  return `${id ? id.slice(0, 1) + id.slice(1).toLowerCase() : day}s`;
}

/** Where credit-back rates and open days keep a weekday: they count from Sunday, which is 0. */
export function getDayIndex(day: string | undefined): number | undefined {
  const position = daysOfWeek.indexOf(day as DayId);
  return position < 0 ? undefined : (position + 1) % 7;
}
