// Every moment here is one in the location's time zone.
import { DateTime } from 'luxon';
import type { OrderScheduleOverride } from '@/domain/catalog/orderSchedule';
import { timeRangeIsActive } from '@/domain/hours/timeRange';
import { dayIdOf } from '@/domain/hours/weekdays';
import type { TimeRange } from '@/store/records/wallet';
import type { MenuSchedule, OrderHours, OrderMenu } from './orderMenu';

/**
 * The day is the one the ranges belong to, which may be the day before the moment: 01:59 on
 * Saturday lies in Friday's 22:00 to 02:00.
 */
const liesIn = (moment: DateTime, day: DateTime, ranges: TimeRange[]) =>
  ranges.some((range) => timeRangeIsActive(moment, day, range));

/**
 * Dates compare as text such as 20250307, taken from the day in its own zone.
 */
export const overridesOn = (day: DateTime, overrides: OrderScheduleOverride[]) =>
  overrides.filter(({ date }) => date === day.toFormat('yyyyMMdd'));

/** Last night's weekly hours count too. An override can open further hours, but closes none. */
export function orderingIsAvailable(
  moment: DateTime,
  { schedule = [], overrides = [] }: OrderHours = {},
): boolean {
  const periods = schedule.flatMap(({ periods }) => periods);
  const isInHoursOf = (day: DateTime) =>
    periods.some((period) => period.day === dayIdOf(day) && liesIn(moment, day, period.timeRanges));
  // The second check finds ranges that began yesterday and run past midnight. Luxon subtracts a
  // calendar day, so the local time holds even when the clocks change. Overrides are looked up for
  // today only, so none reaches into the next day.
  return (
    isInHoursOf(moment) ||
    isInHoursOf(moment.minus({ days: 1 })) ||
    overridesOn(moment, overrides).some(({ timeRanges }) => liesIn(moment, moment, timeRanges))
  );
}

/**
 * Takes the present as epoch milliseconds; the zone decides which weekday and date that is.
 */
export const orderingIsAvailableNow = (zone: string, hours: OrderHours, now: number): boolean =>
  orderingIsAvailable(DateTime.fromMillis(now, { zone }), hours);

/** Only the ranges of the moment's own weekday count. */
export const menuScheduleIsActive = (moment: DateTime, schedule: MenuSchedule): boolean =>
  schedule.days.includes(dayIdOf(moment)) && liesIn(moment, moment, schedule.timeRanges);

export function menuIsAvailable(moment: DateTime, menu: Pick<OrderMenu, 'availability'>): boolean {
  // A menu that isn't always available and has no schedule is never served.
  const { alwaysAvailable, schedule = [] } = menu.availability;
  return alwaysAvailable || schedule.some((entry) => menuScheduleIsActive(moment, entry));
}
