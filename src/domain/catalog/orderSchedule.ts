import type { TimeRange } from '@/store/records/wallet';

export type OrderScheduleRecord = {
  /** Such as "TAKE_OUT". */
  dining_option_behavior: string;
  day_periods: { day: string; time_ranges: TimeRange[] }[];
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
  periods: { day: string; timeRanges: TimeRange[] }[];
};

/** One date on which other times hold. */
export type OrderScheduleOverride = {
  date: string;
  behavior: string;
  description: string;
  timeRanges: TimeRange[];
};

export const transformOrderSchedule = (record: OrderScheduleRecord): OrderSchedule => ({
  behavior: record.dining_option_behavior,
  periods: record.day_periods.map(({ day, time_ranges }) => ({ day, timeRanges: time_ranges })),
});

export const transformOrderScheduleOverride = (
  record: OrderScheduleOverrideRecord,
): OrderScheduleOverride => ({
  date: record.business_date,
  behavior: record.dining_option_behavior,
  description: record.description,
  timeRanges: record.time_ranges,
});
