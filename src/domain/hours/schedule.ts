import type { DateTime } from 'luxon';
import { listOf, required, textOf } from '@/core/wire';
import type { DaySchedule, TimeRange } from '@/store/records/wallet';
import { timeRangeIsActive, type Widening } from './timeRange';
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

/** Whether the moment lies in one of its own weekday's time ranges: last night's don't count. */
export function scheduleIsActive(
  moment: DateTime,
  schedule: DaySchedule[],
  widening?: Widening,
): boolean {
  const ranges = schedule.find(({ day }) => day === dayIdOf(moment))?.timeRanges ?? [];
  return ranges.some((range) => timeRangeIsActive(moment, moment, range, widening));
}
