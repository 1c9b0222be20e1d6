import type { DateTime, DateTimeUnit } from 'luxon';

/** The first and the last moment that can be chosen. */
export type Bounds<Time = DateTime> = { earliest?: Time; latest?: Time };

export function within<Time extends DateTime | Date>(
  time: Time,
  { earliest, latest }: Bounds<Time>,
): Time {
  if (earliest && time < earliest) return earliest;
  return latest && time > latest ? latest : time;
}

const isOpen = (time: DateTime, unit: DateTimeUnit, { earliest, latest }: Bounds) =>
  (!earliest || time.endOf(unit) >= earliest) && (!latest || time.startOf(unit) <= latest);

export const isDayOpen = (day: DateTime, bounds: Bounds) => isOpen(day, 'day', bounds);

/** A month's days in weeks from Sunday on. The places of other months' days are empty. */
export function weeksOf(month: DateTime): (DateTime | undefined)[][] {
  const first = month.startOf('month');
  const lead = first.weekday % 7;
  const days = first.daysInMonth ?? 0;
  return Array.from({ length: Math.ceil((lead + days) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = 7 * week + weekday - lead;
      return day >= 0 && day < days ? first.plus({ days: day }) : undefined;
    }),
  );
}

/** The starts of a day's hours, or of an hour's minutes, in which a moment can be chosen. */
export function timesOf(around: DateTime, unit: 'hour' | 'minute', bounds: Bounds): DateTime[] {
  const whole = unit === 'hour' ? 'day' : 'hour';
  const times: DateTime[] = [];
  const [start, end] = [around.startOf(whole), around.endOf(whole)];
  // Counted in time gone by: a day on which the clocks change has 23 or 25 hours.
  for (let time = start; time <= end; time = time.plus({ [unit]: 1 }))
    if (isOpen(time, unit, bounds)) times.push(time);
  return times;
}
