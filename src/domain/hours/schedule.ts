import type { DateTime } from 'luxon';
import { listOf, required, textOf } from '@/core/wire';
import type { DaySchedule, TimeRange } from '@/store/records/wallet';
import { dayIdOf } from './weekdays';

/** `day` is "MONDAY" to "SUNDAY", times are "09:00". */
export type DayScheduleRecord = { day: string; time_ranges?: TimeRange[] | null };

export const toTimeRange = ({ start, end }: TimeRange): TimeRange => ({
  start: required(textOf(start)),
  end: required(textOf(end)),
});

export const toDaySchedule = ({ day, time_ranges }: DayScheduleRecord): DaySchedule => ({
  day: required(textOf(day)),
  timeRanges: listOf(time_ranges, toTimeRange),
});

type Widening = { start?: number; end?: number };

/** Whether the moment lies in one of its weekday's time ranges, widened by so many hours. */
export function scheduleIsActive(
  moment: DateTime,
  schedule: DaySchedule[],
  { start: before = 0, end: after = 0 }: Widening = {},
): boolean {
  const ranges = schedule.find(({ day }) => day === dayIdOf(moment))?.timeRanges ?? [];
  return ranges.some(({ start, end }) => {
    const from = timeOf(start);
    const to = timeOf(end);
    // A range that ends at its start, or in an earlier hour, goes on past midnight.
    const isOvernight = to.hour < from.hour || (to.hour === from.hour && to.minute === from.minute);
    const opens = moment.startOf('day').set(from).minus({ hours: before });
    const closes = moment
      .startOf('day')
      .plus({ days: isOvernight ? 1 : 0 })
      .set(to);
    return opens <= moment && moment < closes.plus({ hours: after });
  });
}

function timeOf(text: string) {
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return { hour, minute };
}
