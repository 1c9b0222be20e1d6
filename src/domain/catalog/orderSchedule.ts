import { listOf, textOf } from '@/core/wire';
import type { DaySchedule, TimeRange } from '@/store/records/wallet';
import { type DayScheduleRecord, toDaySchedule, toTimeRange } from '../hours/schedule';

export type OrderScheduleRecord = {
  /** Such as "TAKE_OUT". */
  dining_option_behavior: string;
  day_periods: DayScheduleRecord[];
};

export type OrderScheduleOverrideRecord = {
  /** Eight digits: year, month, day. */
  business_date: string;
  dining_option_behavior: string;
  description: string;
  time_ranges: TimeRange[];
};

/** When a location takes online orders of one kind. */
export type OrderSchedule = {
  behavior: string;
  periods: DaySchedule[];
};

/** One date on which other times hold. */
export type OrderScheduleOverride = {
  date: string;
  behavior: string;
  description: string;
  timeRanges: TimeRange[];
};

export const transformOrderSchedule = (record: OrderScheduleRecord): OrderSchedule => ({
  behavior: textOf(record.dining_option_behavior) ?? '',
  periods: listOf(record.day_periods, toDaySchedule),
});

export const transformOrderScheduleOverride = (
  record: OrderScheduleOverrideRecord,
): OrderScheduleOverride => ({
  date: textOf(record.business_date) ?? '',
  behavior: textOf(record.dining_option_behavior) ?? '',
  description: textOf(record.description) ?? '',
  timeRanges: listOf(record.time_ranges, toTimeRange),
});
