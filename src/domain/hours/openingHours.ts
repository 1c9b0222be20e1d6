import { DateTime } from 'luxon';
import { currentTime } from '@/core/clock';
import type { DaySchedule, TimeRange } from '@/store/records/wallet';
import { capitalize } from '../labels';
import { dayIdOf, getDayOfWeek, weekFrom } from './weekdays';

/** The times of a weekday, with the mark of the special day that falls on it this week. */
export type OpeningHoursDay = DaySchedule & {
  date?: string;
  specialLabel?: string;
  isSpecialConfirmed?: boolean;
};

/** A holiday or another exception; `date` is "2025-12-24". */
export type SpecialDay = { date: string; label: string; status: string };

export type OpenStatus = 'open' | 'closeSoon' | 'closed' | 'openingSoon' | 'unknown';

export type DayStatus = {
  status: OpenStatus;
  day: string;
  isToday: boolean;
  /** When the status changes, as the schedule writes it. */
  time: string;
  label?: string;
};

const statusLabels: Record<OpenStatus, { title: string; color: string }> = {
  closed: { title: 'Closed', color: '#F85D4A' },
  open: { title: 'Open now', color: '#29CE68' },
  closeSoon: { title: 'Closing soon', color: '#E7B84A' },
  openingSoon: { title: 'Opening soon', color: '#E7B84A' },
  unknown: { title: '', color: '' },
};

export const getStatusLabel = (status: OpenStatus) => statusLabels[status];

/** The whole week from today on; a day that the schedule lacks is closed. */
export function sortSchedule(
  schedule: OpeningHoursDay[],
  today = getDayOfWeek(),
): OpeningHoursDay[] {
  if (schedule.length === 0) return [];
  return weekFrom(today).map(
    (day) => schedule.find((entry) => entry.day === day) ?? { day, timeRanges: [] },
  );
}

/**
 * Marks the days on which a special day falls this week. Their times stay as they are. Today, which comes
 * first, is the location's.
 */
export function applySpecialDays(
  specialDays: SpecialDay[],
  schedule: OpeningHoursDay[],
  zone?: string,
): OpeningHoursDay[] {
  const today = currentTime(zone).startOf('day');
  const marks = getThisWeeksSpecialDays(specialDays, today);
  return sortSchedule(
    schedule.map((entry) => ({ ...entry, ...marks.find(({ day }) => day === entry.day) })),
    dayIdOf(today),
  );
}

function getThisWeeksSpecialDays(specialDays: SpecialDay[], today: DateTime) {
  const nextWeek = today.plus({ days: 7 });
  return specialDays.flatMap(({ date, label, status }) => {
    const day = DateTime.fromISO(date, { zone: today.zone });
    if (!(day >= today && day < nextWeek)) return [];
    return {
      date,
      day: dayIdOf(day),
      specialLabel: label,
      isSpecialConfirmed: status === 'confirmed',
    };
  });
}

export const getTodaysHours = (schedule: OpeningHoursDay[]): TimeRange[] =>
  sortSchedule(schedule)[0]?.timeRanges ?? [];

/** Whether a location is open, and until when, or when it opens next. */
export function getCurrentStatus(schedule: OpeningHoursDay[], zone?: string): DayStatus {
  // The location's own weekday: across the country from the member it may be tomorrow already.
  const week = sortSchedule(schedule, dayIdOf(currentTime(zone)));
  // Yesterday's hours may run past midnight.
  const fromYesterday = [...week.slice(-1), ...week.slice(0, -1)];
  for (const [index, { day, timeRanges }] of fromYesterday.entries()) {
    const status = getDayStatus(day, timeRanges, zone, index - 1);
    if (status) return status;
  }
  return { status: 'closed', day: 'Unknown', isToday: false, time: '00:00' };
}

/** The status that one day's hours give, if they aren't over; `offset` counts the days from today. */
export function getDayStatus(
  day: string,
  timeRanges: TimeRange[],
  zone?: string,
  offset = 0,
): DayStatus | undefined {
  const now = currentTime(zone);
  const date = now.startOf('day').plus({ days: offset });
  const isToday = day === dayIdOf(now);

  for (const { start, end } of timeRanges) {
    const opens = date.set({ minute: minutesAfterMidnight(start) });
    const closesAt = date.set({ minute: minutesAfterMidnight(end) || LAST_MINUTE });
    const closes = closesAt < opens ? closesAt.plus({ days: 1 }) : closesAt;

    if (now < opens) {
      const time = militaryToTwelveHourLabel(start).replace(':00', '');
      const label = `Opens ${isToday ? time : capitalize(day)}`;
      return { status: 'closed', day, isToday, time: start, label };
    }
    if (now < closes) {
      const status = closes.diff(now).as('minutes') <= 60 ? 'closeSoon' : 'open';
      const label = `Closes ${militaryToTwelveHourLabel(end)}`;
      return { status, day, isToday, time: end, label };
    }
  }
  return undefined;
}

const LAST_MINUTE = 24 * 60 - 1;

/** "17:30" is 1050. */
export function minutesAfterMidnight(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

/** "13:30" is "1:30 PM". */
export function militaryToTwelveHourLabel(time: string): string {
  const [hours, minutes] = time.split(':');
  const hour = Number(hours);
  return `${hour % 12 || 12}:${minutes || '00'} ${hour < 12 ? 'AM' : 'PM'}`;
}

const shortNames = {
  monday: 'mon',
  Monday: 'Mon',
  tuesday: 'tue',
  Tuesday: 'Tues',
  wednesday: 'wed',
  Wednesday: 'Weds',
  thursday: 'thurs',
  Thursday: 'Thurs',
  friday: 'fri',
  Friday: 'Fri',
  saturday: 'sat',
  Saturday: 'Sat',
  sunday: 'sun',
  Sunday: 'Sun',
};

/** Shortens the first mention of each weekday. */
export const shortenDaysOfWeek = (text: string): string =>
  Object.entries(shortNames).reduce(
    (short, [name, abbreviation]) => short.replace(name, abbreviation),
    text,
  );
