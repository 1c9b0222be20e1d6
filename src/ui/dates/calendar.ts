import type { DateTime } from 'luxon';

/** The first and the last moment that can be chosen. */
export type Bounds = { earliest?: DateTime; latest?: DateTime };

export function within(time: DateTime, { earliest, latest }: Bounds) {
  if (earliest && time < earliest) return earliest;
  return latest && time > latest ? latest : time;
}

export const isDayOpen = (day: DateTime, { earliest, latest }: Bounds) =>
  (!earliest || day.endOf('day') >= earliest) && (!latest || day.startOf('day') <= latest);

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

const QUARTER = 15;

export const lastQuarter = (time: DateTime) =>
  time.startOf('minute').minus({ minutes: time.minute % QUARTER });

export function nextQuarter(time: DateTime) {
  const last = lastQuarter(time);
  return last < time ? last.plus({ minutes: QUARTER }) : last;
}

/** The quarters of an hour of one day that can be chosen. */
export function timesOf(day: DateTime, bounds: Bounds): DateTime[] {
  const times: DateTime[] = [];
  // Counted in hours gone by: a day on which the clocks change has 23 or 25 of them.
  let time = day.startOf('day');
  for (; time.hasSame(day, 'day'); time = time.plus({ minutes: QUARTER }))
    if (within(time, bounds) === time) times.push(time);
  return times;
}
