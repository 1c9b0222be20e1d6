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

/** The seven days from the given one on. */
export function weekFrom(day: DayId): DayId[] {
  const position = daysOfWeek.indexOf(day);
  return [...daysOfWeek.slice(position), ...daysOfWeek.slice(0, position)];
}

/** Where credit-back rates and open days keep a weekday: they count from Sunday, which is 0. */
export function getDayIndex(day: string | undefined): number | undefined {
  const position = daysOfWeek.indexOf(day as DayId);
  return position < 0 ? undefined : (position + 1) % 7;
}
