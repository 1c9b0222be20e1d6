import { DateTime, FixedOffsetZone } from 'luxon';
import { currentTime } from './clock';

export const formatDateMMDDYY = (date: DateTime | Date) =>
  (date instanceof Date ? DateTime.fromJSDate(date) : date).toUTC().toFormat('MM/dd/yy');

/** The same time on the wall clock, in the device's present offset from UTC. */
export const castLocalTimeZone = (date: DateTime) =>
  date.setZone(FixedOffsetZone.instance(currentTime().offset), { keepLocalTime: true });

/** A typed date, month first in the US and day first elsewhere, in ISO order. */
export function convertLocalDateStringToISO(text: string, country: string): string {
  const [first, second, year] = text.split('/');
  return country === 'US' ? `${year}-${first}-${second}` : `${year}-${second}-${first}`;
}

/** "January 5th, 2025", in the device's time zone. */
export function formatLongDate(date: Date): string {
  const { day, monthLong, year } = DateTime.fromJSDate(date);
  const isTeen = day > 10 && day < 20;
  const ending = (!isTeen && ['th', 'st', 'nd', 'rd'][day % 10]) || 'th';
  return `${monthLong} ${day}${ending}, ${year}`;
}
