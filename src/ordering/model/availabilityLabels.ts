// What follows the word "Available" on the order pages. `now` is the pickup time, in the location's zone.
import type { DateTime } from 'luxon';
import { type TimeWindow, timeRangetoDatetimes } from '@/domain/hours/timeRange';
import { dayIdOf, weekFrom } from '@/domain/hours/weekdays';
import type { PaymentProvider } from '@/payment/bill/paymentProvider';
import type { TimeRange } from '@/store/records/wallet';
import { overridesOn } from './orderingHours';
import type { MenuAvailability } from './orderMenu';

/** Today and the six days after it. */
const weekAhead = (now: DateTime) =>
  weekFrom(dayIdOf(now)).map((name, days) => ({ name, day: now.plus({ days }) }));

const windowsOn = (day: DateTime, ranges: TimeRange[]) =>
  ranges.map((range) => timeRangetoDatetimes(day, range));

/** Of equal starts the first. */
const earliest = (windows: (TimeWindow | undefined)[]) =>
  windows.reduce(
    (first, window) => (window && (!first || window.startTime < first.startTime) ? window : first),
    undefined,
  );

const zoneOf = (moment: DateTime) => moment.toFormat('ZZZZ');

/** When a menu is served next: "TUESDAY 11:00 AM - 03:00 PM EST". Today's hours show also when over. */
export function getItemNextAvailabilityLabel(
  now: DateTime,
  { alwaysAvailable, schedule = [] }: MenuAvailability,
): string {
  if (alwaysAvailable) return 'Now';
  const week = weekAhead(now);
  const next = earliest(
    schedule.map(({ days, timeRanges: [range] }) => {
      // The week begins with today, so the first match is the nearest of the entry's days, in
      // whatever order they are listed: on a Monday “FRIDAY,TUESDAY” gives Tuesday.
      const served = week.find(({ name }) => days.includes(name));
      // An entry without a matching day or without a range gives undefined, which `earliest`
      // passes over.
      return served && range && timeRangetoDatetimes(served.day, range);
    }),
  );
  if (!next) return 'at another time';

  const { startTime, endTime } = next;
  const day = startTime.weekday === now.weekday ? '' : `${dayIdOf(startTime)} `;
  const [start, end] = [startTime, endTime].map((time) => time.toFormat('hh:mm a'));
  // A range from 00:00 to 00:00 prints 12:00 AM on both sides and so becomes “all day”, without a
  // zone.
  return day + (start === end ? 'all day' : `${start} - ${end} ${zoneOf(startTime)}`);
}

/** When takeout can be ordered next: "Now", or "Tuesday 06:00 - Wednesday 02:00 EST". */
export function getProviderNextAvailabilityLabel(
  now: DateTime,
  provider?: Pick<PaymentProvider, 'onlineOrderConfig'>,
): string | undefined {
  if (!provider) return 'Unknown';
  const { schedules = [], overrides = [] } = provider.onlineOrderConfig ?? {};
  const takeout = schedules.find(({ behavior }) => behavior === 'TAKE_OUT');
  if (!takeout) return undefined;

  // The days are the outer loop, so the windows come out in day order however the periods are
  // listed. The `find` below relies on that; within a day the given order stays.
  const weekly = weekAhead(now).flatMap(({ name, day }) =>
    takeout.periods
      .filter((period) => period.day === name)
      .flatMap(({ timeRanges }) => windowsOn(day, timeRanges)),
  );
  const special = overridesOn(now, overrides).flatMap(({ timeRanges }) =>
    windowsOn(now, timeRanges),
  );
  // The end is exclusive: at 14:00 a window from 11:00 to 14:00 is over.
  const isToCome = ({ startTime, endTime }: TimeWindow) => now < startTime || now < endTime;
  // An override doesn't replace the weekly hours but competes with them by its start. Of equal
  // starts the weekly window wins, because it stands first here.
  const next = earliest([weekly.find(isToCome), special.find(isToCome)]);
  if (!next) return undefined;
  return next.startTime <= now ? 'Now' : formatAvailabilityLabel(now, next.startTime, next.endTime);
}

function formatAvailabilityLabel(now: DateTime, start: DateTime, end: DateTime): string {
  const namesStartDay = start.weekday !== now.weekday;
  // Tonight's 22:00 to 02:00 names no day at all, while on a Monday a window from Tuesday 18:00 to
  // 02:00 names both days.
  const namesEndDay = namesStartDay && end.weekday !== start.weekday;
  // A twelve-hour clock without AM or PM: 18:00 reads 06:00.
  const text = (time: DateTime, namesDay: boolean) =>
    time.toFormat(namesDay ? 'cccc hh:mm' : 'hh:mm');
  return `${text(start, namesStartDay)} - ${text(end, namesEndDay)} ${zoneOf(start)}`;
}
