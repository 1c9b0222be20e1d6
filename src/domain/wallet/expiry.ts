import { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';

/** Calendar days from today: the time of day never adds one. */
export function getDaysUntilExpiration(instant: Date | DateTime, zone: string): number {
  const end = DateTime.fromMillis(instant.valueOf(), { zone });
  return Math.floor(end.diff(currentTime(zone).startOf('day'), 'days').days);
}

/** An offer ends on the date that its expiry has in UTC, wherever the member is. */
function daysLeft(date: Date | string): number {
  const { year, month, day } = DateTime.fromJSDate(new Date(date), { zone: 'utc' });
  return getDaysUntilExpiration(DateTime.local(year, month, day).endOf('day'), 'local');
}

export function isExpireSoon(date: Date | string, days: number): boolean {
  const left = daysLeft(date);
  return left >= 0 && left <= days;
}

export function formatExpirationDate(date: Date | string): string {
  const left = daysLeft(date);
  if (left < 0) return 'Expired';
  return ['Expires today', 'Expires tomorrow'][left] ?? `Expires in ${left} days`;
}

/** January is month 0. */
type DayRange = {
  startDay: number;
  endDay: number;
  startMonth: number;
  endMonth?: number;
  year?: number;
};

export function isDateInRangeFromNow(range: DayRange): boolean {
  const today = currentTime();
  const { startDay, endDay, startMonth, endMonth = startMonth, year = today.year } = range;
  const month = today.month - 1;
  if (today.year !== year) return false;
  if (month === startMonth && today.day < startDay) return false;
  if (month === endMonth && today.day > endDay) return false;
  return month === startMonth || month === endMonth || (month > startMonth && month < endMonth);
}
