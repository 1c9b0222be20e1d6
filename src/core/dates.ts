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
