import type { DateTime } from 'luxon';
import type { TimeRange } from '@/store/records/wallet';

/** A time range, placed on a day. */
export type TimeWindow = { startTime: DateTime; endTime: DateTime };

/** In hours: so much earlier, and so much later. */
export type Widening = { start?: number; end?: number };

function timeOf(text: string) {
  // A date-time throws on what is no number.
  const [hour, minute] = text.split(':').map((part) => Number(part) || 0);
  return { hour: hour ?? 0, minute: minute ?? 0 };
}

/** That day at a time such as "09:30". Seconds and milliseconds stay. */
export const timeToDatetime = (day: DateTime, time: string): DateTime => day.set(timeOf(time));

/** A range that ends at its start, or in an earlier hour, goes on past midnight. */
export function timeRangetoDatetimes(day: DateTime, { start, end }: TimeRange): TimeWindow {
  const isOvernight = end === start || timeOf(end).hour < timeOf(start).hour;
  return {
    startTime: timeToDatetime(day, start),
    endTime: timeToDatetime(isOvernight ? day.plus({ days: 1 }) : day, end),
  };
}

/** Whether the moment lies in the range as it runs on that day. Its end is outside. */
export function timeRangeIsActive(
  moment: DateTime,
  day: DateTime,
  range: TimeRange,
  { start: before = 0, end: after = 0 }: Widening = {},
): boolean {
  const { startTime, endTime } = timeRangetoDatetimes(day, range);
  return startTime.minus({ hours: before }) <= moment && moment < endTime.plus({ hours: after });
}
